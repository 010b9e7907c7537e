/*
 * Serves the questionnaires of a chat: starting a run, reading and answering a question, listing
 * the steps reached, and describing a form without a chat. Handlers that touch a run first find
 * the chat through the query, then the run through the chat, and leave the state of both to the
 * run functions. An answer can go further than the run: it is also heard as part of an assessment,
 * and may make the clinician write in the chat.
 */
import { type Context, Hono } from 'hono';
import { type Chat, chatOf, isConversation } from '../../chats/chat';
import { decideRefill } from '../../clinician/refill';
import { afterQuestionnaire } from '../../clinician/sendables/questionnaires';
import { send } from '../../clinician/speak';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { moodReassessment } from '../../questionnaires/forms/mood-reassessment';
import {
  findQuestion,
  ongoingRun,
  questionIdOf,
  questionnaireOf,
  type Run,
  requireUnused,
  startRun,
  takeAnswer,
  toStep,
} from '../../questionnaires/run';
import { hearAssessment } from '../../treatments/clinician-review';

/** Questionnaires about the chat that `?chatId=` names. */
export const questionnaireRoutes = new Hono<SignedIn>();

questionnaireRoutes.post('/init', async (context) => {
  const chat = chatIn(context);
  const body = await readBody<Record<'questionnaire_type' | 'questionnaire_id' | 'message_id', string>>(context);
  // Checked before startRun, so that a message id that is turned away leaves no new run behind.
  requireUnused(body.message_id);
  // The id wins where the app sends both, and the type stands in when there is no id.
  const run = startRun(chat, body.questionnaire_id ?? body.questionnaire_type);
  noteMessage(run, body.message_id);
  return context.json(toStep(chat, run));
});

questionnaireRoutes.post('/append', (context) => context.json({}));

questionnaireRoutes.get('/questions/:id', (context) => {
  const chat = chatIn(context);
  const { run, stepId } = findQuestion(chat, context.req.param('id'));
  return context.json(toStep(chat, run, stepId));
});

questionnaireRoutes.post('/questions/:id', async (context) => {
  const chat = chatIn(context);
  const { answer } = await readBody<{ answer: unknown }>(context);
  const { run, stepId } = findQuestion(chat, context.req.param('id'));
  // Taken before takeAnswer, which may give the run its responseId. Comparing before and after
  // tells whether this very answer closed the run; a later change to a closed run finds false
  // here, and nobody reacts a second time.
  const wasOpen = !run.responseId;
  const reply = takeAnswer(chat, run, stepId, answer);
  // Called for each answer to an open run, not just for the closing one.
  if (wasOpen) hearAssessment(chat, run);
  // Where a message of the chat has asked for it, the clinician waits for the app's answer to that.
  const isAwaited = chat.messages.at(-1)?.type === 'questionnaire';
  // The decision about a due refill comes before the clinician's message on the questionnaire, and
  // concerns the mood reassessment alone.
  if (wasOpen && run.responseId && isConversation(chat) && !isAwaited) {
    if (chat.refillDue && run.type === moodReassessment.type) decideRefill(chat, chat.refillDue, run);
    send(chat, afterQuestionnaire(run));
  }
  return context.json(reply);
});

/** The questions reached so far; the last one is where to go on. */
questionnaireRoutes.get('/:type/ongoing', (context) => {
  const chat = chatIn(context);
  const messageId = context.req.query('message_id');
  requireUnused(messageId);
  const run = ongoingRun(chat, context.req.param('type')) ?? refuse(404, 'none_ongoing');
  noteMessage(run, messageId);
  return context.json(run.path.map((stepId) => questionIdOf(run, stepId)));
});

questionnaireRoutes.get('/:id', (context) => {
  const { type, steps } = questionnaireOf(context.req.param('id'));
  return context.json({ id: type, questions: steps });
});

function chatIn(context: Context<SignedIn>): Chat {
  return chatOf(context.var.account, context.req.query('chatId'));
}

/**
 * The message id is optional; without one the run stays as it is.
 */
function noteMessage(run: Run, messageId: string | undefined): void {
  if (messageId) run.messageIds.push(messageId);
}
