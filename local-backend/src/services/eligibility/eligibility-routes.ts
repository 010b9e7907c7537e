import { Hono } from 'hono';
import type { Payer } from '#/wire/src/payments';
import { familyOnly, type SignedIn, signedIn } from '../../people/signed-in';

export const eligibilityRoutes = new Hono<SignedIn>();

eligibilityRoutes.use(signedIn(), familyOnly('member_id'));

eligibilityRoutes.post('/api/v1/eligibility', (context) => context.json({ status: 'active' }));

eligibilityRoutes.get('/api/v5/eligibility', (context) =>
  context.json({
    eligibleForCoverage: true,
    coverageDetails: { payer: { alias: 'harbor_health' }, flags: [] },
  }),
);

const payers: Payer[] = [
  { id: 'payer-1', displayName: 'Harbor Health', alias: 'harbor_health' },
  { id: 'payer-2', displayName: 'Northfield Mutual', alias: 'northfield_mutual' },
  { id: 'payer-3', displayName: 'Medicare', alias: 'medicare' },
];

eligibilityRoutes.get('/api/v2/payers', (context) => context.json(payers));
