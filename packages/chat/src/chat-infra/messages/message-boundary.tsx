import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { reportMessageFailure } from './convert-messages';
import type { ScreenMessage } from './screen-message';

interface MessageBoundaryProps extends PropsWithChildren {
  message: ScreenMessage;
  fallback?: ReactNode;
  onFailure?: () => void;
}

interface MessageBoundaryState {
  runtimeId?: string;
  hasFailed: boolean;
}

/** A bubble or an input area that can't be drawn costs that message alone. */
export class MessageBoundary extends Component<MessageBoundaryProps, MessageBoundaryState> {
  override state: MessageBoundaryState = { hasFailed: false };

  static getDerivedStateFromProps({ message: { runtimeId } }: MessageBoundaryProps, state: MessageBoundaryState) {
    return runtimeId === state.runtimeId ? null : { runtimeId, hasFailed: false };
  }

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    reportMessageFailure(error, this.props.message);
    this.props.onFailure?.();
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
