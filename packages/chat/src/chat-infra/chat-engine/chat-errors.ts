import { isAxiosError } from 'axios';
import { getStatus } from '#/http-client/src/get-status';
import type { AnswerRecord } from '../messages/answer-record';
import { isZelkMdMessage } from '../messages/screen-message';

export const OUT_OF_SYNC = 'out_of_sync';

/** The server holds another conversation than the app does. */
export function isOutOfSync(error: unknown): boolean {
  return isAxiosError<{ error?: string }>(error) && error.response?.data?.error === OUT_OF_SYNC;
}

/** The clinician closed the case before this message reached them. */
export function isCaseClosed(error: unknown, answer: AnswerRecord): boolean {
  return getStatus(error) === 409 && !isOutOfSync(error) && isZelkMdMessage(answer);
}

/** The server has read the request and found fault with it. */
export function isRefusal(error: unknown): boolean {
  const status = getStatus(error);
  return status === 400 || status === 422;
}

export function isNetworkError(error: unknown): boolean {
  return isAxiosError(error) && error.code === 'ERR_NETWORK';
}
