import { Hono } from 'hono';
import { insurersIn } from '../../payments/insurers';
import { isCovered } from '../../payments/visit-payment';
import { insurances } from '../../payments/wallets';
import { familyOnly, type SignedIn, signedIn } from '../../people/signed-in';

export const eligibilityRoutes = new Hono<SignedIn>();

eligibilityRoutes.use(signedIn(), familyOnly('member_id'));

/** Whether an insurance on file pays for the account holder's care. */
eligibilityRoutes.post('/api/v1/eligibility', (context) => {
  const status = insurances.get(context.var.account.user.member_id)?.status;
  return context.json({ status: isCovered(status) ? 'active' : 'inactive' });
});

eligibilityRoutes.get('/api/v5/eligibility', (context) => {
  const { status, payerName } =
    insurances.get(context.req.query('member_id') ?? context.var.account.user.member_id) ?? {};
  const isEligible = isCovered(status);
  const payer = isEligible && payerName ? { alias: payerName } : undefined;
  return context.json({ eligibleForCoverage: isEligible, coverageDetails: { payer, flags: [] } });
});

eligibilityRoutes.get('/api/v2/payers', (context) => context.json(insurersIn(context.req.query('providerNetwork'))));
