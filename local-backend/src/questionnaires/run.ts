import type { QuestionnaireReply, QuestionnaireStep } from '#/wire/src/questionnaires';
import type { Chat } from '../chats/chat';
import { isAboutChild } from '../chats/wording';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import { fits } from './fits';
import { anxietyItems, depressionItems } from './mood-items';
import type { Answers, Questionnaire } from './questionnaire';
import { questionnaires } from './questionnaires';

/** One member's way through one questionnaire, in one chat. */
export interface Run {
  type: string;
  chatId: string;
  ownerId: string;
  memberId: string;
  /** The chat's messages whose buttons have led here. */
  messageIds: string[];
  /** Ids of the steps asked so far. The last is the open one. */
  path: string[];
  /** Until the end it also holds the answers of steps that the member has gone back over. */
  answers: Answers;
  /** Set when it is complete. */
  responseId?: string;
}

/** The run that began or ended last stands last. */
export const runs = seeded<Run[]>(() => [anasEarlierAssessment()]);

export function questionnaireOf(type: string | undefined): Questionnaire {
  return questionnaires.find((known) => known.type === type) ?? refuse(404, 'questionnaire_not_found');
}

export function ongoingRun(chat: Chat, type: string | undefined): Run | undefined {
  return runs.current.find((run) => run.chatId === chat.id && run.type === type && !run.responseId);
}

export function requireUnused(messageId: string | undefined): void {
  const isUsed = runs.current.some((run) => run.responseId && messageId && run.messageIds.includes(messageId));
  if (isUsed) refuse(409, 'widget_already_used');
}

/** Begins at the first step. What was answered in an unfinished run is offered again. */
export function startRun(chat: Chat, type: string | undefined): Run {
  const questionnaire = questionnaireOf(type);
  if (questionnaire.isForAdults && isAboutChild(chat)) refuse(409, 'for_adults');
  const former = ongoingRun(chat, type);
  const { id: chatId, ownerId, memberId } = chat;
  const path = questionnaire.steps.slice(0, 1).map(({ id }) => id);
  const run = { type: questionnaire.type, chatId, ownerId, memberId, messageIds: [], answers: {}, ...former, path };
  runs.current = [...runs.current.filter((other) => other !== former), run];
  return run;
}

/** The routes know a question by its id alone, so that id names the questionnaire too. */
export const questionIdOf = ({ type }: Run, stepId: string) => `${type}.${stepId}`;

/** The newest run in this chat that has asked the question. */
export function findQuestion(chat: Chat, questionId: string | undefined): { run: Run; stepId: string } {
  const [type, stepId = ''] = questionId?.split('.') ?? [];
  const run = runs.current.findLast((other) => other.chatId === chat.id && other.type === type);
  return run?.path.includes(stepId) ? { run, stepId } : refuse(404, 'question_not_found');
}

export function toStep(chat: Chat, run: Run, stepId = run.path.at(-1)): QuestionnaireStep {
  const { steps } = questionnaireOf(run.type);
  const index = steps.findIndex(({ id }) => id === stepId);
  const { id, askIf, isLast, contentFor, ...question } = steps[index] ?? refuse(404, 'question_not_found');
  const patient = question.subtype === 'blood-pressure' && { case_id: chat.caseId, member_id: run.memberId };
  return {
    question: {
      ...question,
      ...patient,
      content: contentFor?.(chat) ?? question.content,
      question_id: questionIdOf(run, id),
      step_index: run.path.indexOf(id),
    },
    completion: (index + 1) / (steps.length + 1),
    disable_back: index === 0,
    previous_answer: run.answers[id],
  };
}

/** Makes the step the open one again. */
export function goBackTo(run: Run, stepId: string): void {
  if (run.responseId) refuse(409, 'questionnaire_completed');
  run.path.splice(run.path.indexOf(stepId) + 1);
}

/** An answer that is sent again, because its reply was lost, gets the same reply. */
export function takeAnswer(chat: Chat, run: Run, stepId: string, answer: unknown): QuestionnaireReply {
  if (run.responseId && stepId === run.path.at(-1)) return completionOf(run.responseId);
  const { steps } = questionnaireOf(run.type);
  const index = steps.findIndex(({ id }) => id === stepId);
  const step = steps[index];
  if (!step || !fits(step, answer)) return refuse(400, 'invalid_answer');
  goBackTo(run, stepId);
  run.answers[stepId] = answer;

  const given = Object.fromEntries(run.path.map((id) => [id, run.answers[id]]));
  const next = step.isLast ? undefined : steps.slice(index + 1).find(({ askIf }) => askIf?.(given) ?? true);
  if (next) {
    run.path.push(next.id);
    return toStep(chat, run);
  }
  run.answers = given;
  run.responseId = newId('response');
  closeReferrals(chat, run);
  runs.current = [...runs.current.filter((other) => other !== run), run];
  return completionOf(run.responseId);
}

/** The buttons that have led here lead nowhere any more. */
function closeReferrals({ messages }: Chat, { messageIds }: Run): void {
  for (const { _id = '', type, data } of messages) {
    if (type !== 'referral' || !data || !messageIds.includes(_id)) continue;
    data.button = { ...Object(data.button), qx_status: 'closed' };
  }
}

export function completionOf(responseId: string): QuestionnaireReply {
  return { type: 'questionnaire_complete', questionnaire_response_id: responseId };
}

function anasEarlierAssessment(): Run {
  const answers = Object.fromEntries([
    ...depressionItems.map(({ id }, index) => [id, index < 6 ? 'some' : 'never']),
    ...anxietyItems.map(({ id }, index) => [id, index < 4 ? 'most' : 'some']),
  ]);
  const patient = { chatId: 'chat-of-last-year', ownerId: 'ana', memberId: 'ana-member' };
  return { type: 'bh_assessment', ...patient, messageIds: [], path: [], answers, responseId: 'response-of-last-year' };
}
