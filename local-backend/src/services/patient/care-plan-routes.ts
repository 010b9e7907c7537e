/*
 * Answers with the care plan of one patient on the signed-in account, and with a care team made of
 * all clinicians.
 */
import { Hono } from 'hono';
import { carePlansFor } from '../../care-plan/care-plans';
import { toPatientCarePlan } from '../../care-plan/patient-records';
import type { SignedIn } from '../../people/signed-in';
import { clinicians, toPractitioner } from '../../visits/clinicians';

export const carePlanRoutes = new Hono<SignedIn>();

carePlanRoutes.on('GET', ['/patient/v2/care-plans', '/patient/v1/care-plans'], (context) =>
  context.json(toPatientCarePlan(carePlansFor(context.var.account, context.req.query('patientId')))),
);

// A participant refers to a contained resource by "#" and its id, so toPractitioner has to keep
// the clinician's id.
carePlanRoutes.get('/patient/v2/care-teams', (context) =>
  context.json({
    resourceType: 'CareTeam',
    contained: clinicians.map(toPractitioner),
    participant: clinicians.map(({ id }) => ({ member: { reference: `#${id}` } })),
  }),
);
