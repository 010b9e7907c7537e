import { Hono } from 'hono';
import type { Insurance, InsuranceChanges } from '#/wire/src/payments';
import { readBody } from '../core/read-body';
import { memberOf } from '../people/accounts';
import type { SignedIn } from '../people/signed-in';
import { checkCoverage } from './insurers';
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
  const insurance = applyChanges(insurances.get(id), changes, new URL(context.req.url).origin);
  const isEmpty = Object.values(insurance).every((value) => !value);
  insurances.set(id, isEmpty ? undefined : insurance);
  return context.json(insurance);
});

/** A field that is not among the changes stays; null clears it. */
function applyChanges(kept: Insurance = {}, changes: InsuranceChanges, origin: string): Insurance {
  const merge = (change: string | null | undefined, former: string | undefined) =>
    change === undefined ? former : (change ?? undefined);
  const photo = (id: string | null | undefined) => id && `${origin}/zelk-uploads/${id}`;
  const insurance: Insurance = {
    payerName: merge(changes.payerName, kept.payerName),
    memberId: merge(changes.memberId, kept.memberId),
    insuranceCardFrontURL: merge(photo(changes.insuranceCardFront), kept.insuranceCardFrontURL),
    insuranceCardBackURL: merge(photo(changes.insuranceCardBack), kept.insuranceCardBackURL),
  };
  return { ...insurance, ...checkCoverage(insurance) };
}
