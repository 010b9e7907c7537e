import { type AnswerBody, NetworkMessageTypes, type ServerMessage } from '#/wire/src/chat';
import type { QuestionnaireReply, QuestionnaireStep } from '#/wire/src/questionnaires';
import { addMessage, type Chat } from '../chats/chat';
import { type Said, say } from '../chats/say';
import { completionOf, findQuestion, goBackTo, type Run, takeAnswer, toStep } from './run';

const { QUESTIONNAIRE_QUESTION, QUESTIONNAIRE_COMPLETE } = NetworkMessageTypes;

/**
 * The open question as a message. It has no step index: an app that comes back to it doesn't know the questions
 * before, and so should offer no way back to them.
 */
export function toQuestionMessage({ question: { step_index, data, ...question } }: QuestionnaireStep): Said {
  return say({ ...question, type: QUESTIONNAIRE_QUESTION, data });
}

/**
 * Takes a message that answers, or goes back to, a question of a questionnaire; for any other it gives nothing. Each
 * question that is asked joins the chat, and in the end the completion. The answers stay in the run.
 */
export function hearQuestionnaire(chat: Chat, body: Partial<AnswerBody>): QuestionnaireReply | undefined {
  const isUndo = body.type === 'undo';
  const isAnswer = body.type === NetworkMessageTypes.ANSWER && !body.question_info;
  const questionId = isUndo ? body.question_info?.question_id : askedBy(chat, body.syncInfo?.latestMessageId);
  if (!isUndo && !(isAnswer && questionId)) return undefined;

  const { run, stepId } = findQuestion(chat, questionId);
  const wasComplete = Boolean(run.responseId);
  if (isUndo) goBackTo(run, stepId);
  const reply = isUndo ? toStep(chat, run) : takeAnswer(chat, run, stepId, body.data);
  if (wasComplete) return reply;
  const source = chat.messages.findLast(isQuestion)?.source;
  if (!('question' in reply)) return complete(chat, run, source);
  const asked = addMessage(chat, { ...toQuestionMessage(reply), source });
  return { ...reply, question: { ...reply.question, step_index: undefined, _id: asked._id } };
}

/** The app answers the completion by the response's id, so that is the id of a message. */
function complete(chat: Chat, run: Run, source: string | undefined): QuestionnaireReply {
  run.responseId = addMessage(chat, say({ type: QUESTIONNAIRE_COMPLETE, source }))._id;
  return completionOf(run.responseId);
}

const isQuestion = ({ type }: ServerMessage) => type === QUESTIONNAIRE_QUESTION;

function askedBy({ messages }: Chat, messageId: string | undefined): string | undefined {
  return Object(messages.find((message) => message._id === messageId && isQuestion(message))).question_id;
}
