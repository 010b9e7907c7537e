/*
 * Builds questions that are answered with buttons: the topics offered in a chat, followed by two
 * fixed ways out, and a general wrapper for options that the refill offer uses too.
 */
import type { ServerOption } from '#/wire/src/messages/question';
import type { Said } from '../../chats/say';
import { GOODBYE, offeredIn, questionOn, SOMETHING_ELSE } from '../answers/topics';
import { heardIn, tells } from '../heard';
import { ask, type Sendable, words } from '../sendable';

/** What she can answer. */
export const topicMenu: Sendable = {
  name: 'topics',
  label: 'What she can answer, as buttons',
  // The sentence above the buttons appears only when something heard passes the check.
  say: (chat) => [
    ...(heardIn(chat).some(tells) ? [words(CAN_ANSWER)] : []),
    menu([
      ...offeredIn(chat).map((id) => ({ value: id, display: questionOn(chat, id) })),
      { value: SOMETHING_ELSE, display: 'Something else', secondary: true },
      { value: GOODBYE, display: 'That’s all, thank you', secondary: true },
    ]),
  ],
};

export const CAN_ANSWER = 'I can answer these:';

export const menu = (options: ServerOption[]): Said => ask({ subtype: 'button', data: { options } });
