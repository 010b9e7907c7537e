import { reads } from '#/http-client/src/test/reads';
import { treatmentPlans } from '../../../../local-backend/src/treatments/kept-plans';
import { api } from '../api';
import { CHAT } from './ids';

export const treatmentPlansCalls = {
  getTreatmentPlanOptions: () => reads(api.getTreatmentPlanOptions('erectile-dysfunction'), 'medications', 'shipping'),
  getUserTreatmentPlans: async () => {
    const { id } = await createPlan();
    expect(await api.getUserTreatmentPlans(CHAT)).toMatchObject([{ id }]);
  },
  createTreatmentPlan: () => reads(createPlan(), 'id', 'status'),
  cloneTreatmentPlan: async () => reads(api.cloneTreatmentPlan({ planId: (await createPlan()).id }), 'id'),
  updateTreatmentPlan: async () =>
    reads(api.updateTreatmentPlan((await createPlan()).id, { status: 'canceled' }), 'id'),
  cancelTreatmentPlan: async () => reads(api.cancelTreatmentPlan(await acceptPlan()), 'status'),
  resumeTreatmentPlan: async () => reads(api.resumeTreatmentPlan(await acceptPlan()), 'status'),
  acceptTreatmentPlan: async () => expect(await acceptPlan()).toBeTruthy(),
  fetchTreatmentPlanSummaryPreview: () => reads(api.fetchTreatmentPlanSummaryPreview([]), 'items', 'total'),
  getTreatmentPlanInfo: async () => reads(api.getTreatmentPlanInfo((await createPlan()).id), 'order_preview'),
  fetchTreatmentPlanUpcomingOrderSummary: async () =>
    reads(api.fetchTreatmentPlanUpcomingOrderSummary((await createPlan()).id), 'total'),
  fetchTreatmentPlanOrders: async () =>
    expect((await api.fetchTreatmentPlanOrders(await acceptPlan()))[0]).toHaveProperty('items'),
  getBhResults: () => reads(api.getBhResults(), 'scores', 'ranges', 'content'),
};

/** Gives its id. */
async function acceptPlan(): Promise<string> {
  const { id } = await createPlan();
  // Only the clinician can approve it.
  for (const { plan } of treatmentPlans.current) plan.status = 'approved';
  expect(await api.acceptTreatmentPlan(id)).toMatchObject({ status: 'active' });
  return id;
}

async function createPlan() {
  const address = { line1: '1 Main St', city: 'Boston', state: 'MA', postal_code: '02110', country: 'US' };
  const { id: shippingAddress } = await api.createAddress({ address, is_default: true });
  const { medications, shipping } = await api.getTreatmentPlanOptions('birth-control');
  return api.createTreatmentPlan({
    drelmpyCaseId: CHAT,
    medications: [{ price: medications[0]?.prices[0]?.id ?? '', quantity: 28 }],
    shipping: { price: shipping.options[0]?.id ?? '', quantity: 1 },
    shippingAddress,
    paymentMethod: 'card-ana',
    treatmentType: 'bc',
    additionalSubscriptionItems: [],
    coupons: [],
  });
}
