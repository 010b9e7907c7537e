import isEqual from 'fast-deep-equal';
import type { ServerMessage, SyncInfo } from '#/wire/src/chat';
import type { AnswerRecord } from '../messages/answer-record';
import { isZelkMdMessage } from '../messages/screen-message';

/** An answer that the server hasn't confirmed. It is kept on the device, where an update of the app finds it. */
export interface Outgoing {
  answer: AnswerRecord;
  /** Another one whenever the answer is shown anew. */
  requestId: string;
  givenAt: number;
  /** Resolves when the answer's bubble has passed the chat's queue. */
  shown: Promise<void>;
  /** The chat's newest message when it was last certain that this answer isn't stored. */
  since?: string;
  /** Of its post: the server refuses it if the chat has gone on meanwhile. */
  syncInfo?: SyncInfo;
  /** How often it was refused for that. */
  restarts: number;
  /** The interviewer has no use for it, however often it is posted. */
  isRefused?: boolean;
  /** The member knows that it failed, and has something to press. */
  isTold?: boolean;
}

/** What the member has typed, and nothing for an option that was pressed. */
export function wordsOf({ data }: Pick<AnswerRecord, 'data'>): string {
  const { text }: { text?: unknown } = Object(data);
  return typeof text === 'string' ? text : '';
}

/**
 * Those of the answers that are still to be sent, given all that the server has stored. The interviewer takes none but to
 * its last question; words to a clinician are sent unless they were stored and only the reply never came.
 */
export function findMissing(waiting: Outgoing[], history: ServerMessage[]): Outgoing[] {
  const since = latestIdIn(history);
  let next = 0;
  const missing = waiting.filter((outgoing) => {
    const { answer, isRefused } = outgoing;
    const questionId = answer.question_info?.question_id;
    if (!isZelkMdMessage(answer)) return !isRefused && questionId !== undefined && questionId === since;
    const place = findStored(outgoing, history, next);
    // Who writes "yes" twice has sent two messages.
    if (place >= 0) next = place + 1;
    return place < 0;
  });
  return missing.map((outgoing) => ({ ...outgoing, since, syncInfo: undefined }));
}

export function latestIdIn(messages: ServerMessage[]): string | undefined {
  return messages.findLast(({ _id }) => _id)?._id;
}

function findStored({ answer, since, syncInfo }: Outgoing, history: ServerMessage[], from: number): number {
  const known = since ?? syncInfo?.latestMessageId;
  const first = Math.max(from, history.findIndex(({ _id }) => _id === known) + 1);
  const posted: unknown = JSON.parse(JSON.stringify(answer.data ?? {}));
  return history.findIndex(
    ({ sender_id, data }, index) => index >= first && sender_id === answer.sender_id && isKept(posted, data ?? {}),
  );
}

/** The server may add fields to what was posted, and sign a photo's address anew at every load. */
function isKept(posted: unknown, stored: unknown): boolean {
  const unsigned = (value: unknown) => (String(value).startsWith('http') ? String(value).split('?')[0] : value);
  return Object.entries(Object(posted)).every(([field, value]) =>
    isEqual(unsigned(value), unsigned(Object(stored)[field])),
  );
}
