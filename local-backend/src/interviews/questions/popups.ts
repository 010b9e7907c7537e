import type { PopupMessage } from '#/wire/src/messages/popup';
import type { QuestionData, ServerOption } from '#/wire/src/messages/question';
import { say } from '../../chats/say';
import { type Question, text, type Wording, word } from '../script';

/** Asked over the chat, where the question stays, and not to be put aside. The value is "yes" or "no". */
export function yesNoPopup(prompt: Wording): Question {
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({ type: 'question', subtype: 'yes-no-popup', data: { options: [{ prompt: word(prompt, interview) }, {}] } }),
    ],
    read: ({ data }) => (typeof data?.value === 'boolean' ? [data.value ? 'yes' : 'no'] : undefined),
    samples: () => [false, true].map((value) => ({ type: 'answer', data: { value } })),
  };
}

/** A text to read and accept. */
export function disclaimer(title: string, body: string): Question {
  const data: QuestionData = { isInfoDisclaimer: true, title, body, submit_title: 'I understand' };
  return {
    ask: () => [say({ type: 'question', subtype: 'disclaimer', data })],
    read: (answer) => (answer.data?.accepted === true ? [] : undefined),
    samples: () => [{ type: 'answer', data: { accepted: true } }],
  };
}

/** One agreement to tick. */
export function consent(title: string, agreement: string): Question {
  const options: ServerOption[] = [{ key: 'agreed', text: agreement }];
  return {
    ask: () => [say({ type: 'question', subtype: 'consent', data: { title, submitTitle: 'I agree', options } })],
    read: ({ data }) => (Array.isArray(data?.agreements) && data.agreements.includes('agreed') ? [] : undefined),
    samples: () => [{ type: 'answer', data: { agreements: ['agreed'], display: 'Accepted' } }],
  };
}

/** A page over the chat, which the parent confirms or leaves the chat from. */
export function earInfectionPopup(texts: NonNullable<PopupMessage['data']>['texts']): Question {
  return {
    ask: () => [say({ type: 'popup', subtype: 'peds_ear_infection', data: { texts } })],
    read: ({ data }) => (data?.consent === true ? [] : undefined),
    samples: () => [{ type: 'popup', data: { consent: true } }],
  };
}

/** The app answers by itself. The value is what the phone allows: "authorized", "denied" or "undetermined". */
export function notificationState(): Question {
  return {
    ask: () => [say({ type: 'client_query', subtype: 'notification' })],
    read: ({ data }) => [String(data?.notificationState)],
    samples: () =>
      ['authorized', 'undetermined'].map((state) => ({
        type: 'client_query_answer',
        data: { notificationState: state, support_yes_no_popup: true },
      })),
  };
}

/** Has the phone ask whether it may show notifications. */
export function notificationPrompt(reason: Wording): Question {
  return {
    ask: (interview) => [text(reason, interview), say({ type: 'question', subtype: 'system-notification' })],
    read: () => [],
    samples: () => [{ type: 'answer', data: { value: 'ok' } }],
  };
}
