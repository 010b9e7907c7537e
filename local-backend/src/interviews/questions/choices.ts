import { type Answer, type Interview, type Question, text, type Wording, word } from '../script';

/** What each value reads. */
export type Options = Record<string, Wording>;

/** A few answers as buttons. */
export function buttons(prompt: Wording, options: Options): Question {
  return oneOf('button', prompt, () => options);
}

/** One answer of a list, which opens in a popup when it is long. */
export function singleChoice(prompt: Wording, options: Options): Question {
  return oneOf('single-choice', prompt, () => options);
}

/** The value is the member's id. */
export function whoIsItAbout(): Question {
  return oneOf('button', 'Who is this about?', ({ family }) =>
    Object.fromEntries(family.map(({ id, firstName }, index) => [id, index === 0 ? 'Me' : firstName])),
  );
}

/** The value is "yes" or "no". */
export function yesNo(prompt: Wording): Question {
  return {
    ask: (interview) => [text(prompt, interview), { type: 'question', subtype: 'yes-no', data: {} }],
    read: ({ data }) => (typeof data?.value === 'boolean' ? [data.value ? 'yes' : 'no'] : undefined),
    samples: () => [answer(false, 'No'), answer(true, 'Yes')],
  };
}

/** A last button, which the app acts on by itself: no answer is posted. */
export function wayOut(prompt: Wording, display: string, sideEffect: string): Question {
  const options = [{ value: sideEffect, display, sideEffect }];
  return {
    ask: (interview) => [text(prompt, interview), { type: 'question', subtype: 'button', data: { options } }],
    read: () => undefined,
    samples: () => [],
  };
}

/** Any number of answers. */
export function severalChoices(prompt: Wording, options: Options): Question {
  return {
    ask: (interview) => [
      text(prompt, interview),
      {
        type: 'question',
        subtype: 'multi-choice',
        title: { type: 'text', value: word(prompt, interview) },
        data: { options: toOptions(options, interview), lastButton: { none: 'None of these', done: 'Done' } },
      },
    ],
    read: ({ data }) => (Array.isArray(data?.value) ? data.value.filter((value) => value in options) : undefined),
    samples: (interview) => [
      answer([], 'None of these'),
      ...toOptions(options, interview).map(({ value, display }) => answer([value], display)),
    ],
  };
}

function oneOf(subtype: string, prompt: Wording, getOptions: (interview: Interview) => Options): Question {
  const offered = (interview: Interview) => toOptions(getOptions(interview), interview);
  return {
    ask: (interview) => [text(prompt, interview), { type: 'question', subtype, data: { options: offered(interview) } }],
    read({ data }, interview) {
      const chosen = offered(interview).find(({ value }) => value === data?.value);
      return chosen && [chosen.value];
    },
    samples: (interview) => offered(interview).map(({ value, display }) => answer(value, display)),
  };
}

export function toOptions(options: Options, interview: Interview): Array<{ value: string; display: string }> {
  return Object.entries(options).map(([value, wording]) => ({ value, display: word(wording, interview) }));
}

export function answer(value: unknown, display: string): Answer {
  return { type: 'answer', data: { value, display } };
}
