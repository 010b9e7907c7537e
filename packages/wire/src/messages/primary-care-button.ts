import type { ServerMessage } from '../chat';

/** Leads to the member's primary-care chat. All three fields are keys of the content service. */
export type PrimaryCareButtonMessage = ServerMessage<{
  title: string;
  icon?: string | number;
  button: { code: string };
}>;
