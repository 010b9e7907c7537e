import { Hono } from 'hono';
import { refuse } from '../core/refuse';
import { anyChat } from '../services/main-backend/chat-control';
import { carePlanEvents } from './care-plan-events';
import { carePlanOfCase } from './care-plans';

const routes = new Hono();

/** Moves the care plan behind a chat on, without waiting for the clinician or the laboratory. */
export const carePlanControl = { path: '/control/care-plans', routes };

routes.get('/:chatId', (context) =>
  context.json(carePlanOfCase(anyChat(context.req.param('chatId')).caseId) ?? refuse(404, 'no_care_plan')),
);

routes.post('/:chatId/:event', (context) => {
  const { chatId, event } = context.req.param();
  const known = Object.hasOwn(carePlanEvents, event) ? carePlanEvents[event] : undefined;
  (known ?? refuse(404, 'no_such_event')).happen(anyChat(chatId));
  return context.body(null, 204);
});
