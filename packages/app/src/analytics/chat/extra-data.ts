import { ChatType, type Visit } from '#/wire/src/chat';
import { getCaseRecordTypeId } from './case-record-type';

/** Goes with every event that follows, also after the chat was left, until another chat takes its place. */
export interface ExtraData {
  chatId: string | undefined;
  chatType: string | undefined;
  /** Of an interview, the symptom. */
  chatSubject: string | undefined;
  visitSubtype?: string;
  visitId?: string;
  visitType?: string;
  caseRecordTypeId?: string;
}

export interface ChatFacts {
  chatId?: string;
  chatType?: string;
  subject?: string;
  visits?: readonly (Partial<Visit> & { subtype?: string })[];
}

/** A chat keeps the type and subject that it was opened with; its replies don't repeat them. */
export function updateExtraData(
  held: ExtraData | undefined,
  { chatId, chatType, subject, visits }: ChatFacts,
): ExtraData {
  const isSameChat = held !== undefined && held.chatId === chatId;
  const record = isSameChat ? held : { chatId, chatType: reportedChatType(chatType), chatSubject: subject };
  const visit = visits?.at(-1);
  return {
    ...record,
    visitSubtype: visit?.subtype || record.visitSubtype,
    visitId: visit?.id,
    visitType: visit?.type,
    caseRecordTypeId: chatType ? getCaseRecordTypeId(chatType, subject) : record.caseRecordTypeId,
  };
}

/** Members know an intake as a visit. */
function reportedChatType(chatType: string | undefined): string | undefined {
  return chatType === ChatType.Intake ? ChatType.Visit : chatType;
}
