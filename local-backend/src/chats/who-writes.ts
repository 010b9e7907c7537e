import type { ServerMessage } from '#/wire/src/chat';
import { type Said, say } from './say';

export const MADE_UP_PEOPLE =
  'The people who write here are made up, for trying the app. Nothing here is medical advice, no medicine is sent and no money is taken.';

/** Between messages: where a visit begins, and before the first words of people in any other chat. */
export const whoWrites = (): Said => say({ type: 'textNote', subtype: 'note', data: { text: MADE_UP_PEOPLE } });

/** The messages with the note, where they hold the first words of people after these `earlier` ones. */
export function introduced<Message extends ServerMessage>(
  messages: Message[],
  earlier: ServerMessage[] = [],
): Array<Message | Said> {
  const first = messages.findIndex(({ provider_type }) => provider_type !== undefined);
  const isKnown = [...earlier, ...messages].some(({ data }) => data?.text === MADE_UP_PEOPLE);
  return first < 0 || isKnown ? messages : [...messages.slice(0, first), whoWrites(), ...messages.slice(first)];
}
