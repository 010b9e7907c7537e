import { Hono } from 'hono';
import { refuse } from '../../core/refuse';
import { treatmentPlans } from '../../treatments/kept-plans';
import { planEvents } from '../../treatments/plan-events';
import { currentPlan } from '../../treatments/treatment-plans';

const routes = new Hono();

/** Moves a person's treatment plan on, without waiting for the clinician, the mail or the calendar. */
export const treatmentControl = { path: '/control/treatments', routes };

routes.get('/:userId', (context) =>
  context.json(treatmentPlans.current.filter(({ ownerId }) => ownerId === context.req.param('userId'))),
);

routes.post('/:userId/:event', (context) => {
  const { userId, event } = context.req.param();
  const known = Object.hasOwn(planEvents, event) ? planEvents[event] : undefined;
  const kept = currentPlan(({ ownerId }) => ownerId === userId) ?? refuse(404, 'no_plan');
  (known ?? refuse(404, 'no_such_event')).happen(kept);
  return context.json(kept.plan);
});
