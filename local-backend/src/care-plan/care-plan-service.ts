import { Hono } from 'hono';
import type { TaskStatusUpdate } from '#/wire/src/care-plan';
import { fullAddresses } from '../core/full-addresses';
import { readBody } from '../core/read-body';
import { refuse } from '../core/refuse';
import { type SignedIn, signedIn } from '../people/signed-in';
import { carePlanOf, carePlans, carePlansFor, updateTasks } from './care-plans';
import { toCasePlan, toItemInfo } from './case-plan';
import { awaitResults } from './lab-results';
import { toCarePlanRecord } from './patient-records';

const routes = new Hono<SignedIn>();

routes.use(fullAddresses);
routes.use(signedIn());

routes.get('/v1/care-plans', (context) => {
  const { medical_case: caseId = refuse(400, 'no_medical_case'), status } = context.req.query();
  const own = carePlans.current.filter((plan) => plan.ownerId === context.var.account.user._id);
  const wanted = own.filter((plan) => plan.caseId === caseId && (!status || plan.status === status));
  return context.json(wanted.map(toCasePlan));
});

routes.get('/v1/care-plan/:planId', (context) =>
  context.json(toCasePlan(carePlanOf(context.var.account, context.req.param('planId')))),
);

routes.patch('/v1/care-plans/:planId/tasks', async (context) => {
  const plan = carePlanOf(context.var.account, context.req.param('planId'));
  updateTasks(plan, await readBody<TaskStatusUpdate[]>(context));
  awaitResults(plan);
  return context.json({});
});

routes.get('/v1/care-plans/:planId/info/:itemId', (context) => {
  const { planId, itemId } = context.req.param();
  return context.json(toItemInfo(carePlanOf(context.var.account, planId), itemId));
});

routes.get('/v2/care-plans', (context) => {
  const records = carePlansFor(context.var.account).map(toCarePlanRecord);
  return context.json({ total: records.length, records });
});

/** What clinicians have ordered, by medical case and as one list for the account holder. */
export const carePlanService = { path: '/care-plan', routes: new Hono().route('/', routes) };
