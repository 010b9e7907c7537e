import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { type ImageSources, NetworkMessageTypes } from '#/wire/src/chat';
import type { TextInputData } from '#/wire/src/messages/input';
import type { AnswerRecord } from '../../../chat-infra/messages/answer-record';

export interface Photo {
  imageUrl: string;
  imageSource: ImageSources;
}

const NUMBER = /^-?\d+([.,]\d*)?$/;

/** Also while it is being typed, with nothing after its separator yet. */
export function isNumber(text: string): boolean {
  return NUMBER.test(text);
}

/** A photo travels with the text that was typed so far. */
export function textAnswer(text: string, virtualDoctor: boolean | undefined, photo?: Photo): AnswerRecord {
  const { ANSWER, PHOTO, TEXT } = NetworkMessageTypes;
  const data = { value: text, display: text, text };
  if (!photo) return { type: virtualDoctor ? TEXT : ANSWER, data, virtualDoctor };
  return { type: PHOTO, data: { ...data, signedUrl: photo.imageUrl, imageSource: photo.imageSource }, virtualDoctor };
}

export function skipAnswer({ skipButtonText, disableAnswerAnimation }: TextInputData): AnswerRecord {
  const display = skipButtonText || Container.getInstance(Ids.Content).getString('common.button.skip');
  return {
    type: NetworkMessageTypes.ANSWER,
    disableAnswerAnimation,
    data: { value: '', text: '', display, skipped: true },
  };
}
