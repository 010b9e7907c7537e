/*
 * Builds the questions about a patient's symptoms, attributes, body areas and profile, and turns
 * the app's replies into short string values. In each question `ask` makes the message, `read`
 * gives the values, or undefined when the reply doesn't answer it, and `samples` makes replies of
 * the kind that `read` takes. The attribute questions differ only in look and values and share one
 * builder, while symptom and profile questions read replies of their own shape. Every message also
 * carries the patient's context.
 */
import type { AttributeMessage, AttributeValues } from '#/wire/src/messages/attribute';
import { AttributeSubtypes } from '#/wire/src/messages/attribute';
import { QuestionDisplayType } from '#/wire/src/messages/prompt';
import type { SymptomMessage } from '#/wire/src/messages/symptom';
import { bodyMaps, LOCATION, type MappedSymptom } from '../../catalogue/body-maps';
import { type AttributeCode, attributes, NOT_SURE, type SymptomCode, symptoms, textOf } from '../../catalogue/findings';
import { say } from '../../chats/say';
import type { Answer, Interview, Question } from '../script';

/** The value is "yes" or "no". */
export function hasSymptom(code: SymptomCode): Question {
  return {
    ask: (interview) => [say({ type: 'symptom', data: { [code]: null }, ...about(interview) })],
    // The null that was sent out isn't a boolean, so a reply that merely repeats it is no answer.
    read: ({ data }) => (typeof data?.[code] === 'boolean' ? [data[code] ? 'yes' : 'no'] : undefined),
    samples: () => [false, true].map((has) => ({ type: 'symptom', data: { [code]: has } })),
  };
}

/** One of a symptom's own answers. The value is its code, and "yes" for the positive one. */
export function whichAnswer(symptom_id: SymptomCode, display_type: 'buttons' | 'icons'): Question {
  // A symptom without answers of its own offers none, and then `read` accepts nothing.
  const { answers = {}, guided } = symptoms[symptom_id];
  const offered = Object.keys(answers).map((answer_id) => ({
    payload: { symptom_id, answer_id },
    display: { answer_code: answer_id, not_sure: answer_id === NOT_SURE },
  }));
  const question: Omit<SymptomMessage, 'type'> = {
    display_type,
    data: { symptom_id, answers: offered },
    ...(guided && {
      prompt_field_name: 'guidedPrompt',
      question_display_type: QuestionDisplayType.VISUALIZATION,
      show_icon: false,
    }),
  };
  return {
    ask: (interview) => [say({ type: 'symptom', ...question, ...about(interview) })],
    read({ data }) {
      // The code may come inside `payload`, as it was offered, or directly in the data, as in
      // `samples`.
      const code = field(data?.payload ?? data, 'answer_id');
      // Only this symptom's own codes count: `hasOwn` keeps out inherited names such as
      // "toString". An offered "1" becomes "yes", while an offered "0" stays "0".
      return typeof code === 'string' && Object.hasOwn(answers, code) ? [code === '1' ? 'yes' : code] : undefined;
    },
    samples: () => offered.map(({ payload }): Answer => ({ type: 'symptom', data: payload })).reverse(),
  };
}

/** One value of an attribute, or none. */
export function oneValue(symptom: string, code: AttributeCode): Question {
  return attribute(symptom, code, valuesOf(code), {
    subtype: AttributeSubtypes.SLIDER,
    contentful: { noAnswerTitle: 'I don’t know' },
  });
}

/** Any number of values; an attribute with only one is answered with yes or no. */
export function severalValues(symptom: string, code: AttributeCode): Question {
  return attribute(symptom, code, valuesOf(code), ANY_OR_NONE);
}

/** One step of a scale, on a wheel. */
export function valueOnWheel(symptom: string, code: AttributeCode): Question {
  return attribute(symptom, code, valuesOf(code), { subtype: AttributeSubtypes.WHEEL });
}

/** Values as pictures, which open in a popup when they are more than three. */
export function icons(symptom: string, code: AttributeCode, { isSingleChoice = false } = {}): Question {
  const iconsOptions = Object.entries(attributes[code].values).map(([value, shown]) => ({
    value,
    name: textOf(shown),
    detailedDescription: typeof shown === 'string' ? undefined : shown.description,
  }));
  return attribute(symptom, code, valuesOf(code), {
    ...ANY_OR_NONE,
    iconsOptions,
    isSingleChoice,
    footerButtonLabel: 'Show the pictures',
    buttonLabel: 'Done',
    secondaryButtonLabel: NONE,
    mainAction: 'choose_attribute_values',
    secondaryAction: 'other_attribute_values',
  });
}

/** The values are the codes of `bodyAreas`. */
export function bodyMap(symptom: MappedSymptom): Question {
  const { prompt, areas, isFullBody } = bodyMaps[symptom];
  const subtype = isFullBody ? AttributeSubtypes.FULL_LOCATION : AttributeSubtypes.LOCATION;
  // The areas stand in for the attribute's values, so a reply has to mark each of them, chosen or
  // not.
  return attribute(symptom, LOCATION, areas, { subtype, returnPrompt: prompt });
}

/** Codes of the health profile's questions, each with the name of its feature and the choices for no and yes. */
const profileQuestions = {
  smoking: { code: '2004', feature: 'smoker', no: ['3011', '3013'], yes: '3012' },
  diabetes: { code: '2005', feature: 'type_2_diabetic', no: ['3021'], yes: '3022' },
  surgery: { code: '2200', feature: 'abdominal_surgery', no: [false], yes: true },
};

/** The value is "yes" or "no". */
export function profileFeature(name: keyof typeof profileQuestions): Question {
  const { code, feature, no, yes } = profileQuestions[name];
  const choices: unknown[] = [...no, yes];
  return {
    ask: (interview) => [say({ type: 'profile', data: { [code]: {} }, ...about(interview) })],
    read({ data }) {
      const choice = field(data?.[code], feature);
      // `includes` compares strictly, so `false` is a choice for surgery while a missing feature
      // is no answer. For smoking, '3011' and '3013' both give "no", and '3012' gives "yes".
      return choices.includes(choice) ? [choice === yes ? 'yes' : 'no'] : undefined;
    },
    samples: () => choices.map((choice) => ({ type: 'profile', data: { [code]: { [feature]: choice } } })),
  };
}

/**
 * These two constants stand below the builders that use them, which works because they are read
 * only when a builder is called. A call while this module is still loading would throw.
 */
const NONE = 'None of these';
const ANY_OR_NONE = { lastButton: { done: 'Done', none: NONE }, contentful: { noAnswerTitle: NONE } };

function attribute(
  symptom: string,
  code: string,
  values: string[],
  look: Omit<AttributeMessage, 'type' | 'data'>,
): Question {
  const answer = (marks: AttributeValues): Answer => ({
    type: 'attribute',
    data: { [symptom]: { [code]: marks } },
    contentful: look.contentful,
  });
  return {
    // `look` is spread first, so that it can't replace the type or the data.
    ask: (interview) => [
      say({ ...look, type: 'attribute', data: { [symptom]: { [code]: values } }, ...about(interview) }),
    ],
    read({ data }) {
      const marks = field(data?.[symptom], code);
      // Every value needs a mark, and only 1 means chosen. With values a and b, `{ a: 1, b: 0 }`
      // gives ["a"], and -1 for both gives an empty list, which is an answer: none. `{ a: 1 }`
      // alone gives undefined, because b is unmarked.
      const isComplete = values.every((value) => field(marks, value) !== undefined);
      return isComplete ? values.filter((value) => field(marks, value) === 1) : undefined;
    },
    samples: () => [
      ...values.map((chosen) => answer(Object.fromEntries(values.map((value) => [value, value === chosen ? 1 : 0])))),
      answer(Object.fromEntries(values.map((value) => [value, -1]))),
    ],
  };
}

function valuesOf(code: AttributeCode): string[] {
  return Object.keys(attributes[code].values);
}

/** By these the app chooses the content's texts and drawings, and fills them in. */
function about({ patient: { isChild, gender = 'female', firstName } }: Interview) {
  return {
    context: { gender, is_child: isChild, body_type: isChild ? 'child' : 'adult' },
    variables: { name: firstName },
  };
}

function field(record: unknown, name: string): unknown {
  // `typeof null` is "object", hence the first check. `Reflect.get` throws on anything but an
  // object, and a reply may hold any shape.
  return record && typeof record === 'object' ? Reflect.get(record, name) : undefined;
}
