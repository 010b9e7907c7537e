import { Hono } from 'hono';
import type { InsuranceChanges } from '#/wire/src/payments';
import { readBody } from '../core/read-body';
import { memberOf } from '../people/accounts';
import type { SignedIn } from '../people/signed-in';
import { insurances } from './wallets';

/** The insurance of the account holder, or of the member in the path. */
export const insuranceRoutes = new Hono<SignedIn>();

insuranceRoutes.on('GET', ['/insurance', '/insurance/:memberId'], (context) => {
  const insurance = insurances.get(memberOf(context.var.account, context.req.param('memberId')).id);
  return insurance ? context.json(insurance) : context.body(null, 200);
});

insuranceRoutes.on(['POST', 'PATCH'], ['/insurance', '/insurance/:memberId'], async (context) => {
  const { id } = memberOf(context.var.account, context.req.param('memberId'));
  const changes = await readBody<InsuranceChanges>(context);
  if (Object.values(changes).every((value) => value === null)) {
    insurances.set(id, undefined);
    return context.json({});
  }
  const { insuranceCardFront: front, insuranceCardBack: back, payerName, memberId } = changes;
  const { origin } = new URL(context.req.url);
  const kept = insurances.get(id);
  const insurance = {
    ...kept,
    payerName: payerName ?? kept?.payerName,
    memberId: memberId ?? kept?.memberId,
    insuranceCardFrontURL: front ? `${origin}/zelk-uploads/${front}` : kept?.insuranceCardFrontURL,
    insuranceCardBackURL: back ? `${origin}/zelk-uploads/${back}` : kept?.insuranceCardBackURL,
    status: 'active' as const,
    payer: { configuration: { participating: true } },
  };
  insurances.set(id, insurance);
  return context.json(insurance);
});
