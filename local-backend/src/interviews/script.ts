import type { ServerMessage } from '#/wire/src/chat';
import type { GivenAnswer } from '#/wire/src/messages/given-answer';
import { type Said, say } from '../chats/say';
import { fill, type Line } from '../chats/wording';

/**
 * An interview as data. The interviewer takes the first step that is due and not yet done, so the messages of a chat are
 * all the state there is: taking an answer back takes the interview back.
 */
export interface Script {
  /** A step's messages have the source "<name>.<step id>". */
  name: string;
  steps: Step[];
  /** The name of the script that takes over, once enough is known. */
  goesOnWith?(facts: ReadonlySet<Fact>): string | undefined;
  /** Only the account holder can be in it, and so nobody is asked whom it is about. */
  isForHolder?: true;
}

/**
 * What is known of an interview: "adult" or "child", also "infant", "female" or "male", the id of every step that is done, and
 * "<step id>:<value>" for every value of an answer.
 */
export type Fact = string;

export type Step = Asking | Telling;

interface Due {
  id: string;
  /** Takes the place of the script's name in the messages' source: the step is done once in a chat, whatever script takes over. */
  sharedAs?: string;
  /** All of these must be known. */
  when?: Fact[];
  /** One of these must be known. */
  whenAny?: Fact[];
  /** None of these may be known. */
  unless?: Fact[];
}

export interface Asking extends Due {
  question: Question;
  /** What would be the answer's data, where the member's own words have given it before. Then nobody asks. */
  told?(words: string): ServerMessage['data'];
  /** The id of an earlier step, which is asked anew after this answer. */
  asksAgain?: string;
  /** Where the answer is kept beside the chat. */
  saves?: 'name' | 'gender' | 'dob' | 'patient' | 'child' | 'topic' | 'reason' | 'medicineAnswer';
}

export interface Telling extends Due {
  tell(interview: Interview): Said[];
  /** The interview is over, and the doctor service takes the case. */
  handsOver?: true;
}

/** One kind of question, as its builder in `questions/` makes it. */
export interface Question {
  /** What the interviewer says; the last message is the one that is answered. */
  ask(interview: Interview): Said[];
  /** The values of an answer. Nothing when it is no answer to this question, which the service refuses. */
  read(answer: ServerMessage, interview: Interview, askedAt?: number): string[] | undefined;
  /** Answers as the app would post them, one for each way on. Seeded chats take the first, and tests try all. */
  samples(interview: Interview): Answer[];
}

export interface Interview {
  facts: ReadonlySet<Fact>;
  patient: Patient;
  /** The account holder first. */
  family: Patient[];
}

export interface Patient {
  id: string;
  firstName: string;
  isChild: boolean;
  /** Of age; nobody knows that of everybody. */
  months?: number;
  gender?: string;
}

/** "case-1" of the fact "case:case-1". */
export function factValue(facts: ReadonlySet<Fact>, name: string): string | undefined {
  return [...facts].find((fact) => fact.startsWith(`${name}:`))?.slice(name.length + 1);
}

/** What the app answers, but for a bare `true`, which no interview asks for. */
export type Answer = Exclude<GivenAnswer, { data?: true }>;

/** `{{name}}` is the patient's first name. An infant is a child in its first year. */
export type Wording = string | (Line & { infant?: string });

export function word(wording: Wording, { patient }: Interview): string {
  const { adult, child, infant = child } = typeof wording === 'string' ? { adult: wording, child: wording } : wording;
  const toParent = isInfant(patient) ? infant : child;
  return fill(patient.isChild ? toParent : adult, { name: patient.firstName });
}

export function isInfant({ isChild, months = 12 }: Patient): boolean {
  return isChild && months < 12;
}

export function text(wording: Wording, interview: Interview): Said {
  return say({ type: 'text', data: { text: word(wording, interview) } });
}

/** A step that only says something, a bubble for each wording. */
export function tells(...wordings: Wording[]): Telling['tell'] {
  return (interview) => wordings.map((wording) => text(wording, interview));
}
