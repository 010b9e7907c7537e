import { reads } from '#/http-client/src/test/reads';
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
  updateTreatmentPlan: async () => reads(api.updateTreatmentPlan((await createPlan()).id, { status: 'paused' }), 'id'),
  cancelTreatmentPlan: async () => reads(api.cancelTreatmentPlan((await createPlan()).id), 'status'),
  resumeTreatmentPlan: async () => reads(api.resumeTreatmentPlan((await createPlan()).id), 'status'),
  acceptTreatmentPlan: async () => reads(api.acceptTreatmentPlan((await createPlan()).id), 'status'),
  fetchTreatmentPlanSummaryPreview: () => reads(api.fetchTreatmentPlanSummaryPreview([]), 'items', 'total'),
  getTreatmentPlanInfo: async () => reads(api.getTreatmentPlanInfo((await createPlan()).id), 'order_preview'),
  fetchTreatmentPlanUpcomingOrderSummary: async () =>
    reads(api.fetchTreatmentPlanUpcomingOrderSummary((await createPlan()).id), 'total'),
  fetchTreatmentPlanOrders: async () =>
    expect((await api.fetchTreatmentPlanOrders((await createPlan()).id))[0]).toHaveProperty('items'),
  getBhResults: () => reads(api.getBhResults(), 'scores', 'ranges', 'content'),
};

async function createPlan() {
  const { medications, shipping } = await api.getTreatmentPlanOptions('erectile-dysfunction');
  return api.createTreatmentPlan({
    drelmpyCaseId: CHAT,
    medications: [{ price: medications[0]?.prices[0]?.id ?? '', quantity: 10 }],
    shipping: { price: shipping.options[0]?.id ?? '', quantity: 1 },
    shippingAddress: 'home',
    paymentMethod: 'card',
    treatmentType: 'ed',
    additionalSubscriptionItems: [],
    coupons: [],
  });
}
