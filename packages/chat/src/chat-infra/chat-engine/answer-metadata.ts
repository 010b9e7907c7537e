import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { VIRTUAL_DOCTOR } from '../../constants';
import type { AnswerRecord } from '../messages/answer-record';
import { isZelkMdMessage, type ScreenMessage } from '../messages/screen-message';

/** Who answers which message; the server reads it beside the answer itself. */
export function getAnswerMetadata(messageId: string | undefined, messages: ScreenMessage[], userId: string) {
  const question = messageId ? messages.findLast(({ _id }) => _id === messageId) : undefined;
  return {
    sender_id: userId,
    question_info: messageId ? { question_id: messageId, question_source: question?.source } : undefined,
    search_session_id: Container.getInstance(Ids.Analytics).getSearchSession()?.id,
  };
}

export function withMetadata(answer: AnswerRecord, metadata: ReturnType<typeof getAnswerMetadata>): AnswerRecord {
  const { subtype }: Record<string, unknown> = answer.contentful ?? {};
  const isToClinician = answer.virtualDoctor || isZelkMdMessage({ source: metadata.question_info?.question_source });
  return {
    ...answer,
    ...metadata,
    subtype: typeof subtype === 'string' ? subtype : undefined,
    ...(isToClinician && { from: 'patient', source: VIRTUAL_DOCTOR, timestamp: Date.now() }),
  };
}
