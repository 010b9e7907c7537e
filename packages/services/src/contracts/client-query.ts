import type { GivenAnswer } from '#/wire/src/messages/given-answer';

/** Implemented in `app/src/services/chat/client-query-bridge`. */
export interface ClientQuery {
  /** Does what the server asks of the phone, and gives the answer to send, if there is one. Never rejects. */
  message(query: { subtype?: string }): Promise<(GivenAnswer & { hideFooter?: true }) | undefined>;
}
