/*
 * Builds the questions that are answered by typing or by picking from an input, from free text to
 * a state or gender. Most rest on one shared builder, which sends the prompt and then the input,
 * and accepts a string that passes the question's check. Some wrap its `read`: numbers add the
 * thresholds they reach, and temperatures are converted before they go through the number
 * question. Year and gender read replies of their own kind.
 */
import { InputSubtypes } from '#/wire/src/chat';
import type { InputData } from '#/wire/src/messages/input';
import { US_STATES } from '#/wire/src/states';
import { isServed, servedStates } from '../../catalogue/states';
import { say } from '../../chats/say';
import { type Question, text, type Wording } from '../script';
import { answer } from './choices';

/** Whatever the member writes; may be skipped. */
export function freeText(prompt: Wording): Question {
  // No check is passed, so any string is an answer, even one without words.
  return typed(prompt, { subtype: InputSubtypes.TEXT, data: { multiline: true, hasSkipButton: true } }, [
    'Nothing else',
  ]);
}

/** Whatever the member writes, but something. The value is what `toValue` makes of the words. */
export function ownWords(prompt: Wording, toValue = (words: string) => words, sample = 'My knee hurts'): Question {
  const input = { subtype: InputSubtypes.TEXT, data: { multiline: true } };
  const question = typed(prompt, input, [sample], (value) => value.trim() !== '');
  // `toValue` runs only on words that passed the check, and gets them untrimmed.
  return { ...question, read: (given, interview) => question.read(given, interview)?.map(toValue) };
}

export function name(prompt: Wording): Question {
  const data: InputData = { sideEffect: 'saveName', placeholder: 'Your name', error: 'Please enter your name.' };
  return typed(prompt, { subtype: InputSubtypes.NAME, data }, ['Rosa Lind'], (value) => value.trim() !== '');
}

/** Somebody else's name, which the app must not take for the member's. */
export function otherName(prompt: Wording): Question {
  return typed(
    prompt,
    { subtype: InputSubtypes.TEXT, data: { placeholder: 'First name' } },
    ['Noah'],
    (value) => value.trim() !== '',
  );
}

/** The values are the number, and the name of every threshold that it reaches. */
export function number(prompt: Wording, thresholds: Record<string, number> = {}): Question {
  // A comma counts as the decimal sign: "38,5" is 38.5.
  const toNumber = (value: string) => Number(value.replace(',', '.'));
  const samples = ['1', ...Object.values(thresholds).map(String)];
  const data: InputData = { keyboardType: 'decimal-pad', error: 'Please enter a number.' };
  // `Number('')` is 0, so the empty string has to be ruled out before the number is tested.
  const question = typed(
    prompt,
    { subtype: InputSubtypes.NUMBER, data },
    samples,
    (value) => value !== '' && Number.isFinite(toNumber(value)),
  );
  return {
    ...question,
    read(given, interview) {
      const [value] = question.read(given, interview) ?? [];
      if (value === undefined) return undefined;
      // The value stays as it was written, and a threshold is reached when equalled. With `{ low:
      // 1, high: 5 }`, "7" gives ["7", "low", "high"] and "1" gives ["1", "low"].
      return [value, ...Object.keys(thresholds).filter((band) => toNumber(value) >= (thresholds[band] ?? 0))];
    },
  };
}

/**
 * In either unit, which the number itself tells: nobody has 45 °F. Thresholds are in °F, and the value is "slip" for what no
 * living person can have.
 */
export function temperature(prompt: Wording, thresholds: Record<string, number>): Question {
  const question = number(prompt, thresholds);
  const toFahrenheit = (value: string) => {
    const degrees = Number(value.replace(',', '.'));
    // 40 becomes 104, while 45 and above is left as Fahrenheit.
    return degrees < 45 ? (degrees * 9) / 5 + 32 : degrees;
  };
  return {
    ...question,
    read({ data, ...given }, interview) {
      if (typeof data?.value !== 'string') return undefined;
      const degrees = toFahrenheit(data.value);
      // Both ends, 90 and 113, are still accepted. Words that are no number become NaN, which
      // fails both comparisons, so they pass on to the number question and are refused there.
      if (degrees < 90 || degrees > 113) return ['slip'];
      // The thresholds are compared in °F, so the converted number replaces the written one: "40"
      // is remembered as "104".
      return question.read({ ...given, data: { ...data, value: String(degrees) } }, interview);
    },
    // 391 lies above 113, which makes it the sample for "slip".
    samples: () => ['99', ...Object.values(thresholds).map(String), '391'].map((sample) => answer(sample, sample)),
  };
}

/** The value is "YYYY-MM-DD". */
export function date(
  prompt: Wording,
  data: Pick<InputData, 'isAdultBirthDate' | 'isChildBirthDate' | 'sideEffect'> = {},
): Question {
  // Month and day need two digits each: "1990-2-3" is no answer.
  return typed(prompt, { subtype: InputSubtypes.DATE, data }, ['1990-02-03'], (value) =>
    /^\d{4}-\d\d-\d\d$/.test(value),
  );
}

/** The value is the year's digits. */
export function year(prompt: Wording): Question {
  return {
    ...typed(prompt, { subtype: InputSubtypes.YEAR }, []),
    // The year comes as a number, unlike the other typed values: 2015 gives "2015", but the string
    // "2015" is refused.
    read: ({ data }) => (Number.isInteger(data?.value) ? [String(data?.value)] : undefined),
    samples: () => [answer(2015, '2015')],
  };
}

export function email(prompt: Wording): Question {
  return typed(prompt, { subtype: InputSubtypes.EMAIL, data: { hasSkipButton: true } }, ['rosa@example.com']);
}

/** One of the states in which there are clinicians. */
export function state(prompt: Wording): Question {
  const data: InputData = {
    options: US_STATES,
    defaultValue: US_STATES.find(({ value }) => value === 'MA'),
    validation: {
      whiteList: servedStates.map(({ code }) => code),
      error: { title: 'No clinicians in this state yet', body: { value: 'chat.which_state.not_served' } },
    },
  };
  // The app gets the served states as its white list, and `isServed` checks the reply once more
  // here.
  return typed(prompt, { subtype: InputSubtypes.STATES, data }, ['MA'], isServed);
}

export function gender(prompt: Wording): Question {
  // This message doesn't depend on the interview, so it is made once and reused whenever the
  // question is asked.
  const asked = say({ type: 'profileFeature', feature: { type: 'gender' }, sideEffect: 'saveGender', data: {} });
  return {
    ask: (interview) => [text(prompt, interview), asked],
    read: ({ data }) => (data?.value === 'male' || data?.value === 'female' ? [data.value] : undefined),
    samples: () => [answer('female', 'Female'), answer('male', 'Male')],
  };
}

function typed(
  prompt: Wording,
  input: { subtype: InputSubtypes; data?: InputData },
  samples: string[],
  isValid: (value: string) => boolean = () => true,
): Question {
  return {
    // `input` comes last, so its data replaces the empty default as a whole.
    ask: (interview) => [text(prompt, interview), say({ type: 'input', data: {}, ...input })],
    read: ({ data }) => (typeof data?.value === 'string' && isValid(data.value) ? [data.value] : undefined),
    samples: () => samples.map((sample) => answer(sample, sample)),
  };
}
