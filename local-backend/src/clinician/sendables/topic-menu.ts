import { questionOf } from '../answers/topic';
import { GOODBYE, offeredIn, topics } from '../answers/topics';
import { ask, type Sendable } from '../sendable';

/** What she can answer. The doctor service does so, because the last button ends the visit. */
export const topicMenu: Sendable = {
  name: 'topics',
  label: 'What she can answer, as buttons',
  say: (chat) => [
    ask({
      subtype: 'button',
      data: {
        options: [
          ...offeredIn(chat).map((id) => ({ value: id, display: questionOf(topics[id], chat) })),
          { value: GOODBYE, display: 'That’s all, thank you', secondary: true },
        ],
      },
    }),
  ],
};
