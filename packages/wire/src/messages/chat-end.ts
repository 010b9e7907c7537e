import type { ServerCondition, ServerMessage } from '../chat';

/** The one condition that a chat ends in. */
export type ChatEndMessage = ServerMessage<{ condition?: ServerCondition }>;
