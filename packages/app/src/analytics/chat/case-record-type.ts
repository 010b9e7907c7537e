/** Kinds of case as the customer-service system keeps them. */
const CaseRecordTypeId = { RRX: 'rrx', GQ: 'gq', PC: 'pc', UC: 'uc', BH: 'bh', ED: 'ed' } as const;

const BY_CHAT_TYPE: Record<string, string> = {
  renew_rx: CaseRecordTypeId.RRX,
  ask_a_question: CaseRecordTypeId.GQ,
  primary_care: CaseRecordTypeId.PC,
  anamnestic: CaseRecordTypeId.UC,
};

const BY_TREATMENT: Record<string, string> = {
  behavioral_health: CaseRecordTypeId.BH,
  erectile_dysfunction: CaseRecordTypeId.ED,
};

export function getCaseRecordTypeId(chatType: string, subject = ''): string | undefined {
  return chatType === 'post_anamnestic' ? BY_TREATMENT[subject] : BY_CHAT_TYPE[chatType];
}
