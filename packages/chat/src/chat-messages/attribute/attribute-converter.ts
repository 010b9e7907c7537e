import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { SERVER_ID } from '#/wire/src/chat';
import {
  type AttributeContent,
  type AttributeLook,
  type AttributeMessage,
  AttributeSubtypes,
  type ValueRecord,
} from '#/wire/src/messages/attribute';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ChatSessionData, ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes, UIFooterTypes } from '../../constants';
import { ChatStrings } from '../../utils/chat-strings';
import { textOf, urlOf } from '../../utils/content-text';
import { getPrompt, getPromptMessages, splitPrompt } from '../prompt/prompt';
import { getButtonText } from '../question/footers/option-rules';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.ATTRIBUTE]: AttributeQuestion;
  }
}

export interface AttributeQuestion extends AttributeLook {
  symptomShortCode: string;
  attributeShortCode: string;
  attributeSubtype: string | undefined;
  /** The value codes, in the server's order. */
  options: string[];
  /** Their records, in the order in which they are shown. */
  valueList: AttributeValue[];
  prompt: string;
  contentful: AttributeContent | undefined;
}

export interface AttributeValue {
  shortCode: string;
  displayValue: string;
  order: number | undefined;
}

const { SLIDER } = AttributeSubtypes;

const content = () => Container.getInstance(Ids.Content);

export function attributeConverter(
  message: AttributeMessage,
  _session?: ChatSessionData,
  question?: ScreenMessage,
): ScreenMessage[] {
  const { data, context, contentful } = message;
  const [symptomShortCode, ofSymptom] = entriesOf(data)[0] ?? [];
  const [attributeShortCode, held] = entriesOf(ofSymptom)[0] ?? [];
  if (!symptomShortCode || !attributeShortCode) throw new Error('The message names no symptom or no attribute');

  const entryOf = (code: string) => content().getAttributeValue(symptomShortCode, attributeShortCode, code, context);
  const readValue = (shortCode: string, given: ValueRecord | undefined): AttributeValue => {
    const { displayValue, order } = entryOf(shortCode);
    return {
      shortCode,
      displayValue: given?.displayValue || textOf(displayValue) || '',
      order: given?.order ?? (typeof order === 'number' ? order : undefined),
    };
  };

  if (message.sender_id !== SERVER_ID) {
    const asked = question?.type === UIFooterTypes.ATTRIBUTE ? question : undefined;
    const display = displayOf(
      entriesOf(held),
      contentful ?? asked?.contentful,
      (code) =>
        asked?.valueList.find(({ shortCode }) => shortCode === code) ?? readValue(code, contentful?.options?.[code]),
      asked,
    );
    return [convertBase(message, { type: UICanvasTypes.ANSWER, value: held, display })];
  }

  const entry = content().getAttribute(symptomShortCode, attributeShortCode, context);
  const look: AttributeLook = { ...data, ...message };
  const options = Array.isArray(held) ? held.map(String) : (message.options ?? Object.keys(look.values ?? {}));
  const iconsOptions = look.iconsOptions?.map((icon) => {
    const value = icon.value ?? icon.shortCode ?? '';
    return { ...icon, value, iconURL: icon.iconURL || urlOf(entryOf(value).svgImage) };
  });
  const givenOf = (code: string): ValueRecord | undefined => {
    const icon = iconsOptions?.find(({ value }) => value === code);
    return icon ? { ...look.values?.[code], displayValue: icon.name } : look.values?.[code];
  };
  return [
    ...getPromptMessages(message, entry),
    convertBase(message, {
      ...look,
      type: UIFooterTypes.ATTRIBUTE,
      symptomShortCode,
      attributeShortCode,
      attributeSubtype: message.subtype || textOf(entry.type),
      options,
      valueList: inOrder(options.map((code) => readValue(code, givenOf(code)))),
      prompt: splitPrompt(getPrompt(message, entry)).text,
      contentful,
      iconURL: look.iconURL || urlOf(content().getSymptom(symptomShortCode, context).svgImage),
      popupTitle: look.popupTitle || textOf(entry.returnPrompt),
      iconsOptions,
    }),
  ];
}

function entriesOf(value: unknown): Array<[string, unknown]> {
  return value && typeof value === 'object' ? Object.entries(value) : [];
}

/** Values without an order come last, as the server lists them. */
function inOrder(values: AttributeValue[]): AttributeValue[] {
  const placeOf = ({ order }: AttributeValue) => order ?? Number.MAX_SAFE_INTEGER;
  return values.sort((one, other) => placeOf(one) - placeOf(other));
}

/** What the member pressed. The words are those of the question, as the answer holds little but codes. */
function displayOf(
  answered: Array<[string, unknown]>,
  texts: AttributeContent | undefined,
  readValue: (code: string) => AttributeValue,
  question: AttributeQuestion | undefined,
): string {
  const chosen = answered.filter(([, mark]) => mark === 1).map(([code]) => readValue(code));
  const wasYesOrNo = answered.length === 1 && answered[0]?.[1] !== null && (!question || isAskedWithButtons(question));
  if (wasYesOrNo) {
    const [only] = chosen;
    if (!only) return texts?.noTitle || ChatStrings.NO;
    return question?.values?.[only.shortCode]?.displayValue || texts?.yesTitle || ChatStrings.YES;
  }
  if (chosen.length === 0) return noneOf(question) || texts?.noAnswerTitle || ChatStrings.NO_ANSWER;
  return inOrder(chosen)
    .flatMap(({ displayValue }) => displayValue || [])
    .join(', ');
}

/** Otherwise pictures, a body map or a wheel ask for the values. */
function isAskedWithButtons({ attributeSubtype, iconsOptions }: AttributeQuestion): boolean {
  const isAskedOtherwise =
    attributeSubtype !== SLIDER && Object.values<unknown>(AttributeSubtypes).includes(attributeSubtype);
  return !iconsOptions && !isAskedOtherwise;
}

/** What the button reads that chooses no value, unless that is the question's "I don't know". */
function noneOf(question: AttributeQuestion | undefined): string | undefined {
  if (!question) return undefined;
  const { attributeSubtype, lastButton, secondaryButtonLabel } = question;
  if (!isAskedWithButtons(question)) return lastButton?.none || secondaryButtonLabel;
  return attributeSubtype === SLIDER ? undefined : getButtonText([], lastButton, undefined);
}
