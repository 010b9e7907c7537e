/*
 * Collects messages that lead to a page in the app, together with the replies to them. Most come
 * from one helper, which pairs a single message with a fixed reply, whatever the answer holds. Two
 * are written out: the assessment, because its reply depends on the answers, and the sent request,
 * because it has no reply.
 */
import { ChatContentModalSubtypes } from '#/wire/src/messages/chat-content-modal';
import type { Chat } from '../../../chats/chat';
import { type Said, say } from '../../../chats/say';
import { type Sendable, words } from '../../../clinician/sendable';
import { medicineCheck } from '../../../clinician/sendables/medicine-check';
import { introPage, modal, secondWelcomePage, waitingRoomPage, welcomePage } from '../../../interviews/pages';
import { accountById } from '../../../people/accounts';
import { REQUEST_SENT } from '../../content/entries/landing-pages';

/**
 * Both welcome pages reply with this.
 */
const WELCOME = 'I’m glad to have you with us. What would you like to talk about?';

/** Messages without a bubble: the app opens a page for them, or answers by itself. */
export const pages: Sendable[] = [
  page('intro', 'Page: introduction', 'Thank you. How have you been since we last spoke?', introPage),
  page('welcome', 'Page: welcome to primary care', WELCOME, welcomePage),
  page('personal-welcome', 'Page: personal welcome to primary care', WELCOME, ({ ownerId }) =>
    secondWelcomePage(accountById(ownerId)?.members[0]?.first_name),
  ),
  page('waiting-room', 'Page: book a live visit', 'Thank you, see you then.', ({ id }) => waitingRoomPage(id)),
  {
    name: 'assessment',
    label: 'Page: assessment on the web',
    say: ({ id }) => [
      modal(ChatContentModalSubtypes.ASSESSMENT_WEBFLOW, { chief_complaint: 'erectile_dysfunction', chat_id: id }),
    ],
    // A Yes there counts like one to her own question.
    hear(chat, { data }) {
      // The nested Object calls turn a missing result into an empty list, which means no risk.
      // Only the exact word "yes" counts, and one is enough: "no", "yes", "no" is at risk.
      const isAtRisk = Object.values(Object(Object(data).result)).includes('yes');
      const thanks = [words('Thank you, I have your answers. I’ll read them now.')];
      // The medicine check gets a made-up answer of true and replies in its own words. The thanks
      // step in when there is no risk, and also when that check has no hear or returns nothing.
      return (isAtRisk && medicineCheck.hear?.(chat, { type: 'answer', data: { value: true } })) || thanks;
    },
  },
  {
    name: 'request-sent',
    label: 'Page: the request is on its way',
    say: () => [modal(ChatContentModalSubtypes.SUCCESS_SCREEN, { contentData: REQUEST_SENT })],
  },
  page('checkout', 'Answered by the app: checkout', 'There is nothing to pay today.', () => say({ type: 'checkout' })),
  page('primary-care-results', 'Answered by the app: primary-care results', 'I have your answers here.', () =>
    say({ type: 'pc_results' }),
  ),
];

/**
 * The message is built on sending and not on loading, so that a page can use the chat's id or its
 * owner's name as they are then.
 */
function page(name: string, label: string, reply: string, message: (chat: Chat) => Said): Sendable {
  return { name, label, say: (chat) => [message(chat)], hear: () => [words(reply)] };
}
