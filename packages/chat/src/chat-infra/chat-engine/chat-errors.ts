import { isAxiosError } from 'axios';
import { getRefusal, getStatus, isTurnedDown } from '#/http-client/src/get-status';
import type { AnswerRecord } from '../messages/answer-record';
import { isZelkMdMessage } from '../messages/screen-message';

export const OUT_OF_SYNC = 'out_of_sync';

/** The server holds another conversation than the app does. */
export function isOutOfSync(error: unknown): boolean {
  return getRefusal(error).error === OUT_OF_SYNC;
}

/** The service has turned the request down for good. A new login may still have it taken. */
export function isRefusal(error: unknown): boolean {
  return isTurnedDown(error) && getStatus(error) !== 401 && !isOutOfSync(error);
}

/** The message never reaches the clinician, who has closed the case for instance. Its words go back to the member. */
export function isGivenBack(error: unknown, answer: AnswerRecord): boolean {
  return isZelkMdMessage(answer) && isRefusal(error);
}

/** A clinician has closed the case. */
export const isCaseClosed = (error: unknown): boolean => getStatus(error) === 409;

/** The service turns down whatever is written in the chat, and not this message alone. */
export function isChatClosed(error: unknown): boolean {
  return isCaseClosed(error) || [403, 404].includes(getStatus(error) ?? 0);
}

export function isNetworkError(error: unknown): boolean {
  return isAxiosError(error) && error.code === 'ERR_NETWORK';
}
