import isEqual from 'fast-deep-equal';
import { type Settlement, settleOnce } from '#/utils/src/async/settle-once';
import type { ServerMessage, SyncInfo } from '#/wire/src/chat';
import type { AnswerRecord } from '../messages/answer-record';
import { isZelkMdMessage } from '../messages/screen-message';

/** A second tap within this time is no second answer. */
export const DOUBLE_TAP_WINDOW = 1000;

/** A server that stays out of sync must not keep the chat loading for ever: then the member decides. */
export const MOST_RESTARTS_PER_ANSWER = 2;

export interface Outgoing {
  answer: AnswerRecord;
  requestId: string;
  givenAt: number;
  /** Resolves when the answer's bubble has passed the queue. */
  shown: Promise<void>;
  /** Fixed at the first post: by it the server tells a repeat of an answer that it has already stored. */
  syncInfo?: SyncInfo;
  /** How often the chat was loaded anew while this answer waited. */
  restarts: number;
  /** How many of its posts the server may have stored: all but those that it refused as out of sync. */
  openPosts: number;
  /** The interviewer has no use for it, however often it is posted. */
  isRefused?: boolean;
  /** Its last post failed for want of a connection, or of a server that had time. The same post may succeed later. */
  mayPass?: boolean;
}

/** What the member has typed, and nothing for an option that was pressed. */
export function wordsOf({ data }: Pick<AnswerRecord, 'data'>): string {
  const { text }: { text?: unknown } = Object(data);
  return typeof text === 'string' ? text : '';
}

/** The answers that the server has not confirmed. They go out one at a time, and a failed one holds back the rest. */
export class Outbox {
  private waiting: Outgoing[] = [];
  /** Of the first answer, while it is out. */
  private post: Settlement<void> | undefined;
  private isRunning = false;
  /** Ends once nothing goes out any more: every answer is stored, or the first one has failed. */
  lastRun: Promise<void> = Promise.resolve();
  isPaused = false;

  constructor(
    private readonly send: (outgoing: Outgoing) => Promise<void>,
    /** Is told of every change, so that nothing is lost with the app. */
    private readonly onChange: (waiting: Outgoing[]) => void,
  ) {}

  get first(): Outgoing | undefined {
    return this.waiting[0];
  }

  /** What is written to a clinician is never dropped; a repeated answer to the interviewer is. */
  isDoubleTap(answer: AnswerRecord, now: number): boolean {
    if (isZelkMdMessage(answer) || this.isPaused) return false;
    return this.waiting.some(
      (earlier) =>
        !isZelkMdMessage(earlier.answer) &&
        (now - earlier.givenAt < DOUBLE_TAP_WINDOW ||
          earlier.answer.question_info?.question_id === answer.question_info?.question_id),
    );
  }

  add(outgoing: Outgoing): void {
    this.waiting.push(outgoing);
    this.keep();
  }

  keep(): void {
    this.onChange(this.waiting);
  }

  /** The answer was taken for stored, and is not. */
  putBack(outgoing: Outgoing): void {
    this.pause();
    this.waiting.unshift(outgoing);
    this.keep();
  }

  resume(): void {
    this.isPaused = false;
    if (!this.isRunning) this.lastRun = this.run();
  }

  /** For the answer that is out and was refused: what waits behind it goes on waiting. */
  postAgain(outgoing: Outgoing): void {
    void this.send(outgoing);
  }

  /** The first answer stays for another try. */
  pause(): void {
    this.isPaused = true;
    this.post?.resolve();
  }

  /** The first answer was stored or refused for good. */
  finishFirst(): void {
    this.waiting.shift();
    this.keep();
    this.post?.resolve();
  }

  takeAll(): Outgoing[] {
    const taken = this.waiting.splice(0);
    if (taken.length > 0) this.keep();
    this.post?.resolve();
    return taken;
  }

  private async run(): Promise<void> {
    this.isRunning = true;
    for (let next = this.first; next && !this.isPaused; next = this.first) {
      const post = settleOnce<void>();
      this.post = post;
      // The live channel may confirm an answer long before its request ends.
      void this.send(next);
      await post.promise;
    }
    this.isRunning = false;
  }
}

/**
 * Whether an answer that the server has not confirmed is to be sent again. The interviewer takes none but to its last
 * question; words to a clinician are sent unless they were stored and only the reply never came.
 */
export function isMissing(outgoing: Outgoing, history: ServerMessage[]): boolean {
  if (isZelkMdMessage(outgoing.answer)) return !isInHistory(outgoing, history);
  const questionId = outgoing.answer.question_info?.question_id;
  return !outgoing.isRefused && questionId !== undefined && questionId === history.at(-1)?._id;
}

function isInHistory({ answer, syncInfo }: Outgoing, history: ServerMessage[]): boolean {
  if (!syncInfo) return false;
  const posted: unknown = JSON.parse(JSON.stringify(answer.data ?? {}));
  return history
    .slice(history.findIndex(({ _id }) => _id === syncInfo.latestMessageId) + 1)
    .some(({ sender_id, data }) => sender_id === answer.sender_id && isKept(posted, data ?? {}));
}

/** The server may add fields to what was posted, and sign a photo's address anew at every load. */
function isKept(posted: unknown, stored: unknown): boolean {
  const unsigned = (value: unknown) => (String(value).startsWith('http') ? String(value).split('?')[0] : value);
  return Object.entries(Object(posted)).every(([field, value]) =>
    isEqual(unsigned(value), unsigned(Object(stored)[field])),
  );
}
