export const WEB_FLOWS = {
  BH_ASSESSMENT: 'bh_web',
  ED_ASSESSMENT: 'ed',
  ED_REASSESSMENT: 'ed_reassessment',
  BC_ASSESSMENT: 'bc',
  ED_SUBSCRIPTION: 'ed_subscription',
  BC_SUBSCRIPTION: 'bc_subscription',
  CORONA_MAPS: 'corona_maps_web',
  MOCK_ASSESSMENT: 'mock_assessment',
  BH_REFILL: 'bh_refill',
} as const;
