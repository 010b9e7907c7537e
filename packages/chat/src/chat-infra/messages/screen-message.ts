import type { EditedHistory } from '#/common-components/src/medical-history/history-items';
import type { ServerMessage } from '#/wire/src/chat';
import {
  type CanvasType,
  type FooterType,
  type ScreenType,
  type SideEffectType,
  UICanvasTypes,
  UIFooterTypes,
  UISideEffectTypes,
  VIRTUAL_DOCTOR,
} from '../../constants';

/** What a converter makes of a server message: a bubble, an input area, a side effect or nothing. */
export type ScreenMessage<Type extends ScreenType = ScreenType> = { [One in Type]: MessageOf<One> }[Type];

export type MessageOf<Type extends ScreenType> = MessageBase & { type: Type } & FieldsOf<Type>;

/**
 * The fields that each screen type has of its own. A message type declares them beside its converter:
 *
 *     declare module '#/chat/src/chat-infra/messages/screen-message' {
 *       interface ScreenMessageFields {
 *         [UICanvasTypes.TEXT]: { text: string };
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the message types fill it.
export interface ScreenMessageFields {}

export type FieldsOf<Type extends ScreenType> = Type extends keyof ScreenMessageFields
  ? ScreenMessageFields[Type]
  : unknown;

export interface MessageBase extends Omit<ServerMessage<unknown>, 'type'> {
  /** Unique to the screen message. */
  runtimeId: string;
  /** Of the row that showed the message before the chat was loaded anew. What the member has open in it stays open. */
  rowKey?: string;
  /** Chooses the variants of the message's texts. */
  contentContext?: ServerMessage['context'];
  /** On the messages made of an answer given in this run: ties them to the server's reply. */
  requestId?: string;
  /** The list shows the bubble from its beginning instead of from its end. */
  shouldScrollToStart?: boolean;
  /** It came together with the message before it. */
  isContinued?: boolean;
  /** The bubble releases the queue itself, as when its animation has ended. */
  manualResolve?: boolean;
}

/** The key of the message's row in the list. */
export const rowKeyOf = ({ rowKey, runtimeId }: Pick<MessageBase, 'rowKey' | 'runtimeId'>) => rowKey ?? runtimeId;

/** Shared by the converters and bubbles of one chat. */
export interface ChatSessionData {
  /** The chat's patient, who need not be the app's active member. */
  memberId: string | undefined;
  medicalHistory: EditedHistory | null;
}

const CANVAS_TYPES = new Set<string>(Object.values(UICanvasTypes));
const FOOTER_TYPES = new Set<string>(Object.values(UIFooterTypes));
const SIDE_EFFECT_TYPES = new Set<string>(Object.values(UISideEffectTypes));

export function isCanvasMessage<Message extends { type: ScreenType }>(
  message: Message,
): message is Extract<Message, { type: CanvasType }> {
  return CANVAS_TYPES.has(message.type);
}

export function isFooterMessage(message: ScreenMessage): message is ScreenMessage<FooterType> {
  return FOOTER_TYPES.has(message.type);
}

export function isSideEffectMessage(message: ScreenMessage): message is ScreenMessage<SideEffectType> {
  return SIDE_EFFECT_TYPES.has(message.type);
}

/** Written by a clinician, or to one. */
export function isZelkMdMessage({ source }: { source?: string }): boolean {
  return source === VIRTUAL_DOCTOR;
}
