import { Hono } from 'hono';
import type { QuestionnaireQuestion, QuestionnaireReply, QuestionnaireStep } from '#/wire/src/questionnaires';
import { keptByOwner } from '../../core/kept-by-owner';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';

export const questionnaireRoutes = new Hono<SignedIn>();

const questions: QuestionnaireQuestion[] = [
  { question_id: 'smoker', subtype: 'yes-no', content: 'Do you smoke?' },
  {
    question_id: 'sleep',
    subtype: 'single-choice',
    content: 'How do you sleep?',
    options: [
      { option_id: 'well', content: 'Well' },
      { option_id: 'badly', content: 'Badly' },
    ],
  },
  { question_id: 'comment', subtype: 'free-text', content: 'Is there anything else we should know?' },
];

/** Answers by question id, in the order given, for each chat of a user. */
const runs = keptByOwner<Map<string, unknown> | undefined>(() => undefined);

questionnaireRoutes.post('/init', (context) => {
  runs.set(runId(context.var.account.user._id, context.req.query('chatId')), new Map());
  return context.json(toStep(0));
});

questionnaireRoutes.post('/append', (context) => context.json({}));

questionnaireRoutes.get('/questions/:id', (context) => {
  const answers = runs.get(runId(context.var.account.user._id, context.req.query('chatId')));
  return context.json(toStep(indexOf(context.req.param('id')), answers));
});

questionnaireRoutes.post('/questions/:id', async (context) => {
  const id = context.req.param('id');
  const answers =
    runs.get(runId(context.var.account.user._id, context.req.query('chatId'))) ?? refuse(404, 'not_started');
  const { answer } = await readBody<{ answer: unknown }>(context);
  answers.set(id, answer);
  const next = indexOf(id) + 1;
  const reply: QuestionnaireReply =
    next < questions.length
      ? toStep(next, answers)
      : { type: 'questionnaire_complete', questionnaire_response_id: newId('response') };
  return context.json(reply);
});

/** The questions reached so far; the last one is where to go on. */
questionnaireRoutes.get('/:type/ongoing', (context) => {
  const answers = runs.get(runId(context.var.account.user._id, context.req.query('chatId')));
  if (!answers || answers.size >= questions.length) return refuse(404, 'none_ongoing');
  return context.json(questions.slice(0, answers.size + 1).map(({ question_id }) => question_id));
});

questionnaireRoutes.get('/:id', (context) => context.json({ id: context.req.param('id'), questions }));

function runId(userId: string, chatId = ''): string {
  return `${userId}/${chatId}`;
}

function indexOf(id: string): number {
  const index = questions.findIndex(({ question_id }) => question_id === id);
  return index < 0 ? refuse(404, 'question_not_found') : index;
}

function toStep(index: number, answers?: Map<string, unknown>): QuestionnaireStep {
  const question = questions[index] ?? refuse(404, 'question_not_found');
  return {
    question: { ...question, step_index: index },
    completion: index / questions.length,
    disable_back: index === 0,
    previous_answer: answers?.get(question.question_id),
  };
}
