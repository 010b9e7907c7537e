import { action, computed, makeObservable, observableRef } from 'mobx';
import type { FooterType } from '../../constants';
import type { ScreenMessage } from '../messages/screen-message';

export type FooterMessage = ScreenMessage<FooterType>;

/**
 * The one place below the conversation, where an interview's question and a clinician's controls take turns. The chat's
 * queue may wait at it.
 */
export class FooterArea {
  /** A question waits for its answer. A late payload must not take its place. */
  isAsking = false;
  private shown: FooterMessage | undefined = undefined;
  /** Covers the rest until it is pressed: it is the only way to the answer that failed. */
  private retry: FooterMessage | undefined = undefined;
  private letGo: (() => void) | undefined;

  constructor() {
    makeObservable<FooterArea, 'shown' | 'retry'>(this, {
      shown: observableRef,
      retry: observableRef,
      message: computed,
      show: action,
      ask: action,
      offerRetry: action,
    });
  }

  get message(): FooterMessage | undefined {
    return this.retry ?? this.shown;
  }

  show(message: FooterMessage | undefined): void {
    this.shown = message;
    this.isAsking = false;
  }

  ask(question: FooterMessage): void {
    this.shown = question;
    this.isAsking = true;
  }

  offerRetry(retry: FooterMessage | undefined): void {
    this.retry = retry;
  }

  /** Takes the input area away and lets the queue go on. */
  clear(): void {
    this.show(undefined);
    this.releaseQueue();
  }

  holdQueue(): Promise<void> {
    return new Promise((resolve) => {
      this.letGo = resolve;
    });
  }

  releaseQueue(): void {
    this.letGo?.();
    this.letGo = undefined;
  }
}
