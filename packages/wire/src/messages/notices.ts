import type { ServerMessage } from '../chat';

/** A line that belongs to neither side. `subtype` is "note", "divider", or anything else for an oval. */
export type TextNoteMessage = ServerMessage<{
  /** May name the message's time as `{{localTime}}` or `{{localDateTime}}`. */
  text?: string;
}>;

/** `name` is one of the kit's icons. */
export type ChatIconMessage = ServerMessage<{ name?: string }>;

/** Both texts are Markdown. */
export type WarningMessage = ServerMessage<{ title?: string; body?: string }>;
