import { Hono } from 'hono';
import { memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { carePlanOf } from '../../visits/care-plans';
import { clinicians, toPractitioner } from '../../visits/clinicians';

export const carePlanRoutes = new Hono<SignedIn>();

carePlanRoutes.on('GET', ['/patient/v2/care-plans', '/patient/v1/care-plans'], (context) => {
  const { account } = context.var;
  const member = memberOf(account, context.req.query('patientId'));
  return context.json(carePlanOf(member.is_main_member ? account.user._id : member.id));
});

carePlanRoutes.get('/patient/v2/care-teams', (context) =>
  context.json({
    resourceType: 'CareTeam',
    contained: clinicians.map(toPractitioner),
    participant: clinicians.map(({ id }) => ({ member: { reference: `#${id}` } })),
  }),
);
