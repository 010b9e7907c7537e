import { Hono } from 'hono';
import { insurersIn } from '../../payments/insurers';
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

eligibilityRoutes.get('/api/v2/payers', (context) => context.json(insurersIn(context.req.query('providerNetwork'))));
