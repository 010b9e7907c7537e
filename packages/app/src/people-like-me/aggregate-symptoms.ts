export interface AnsweredMessage {
  type?: string;
  subtype?: string;
  shortCode?: string;
  /** Absent until the member has answered. */
  rawAnswer?: { data?: Record<string, unknown> };
}

/** The codes of the symptoms that the member has said they have, in the chat's order. */
export function aggregateSymptoms(messages: AnsweredMessage[] = []): string[] {
  return messages
    .filter(reportsSymptoms)
    .flatMap((message) => message.shortCode || chosenIn(message))
    .filter((code) => typeof code === 'string');
}

function reportsSymptoms(message: AnsweredMessage): boolean {
  const [firstValue] = Object.values(message.rawAnswer?.data ?? {});
  return (
    (message.type === 'symptom' && firstValue === true) ||
    message.type === 'symptomAck' ||
    (message.subtype === 'multi-choice' && chosenIn(message).length > 0)
  );
}

function chosenIn({ rawAnswer }: AnsweredMessage): unknown[] {
  return [rawAnswer?.data?.value ?? []].flat();
}
