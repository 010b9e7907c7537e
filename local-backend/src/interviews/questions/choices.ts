import type { QuestionData, QuestionSubtypes, ServerOption } from '#/wire/src/messages/question';
import { say } from '../../chats/say';
import { type Answer, type Interview, type Question, text, type Wording, word } from '../script';

/** What each value reads. */
export type Options = Record<string, Wording>;

/** A few answers as buttons. */
export function buttons(prompt: Wording, options: Options): Question {
  return oneOf('button', prompt, () => options);
}

/** One answer of a list, which opens in a popup when it is long. */
export function singleChoice(prompt: Wording, options: Options): Question {
  return withData(
    oneOf('single-choice', prompt, () => options),
    (interview) => ({
      prompt: { type: 'text', value: word(prompt, interview) },
      show_footer: false,
    }),
  );
}

/** The value is "yes" or "no". */
export function yesNo(prompt: Wording): Question {
  return {
    ask: (interview) => [text(prompt, interview), say({ type: 'question', subtype: 'yes-no', data: {} })],
    read: ({ data }) => (typeof data?.value === 'boolean' ? [data.value ? 'yes' : 'no'] : undefined),
    samples: () => [answer(false, 'No'), answer(true, 'Yes')],
  };
}

/** The value is "yes", "no" or "not_sure". */
export function yesNoNotSure(prompt: Wording): Question {
  return oneOf('yes-no-notsure', prompt, () => ({ yes: 'Yes', no: 'No', not_sure: 'Not sure' }));
}

/** Adds a line under the buttons that opens into the long text of this key. */
export function explained(question: Question, expanded: string): Question {
  return withData(question, () => ({ collapsed: 'interview.why_we_ask', expanded }));
}

/** Any number of answers, picked in a search; or "none". A third button only explains, in a popup. */
export function searchedChoices(prompt: Wording, options: Options, help: { title: string; body: string }): Question {
  const offered = (interview: Interview): ServerOption[] => [
    { display: 'Search for it', valueHandler: { type: 'open-search', data: toOptions(options, interview) } },
    { value: 'none', display: 'No, nothing' },
    { display: help.title, secondary: true, valueHandler: { type: 'popup', data: { ...help, button: 'Got it' } } },
  ];
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({ type: 'question', subtype: 'button', data: { options: offered(interview) } }),
    ],
    read({ data: { value: picked } = {} }) {
      if (!Array.isArray(picked)) return picked === 'none' ? ['none'] : undefined;
      return Object.keys(options).filter((value) => picked.some((item) => item?.value === value));
    },
    samples: (interview) => [
      answer('none', 'No, nothing'),
      ...toOptions(options, interview).map((option) => answer([option], option.display)),
    ],
  };
}

/**
 * A last button, which the app acts on by itself: no answer is posted. A second one may let those go on who need no way
 * out.
 */
export function wayOut(prompt: Wording, display: string, sideEffect: string, goOn?: string): Question {
  const options: ServerOption[] = [
    { value: sideEffect, display, sideEffect },
    ...(goOn ? [{ value: 'go_on', display: goOn }] : []),
  ];
  return {
    ask: (interview) => [text(prompt, interview), say({ type: 'question', subtype: 'button', data: { options } })],
    read: ({ data }) => (goOn && data?.value === 'go_on' ? ['go_on'] : undefined),
    samples: () => (goOn ? [answer('go_on', goOn)] : []),
  };
}

/** Any number of answers. */
export function severalChoices(prompt: Wording, options: Options): Question {
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({
        type: 'question',
        subtype: 'multi-choice',
        title: { type: 'text', value: word(prompt, interview) },
        data: { options: toOptions(options, interview), lastButton: { none: 'None of these', done: 'Done' } },
      }),
    ],
    read: ({ data }) => (Array.isArray(data?.value) ? data.value.filter((value) => value in options) : undefined),
    samples: (interview) => [
      answer([], 'None of these'),
      ...toOptions(options, interview).map(({ value, display }) => answer([value], display)),
    ],
  };
}

function oneOf(subtype: QuestionSubtypes, prompt: Wording, getOptions: (interview: Interview) => Options): Question {
  const offered = (interview: Interview) => toOptions(getOptions(interview), interview);
  return {
    ask: (interview) => [
      text(prompt, interview),
      say({ type: 'question', subtype, data: { options: offered(interview) } }),
    ],
    read({ data }, interview) {
      const chosen = offered(interview).find(({ value }) => value === data?.value);
      return chosen && [chosen.value];
    },
    samples: (interview) => offered(interview).map(({ value, display }) => answer(value, display)),
  };
}

function withData(question: Question, more: (interview: Interview) => QuestionData): Question {
  return {
    ...question,
    ask: (interview) =>
      question
        .ask(interview)
        .map((said) => (said.type === 'question' ? { ...said, data: { ...said.data, ...more(interview) } } : said)),
  };
}

export function toOptions(options: Options, interview: Interview): Array<{ value: string; display: string }> {
  return Object.entries(options).map(([value, wording]) => ({ value, display: word(wording, interview) }));
}

export function answer(value: unknown, display: string): Answer {
  return { type: 'answer', data: { value, display } };
}
