import { Hono } from 'hono';
import type { PatientCarePlan } from '#/wire/src/care-plan';
import type { SignedIn } from '../../people/signed-in';
import { clinicians, toPractitioner } from '../../visits/clinicians';

export const carePlanRoutes = new Hono<SignedIn>();

carePlanRoutes.on('GET', ['/patient/v2/care-plans', '/patient/v1/care-plans'], (context) => {
  const day = (offset: number) => new Date(Date.now() + offset * 24 * 60 * 60 * 1000).toISOString();
  const doctor = { name: 'Nina Patel', certAbbreviations: 'MD' };
  const plan: PatientCarePlan = {
    providersNote: {
      total: 1,
      records: [
        {
          note: 'Measure your blood pressure every morning and write it down.',
          createdDate: day(-20),
          lastModifiedDate: day(-20),
          lastModifiedBy: doctor,
        },
      ],
    },
    medicationPrescriptions: {
      total: 1,
      records: [
        {
          medicationName: 'Lisinopril 10 mg tablet',
          quantity: 30,
          createdDate: day(-20),
          zelk5cPharmacyName: 'Harbor Pharmacy',
          pharmacyAddress: { street: '12 Harbor St', city: 'Boston', state: 'MA', postalCode: '02110' },
          dosageInstruction: 'Take one tablet every morning.',
        },
      ],
    },
    procedureRequests: {
      total: 1,
      records: [{ id: 'lab-1', codeLabel: 'Lipid panel', createdDate: day(-5), requesterRef: doctor }],
    },
    tasks: {
      total: 1,
      records: [
        { id: 'task-1', subject: 'Walk half an hour a day', description: 'Five days a week.', createdDate: day(-20) },
      ],
    },
    referrals: { total: 0, records: [] },
    imagings: { total: 0, records: [] },
    cases: {
      total: 1,
      records: [
        {
          caseId: 'case-visit-next-week',
          chiefComplaint: 'High blood pressure',
          medicalProblemFollowupDate: day(7).slice(0, 10),
          followUpReasonV2: [{ intentId: '204' }],
        },
      ],
    },
  };
  return context.json(plan);
});

carePlanRoutes.get('/patient/v2/care-teams', (context) =>
  context.json({
    resourceType: 'CareTeam',
    contained: clinicians.map(toPractitioner),
    participant: clinicians.map(({ id }) => ({ member: { reference: `#${id}` } })),
  }),
);
