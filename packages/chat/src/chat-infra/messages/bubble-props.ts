import type { CanvasType } from '../../constants';
import type { CanvasFields } from '../chat-canvas/canvas-item';
import type { OnAnswer } from './answer-record';
import type { ChatSessionData, MessageOf } from './screen-message';

/** What a bubble is drawn with: the fields of its row, and the chat around it. */
export type BubbleProps<Type extends CanvasType> = MessageOf<Type> & CanvasFields & BubbleChat;

export interface BubbleChat {
  isUser: boolean;
  chatId: string | undefined;
  doctorName: string | undefined;
  /** An answer from a bubble takes the place of the question that is open. */
  onAnswer: OnAnswer;
  onClearFooter: () => void;
  onCancel: (() => void) | undefined;
  /** Tells analytics of a request that failed. */
  onError: (error: unknown) => void;
  getCurrentStage: () => string | undefined;
  getChatSessionData: () => ChatSessionData;
}
