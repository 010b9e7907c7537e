import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { atMost } from '#/utils/src/async/at-most';
import type { ServerMessage } from '#/wire/src/chat';
import { UICanvasTypes, UIFooterTypes } from '../../constants';
import { convertMessages } from '../messages/convert-messages';
import type { ScreenMessage } from '../messages/screen-message';

/** In milliseconds. After that the question is asked as it is. */
const LONGEST_WAIT = 3000;

/** These name what they ask, and its answers, by codes. The words are the app's. */
const CODED_QUESTIONS = ['symptom', 'attribute', 'profile'];

/**
 * What the newest question asks may have been published after the app had fetched its texts. It waits until these are up
 * to date.
 */
export async function untilInWords(received: ServerMessage[]): Promise<void> {
  const question = received.findLast(({ type }) => CODED_QUESTIONS.includes(type));
  if (!question || !convertMessages([question]).some(lacksWords)) return;
  await atMost(LONGEST_WAIT, Container.getInstance(Ids.ChatExternals).fetchNewestContent());
}

function lacksWords(message: ScreenMessage): boolean {
  if (message.type === UICanvasTypes.TEXT) return !message.text;
  const answers = wordsOfAnswers(message);
  // A single one is asked for with yes and no.
  return answers.length > 1 && !answers.every(Boolean);
}

function wordsOfAnswers(message: ScreenMessage): Array<string | undefined> {
  if (message.type === UIFooterTypes.SYMPTOM) return message.answers.map(({ display }) => display.display_string);
  if (message.type === UIFooterTypes.ATTRIBUTE) return message.valueList.map(({ displayValue }) => displayValue);
  return [];
}
