import type { ServerMessage } from '../chat';

/** Asks whether the answer above it helped. */
export type FeedbackMessage = ServerMessage<{ should_scroll_to_start?: boolean }>;
