import type { ServerMessage } from '../chat';

/** A photo that the member shared. */
export type PhotoMessage = ServerMessage<{ signedUrl?: string; tap_text?: string; header_title?: string }>;
