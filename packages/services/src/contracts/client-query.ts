import type { ServerMessage } from '#/wire/src/chat';

export interface ClientQuery {
  message(message: ServerMessage): unknown;
}
