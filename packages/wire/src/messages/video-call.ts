import type { ServerMessage } from '../chat';

/** The call of a visit is open, or was. */
export type VideoCallMessage = ServerMessage<{ call_id?: string }>;
