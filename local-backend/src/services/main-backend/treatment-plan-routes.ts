/*
 * Manages medication plans: listing, creating, copying, changing and stepping them, and pricing an
 * order in advance. Routes with a plan's id first fetch the kept plan through planOf with the
 * signed-in account, then act on that object in place and answer with a view of it, such as
 * toRecord or toInfo. New plans are handed to the clinician's review within the same request, and
 * copies are if they are pending.
 */
import { Hono } from 'hono';
import type { NewTreatmentPlan, PricedItem, TreatmentPlanChanges } from '#/wire/src/treatments';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { walletOf } from '../../payments/wallets';
import type { SignedIn } from '../../people/signed-in';
import { moodResultsOf } from '../../questionnaires/mood-results';
import { review } from '../../treatments/clinician-review';
import { treatmentPlans } from '../../treatments/kept-plans';
import { summarize } from '../../treatments/order-summary';
import { acceptPlan } from '../../treatments/parcels';
import { treatmentOptions } from '../../treatments/treatment-options';
import {
  cancelPlan,
  changePlan,
  clonePlan,
  createPlan,
  nextOrder,
  paidWith,
  planOf,
  resumePlan,
  toInfo,
  toRecord,
} from '../../treatments/treatment-plans';

/** Medication by subscription. */
export const treatmentPlanRoutes = new Hono<SignedIn>();

treatmentPlanRoutes.get('/', (context) => {
  const { caseId } = context.req.query();
  // The kept plans of all owners lie in one list, so this filter is what limits the answer to the
  // user's own.
  const own = treatmentPlans.current.filter(({ ownerId }) => ownerId === context.var.account.user._id);
  // Filtered after toRecord, because the case id is read from the record. Without a caseId all of
  // the user's plans remain.
  return context.json(own.map(toRecord).filter((plan) => !caseId || plan.case_id === caseId));
});

treatmentPlanRoutes.post('/', async (context) => {
  const kept = createPlan(context.var.account, await readBody<NewTreatmentPlan>(context));
  // The app doesn't have to ask for the review. The answer is the plan itself, not the record that
  // other routes give.
  review(kept);
  return context.json(kept.plan);
});

// The results are those of the account holder's own member, and having none is a 404 instead of an
// empty answer.
treatmentPlanRoutes.get('/bh-results', (context) =>
  context.json(
    moodResultsOf({ ownerId: context.var.account.user._id, memberId: context.var.account.user.member_id }) ??
      refuse(404, 'no_results'),
  ),
);

treatmentPlanRoutes.post('/orders/preview', async (context) => {
  const { items = [], coupon } = await readBody<{ items: PricedItem[]; coupon: string }>(context);
  // The app sends one coupon at most, while summarize takes a list: a missing or empty one becomes
  // an empty list.
  return context.json({ ...summarize(items, coupon ? [coupon] : []), payment_method: paidWith(walletOf(context)) });
});

treatmentPlanRoutes.post('/clone', async (context) => {
  const { planId, status } = await readBody<{ planId: string } & TreatmentPlanChanges>(context);
  const copy = clonePlan(context.var.account, planId, status);
  // The status asked for decides: a pending copy needs the clinician, a copy in another status is
  // answered without a review.
  if (copy.plan.status === 'pending') review(copy);
  return context.json(toRecord(copy));
});

treatmentPlanRoutes.get('/:treatment/options', (context) => {
  const treatment = context.req.param('treatment');
  // The name comes from the address, so only the object's own keys count. A plain lookup of
  // "toString" would find the inherited function and answer with that instead of a 404.
  const offered = Object.hasOwn(treatmentOptions, treatment) ? treatmentOptions[treatment] : undefined;
  return context.json(offered ?? refuse(404, 'unknown_treatment'));
});

treatmentPlanRoutes.put('/:id', async (context) => {
  const kept = planOf(context.var.account, context.req.param('id'));
  // Changes the kept plan itself; the result of the call isn't used, and the record below is made
  // from the changed object.
  changePlan(kept, await readBody<TreatmentPlanChanges>(context));
  return context.json(toRecord(kept));
});

// Makes the routes /:id/accept, /:id/cancel and /:id/resume, which differ just in the function
// applied. A further action needs an entry here whose function takes the kept plan and changes it
// in place.
for (const [action, act] of Object.entries({ accept: acceptPlan, cancel: cancelPlan, resume: resumePlan })) {
  treatmentPlanRoutes.post(`/:id/${action}`, (context) => {
    const kept = planOf(context.var.account, context.req.param('id'));
    act(kept);
    return context.json(toRecord(kept));
  });
}

treatmentPlanRoutes.get('/:id/info', (context) =>
  context.json(toInfo(planOf(context.var.account, context.req.param('id')))),
);

treatmentPlanRoutes.get('/:id/orders', (context) =>
  context.json(planOf(context.var.account, context.req.param('id')).orders),
);

treatmentPlanRoutes.get('/:id/orders/upcoming', (context) =>
  context.json(nextOrder(planOf(context.var.account, context.req.param('id')))),
);
