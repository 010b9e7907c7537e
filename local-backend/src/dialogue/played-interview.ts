import type { ServerMessage } from '#/wire/src/chat';
import { continueInterview, openQuestion, recall } from '../interviews/interviewer';
import { isResults } from '../interviews/results/results';
import type { Patient } from '../interviews/script';
import { scriptNamed } from '../interviews/scripts';

interface Play {
  /** The messages' ids begin with it. */
  name: string;
  script: string;
  ownerId: string;
  patient: Patient;
  /** How many questions get the first answer that they offer; all up to the results when absent. */
  answers?: number;
}

/** The messages of an interview that has been going on, for a seeded chat. */
export function playInterview({ name, script: scriptName, ownerId, patient, answers }: Play): ServerMessage[] {
  const script = scriptNamed(scriptName);
  if (!script) throw new Error(`No interview is named ${scriptName}`);
  const messages: ServerMessage[] = [];
  const sitting = { script, messages, given: [], patient, family: [patient] };
  for (let given = 0; ; given += 1) {
    for (const message of continueInterview(sitting).said) {
      messages.push({ ...message, _id: `${name}-${messages.length + 1}` });
    }
    const open = openQuestion(sitting);
    const [answer] = open?.step.question.samples(recall(sitting)) ?? [];
    if (!answer || given === answers || messages.some(isResults)) return messages;
    const question_info = { question_id: open?.message._id ?? '', question_source: open?.message.source };
    messages.push({ ...answer, _id: `${name}-answer-${given + 1}`, sender_id: ownerId, question_info });
  }
}
