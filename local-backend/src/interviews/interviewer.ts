import { InputSubtypes, SERVER_ID, type ServerMessage } from '#/wire/src/chat';
import { IN_EMERGENCY } from '../catalogue/reasons-for-care';
import type { Said } from '../chats/say';
import { mayBePregnant } from '../people/members';
import { soundsDangerous } from '../safety/dangers';
import {
  type Asking,
  type Fact,
  factValue,
  type Interview,
  isInfant,
  type Patient,
  type Script,
  type Step,
} from './script';

/** All that the interviewer needs to know of a chat. */
export interface Sitting {
  script: Script;
  messages: ServerMessage[];
  /** Known before the first question. */
  given: Fact[];
  patient: Patient;
  family: Patient[];
}

/** What the interviewer says next: up to a question, or to the end. */
export function continueInterview(sitting: Sitting): { said: Said[]; handsOver?: true } {
  const { script } = sitting;
  const interview = recall(sitting);
  const said: Said[] = [];
  for (const step of script.steps) {
    if (interview.facts.has(step.id) || !isDue(step, interview.facts)) continue;
    const messages = 'question' in step ? step.question.ask(interview) : step.tell(interview);
    said.push(...messages.map((message) => ({ ...message, source: sourceOf(script, step) })));
    if ('question' in step) return { said };
    if (step.handsOver) return { said, handsOver: true };
    interview.facts.add(step.id);
  }
  return { said };
}

/** The question that waits for its answer. */
export function openQuestion({ script, messages }: Sitting): { step: Asking; message: ServerMessage } | undefined {
  const message = messages.findLast((said) => stepOf(script, said));
  const step = message && stepOf(script, message);
  return step && 'question' in step && !answerTo(message, messages) ? { step, message } : undefined;
}

export function recall({ script, messages, given, patient, family }: Sitting): Interview & { facts: Set<Fact> } {
  const facts = new Set([...given, patient.isChild ? 'child' : 'adult', ...(patient.gender ? [patient.gender] : [])]);
  if (mayBePregnant(patient)) facts.add(MAY_BE_PREGNANT);
  if (isInfant(patient)) facts.add('infant');
  const interview = { facts, patient, family };
  const ownWords = [factValue(facts, COMPLAINT) ?? ''];
  const heard = new Set<string>();
  for (const message of messages) {
    const step = stepOf(script, message);
    const answer = answerTo(message, messages);
    // Also where another interview has taken over since.
    const words = answer && asksForWords(message) ? String(answer.data?.value) : '';
    if (words) ownWords.push(words);
    const isDangerous = soundsDangerous(words) || answer?.data?.[IN_EMERGENCY] === true;
    if (isDangerous && !heard.has(words)) {
      heard.add(words);
      facts.add(SOUNDS_DANGEROUS);
      // Asked again for each new word of it.
      forget(facts, DANGER);
      forget(facts, `${DANGER}_help`);
    }
    if (!step || ('question' in step && !answer)) continue;
    const values = 'question' in step ? step.question.read({ type: '', ...answer }, interview, message.timestamp) : [];
    facts.add(step.id);
    for (const value of values ?? []) facts.add(`${step.id}:${value}`);
    if ('question' in step && step.asksAgain) {
      forget(facts, step.asksAgain);
      forget(facts, step.id);
    }
  }
  for (const step of script.steps) {
    const data = 'question' in step && !facts.has(step.id) && step.told?.(ownWords.join('\n'));
    const values = data && step.question.read({ type: 'answer', data }, interview);
    for (const fact of values ? [step.id, ...values.map((value) => `${step.id}:${value}`)] : []) facts.add(fact);
  }
  if ((patient.months ?? 12) < 3 && [...facts].some(isFever)) facts.add(NEWBORN_FEVER);
  return interview;
}

/** What is asked for in a single line is a name. */
function asksForWords({ type, subtype, data }: ServerMessage): boolean {
  return type === 'input' && subtype === InputSubtypes.TEXT && data?.multiline === true;
}

function forget(facts: Set<Fact>, stepId: string): void {
  for (const fact of facts) if (fact === stepId || fact.startsWith(`${stepId}:`)) facts.delete(fact);
}

/** The step that asks what is wrong. Its facts are given where a search was told that already. */
export const COMPLAINT = 'complaint';

/** Known of women, and of girls who may be. Nobody else is asked. */
export const MAY_BE_PREGNANT = 'may_be_pregnant';

/** Under three months of age a fever can't wait, whatever else there is. */
export const NEWBORN_FEVER = 'newborn_fever';

/** Whichever question has found it. */
export const isFever = (fact: Fact): boolean => /^fever:yes$|:(fever|high_temperature)$/.test(fact);

/** Known once something that sounds like a danger was written, or chosen in a search. */
export const SOUNDS_DANGEROUS = 'sounds_dangerous';

/** The step that asks whether there is one, and how its facts begin. */
export const DANGER = 'danger';

/** The step whose message is the result of the COVID-19 assessment, and that the offer below it answers. */
export const COVID_RESULT = 'covid_result';

/** From 0 to 1, by the place of the open question among all. */
export function completionOf(sitting: Sitting): number {
  const { steps } = sitting.script;
  const open = openQuestion(sitting);
  // Nothing is done yet of the interview that takes over.
  if (isOpening(sitting.script)) return 0;
  const end = steps.findIndex(({ id }) => id === 'results' || id === COVID_RESULT);
  if (!open || open.step.id === 'emergency') return 1;
  return Math.min(1, steps.indexOf(open.step) / (end < 0 ? steps.length : end));
}

/** It only asks whom or what it is about. */
const isOpening = ({ steps }: Script) =>
  steps.some((step) => 'question' in step && (step.saves === 'patient' || step.saves === 'reason'));

/** Whether results may still come. */
export function mayFindOut(sitting: Sitting): boolean {
  const { facts } = recall(sitting);
  const results = sitting.script.steps.find(({ id }) => id === 'results');
  return isOpening(sitting.script) || canBeDue(results, facts);
}

/** Unless what is known rules the step out. */
export const canBeDue = (step: Step | undefined, facts: ReadonlySet<Fact>): boolean =>
  step !== undefined && !step.unless?.some((fact) => facts.has(fact));

function isDue({ when = [], whenAny, unless = [] }: Step, facts: ReadonlySet<Fact>): boolean {
  const isKnown = (fact: Fact) => facts.has(fact);
  return when.every(isKnown) && (whenAny?.some(isKnown) ?? true) && !unless.some(isKnown);
}

function sourceOf(script: Script, step: Step): string {
  return `${step.sharedAs ?? script.name}.${step.id}`;
}

function stepOf(script: Script, { sender_id, source }: ServerMessage): Step | undefined {
  return sender_id === SERVER_ID ? script.steps.find((step) => sourceOf(script, step) === source) : undefined;
}

function answerTo({ _id }: ServerMessage, messages: ServerMessage[]): ServerMessage | undefined {
  return messages.find(({ question_info }) => question_info?.question_id === _id);
}
