import { Hono } from 'hono';
import type { NewTreatmentPlan, PricedItem, TreatmentPlanChanges, TreatmentPlanInfo } from '#/wire/src/treatments';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { moodResultsOf } from '../../questionnaires/mood-results';
import { treatmentOptions } from '../../treatments/treatment-options';
import { changePlan, clonePlan, createPlan, planOf, summarize, treatmentPlans } from '../../treatments/treatment-plans';

/** Medication by subscription. */
export const treatmentPlanRoutes = new Hono<SignedIn>();

treatmentPlanRoutes.get('/', (context) => {
  const { caseId } = context.req.query();
  const own = treatmentPlans.current.filter(({ ownerId }) => ownerId === context.var.account.user._id);
  return context.json(own.map(({ plan }) => plan).filter((plan) => !caseId || plan.case_id === caseId));
});

treatmentPlanRoutes.post('/', async (context) =>
  context.json(createPlan(context.var.account, await readBody<NewTreatmentPlan>(context)).plan),
);

treatmentPlanRoutes.get('/bh-results', (context) =>
  context.json(moodResultsOf({ ownerId: context.var.account.user._id }) ?? refuse(404, 'no_results')),
);

treatmentPlanRoutes.post('/orders/preview', async (context) => {
  const { items = [], coupon } = await readBody<{ items: PricedItem[]; coupon: string }>(context);
  return context.json(summarize(items, coupon ? [coupon] : []));
});

treatmentPlanRoutes.post('/clone', async (context) => {
  const { planId, status = 'created' } = await readBody<{ planId: string } & TreatmentPlanChanges>(context);
  return context.json(clonePlan(context.var.account, planId, status));
});

treatmentPlanRoutes.get('/:id/options', (context) => context.json(treatmentOptions));

treatmentPlanRoutes.put('/:id', async (context) => {
  const kept = planOf(context.var.account, context.req.param('id'));
  return context.json(changePlan(kept, await readBody<TreatmentPlanChanges>(context)));
});

const statusAfter = { accept: 'active', resume: 'active', cancel: 'canceled' } as const;

for (const [action, status] of Object.entries(statusAfter)) {
  treatmentPlanRoutes.post(`/:id/${action}`, (context) =>
    context.json(changePlan(planOf(context.var.account, context.req.param('id')), { status })),
  );
}

treatmentPlanRoutes.get('/:id/info', (context) => {
  const { plan, items, coupons } = planOf(context.var.account, context.req.param('id'));
  const summary = summarize(items, coupons);
  const info: TreatmentPlanInfo = {
    medication_data: treatmentOptions.medications[0]?.medication_data,
    order_preview: summary,
    subscription_status: plan.status === 'active' ? 'active' : undefined,
    subscription_cancel_at_period_end: plan.status === 'canceled',
    subscription_current_period_end: plan.expires_at,
    allow_cancel: plan.status === 'active',
    allow_resume: plan.status === 'canceled',
  };
  return context.json(info);
});

treatmentPlanRoutes.get('/:id/orders', (context) => {
  const { items, coupons } = planOf(context.var.account, context.req.param('id'));
  return context.json([{ items: summarize(items, coupons).items, shipping_status: 'processing' }]);
});

treatmentPlanRoutes.get('/:id/orders/upcoming', (context) => {
  const { items, coupons } = planOf(context.var.account, context.req.param('id'));
  return context.json(summarize(items, coupons));
});
