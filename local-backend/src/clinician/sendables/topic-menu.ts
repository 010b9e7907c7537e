import { GOODBYE, offeredIn, questionOn } from '../answers/topics';
import { ask, type Sendable, words } from '../sendable';
import { writtenTo } from '../written-to';

/** What she can answer. The doctor service does so, because the last button ends the visit. */
export const topicMenu: Sendable = {
  name: 'topics',
  label: 'What she can answer, as buttons',
  say: (chat) => [
    ...(writtenTo(chat).length ? [words('I can answer these:')] : []),
    ask({
      subtype: 'button',
      data: {
        options: [
          ...offeredIn(chat).map((id) => ({ value: id, display: questionOn(chat, id) })),
          { value: GOODBYE, display: 'That’s all, thank you', secondary: true },
        ],
      },
    }),
  ],
};
