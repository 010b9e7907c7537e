import type { PatientCarePlan } from '#/wire/src/care-plan';
import { clock } from '../core/clock';
import { seeded } from '../core/seeded';

/** By patient. Ana's follow-up can be booked, Leo's is weeks away, and Maya's has lapsed. */
const carePlans = seeded<Record<string, PatientCarePlan>>(() => ({
  ana: { ...bloodPressureCare(), cases: followUp('case-visit-next-week', 'High blood pressure', '204', 7) },
  leo: { cases: followUp('case-leo-asthma', 'Asthma', '206', 40) },
  maya: { cases: followUp('case-maya-allergy', 'Seasonal allergy', '203', -45) },
}));

export function carePlanOf(patientId: string): PatientCarePlan {
  return carePlans.current[patientId] ?? { cases: { total: 0, records: [] } };
}

function followUp(
  caseId: string,
  chiefComplaint: string,
  intentId: string,
  dueInDays: number,
): PatientCarePlan['cases'] {
  const medicalProblemFollowupDate = day(dueInDays).slice(0, 10);
  return {
    total: 1,
    records: [{ caseId, chiefComplaint, medicalProblemFollowupDate, followUpReasonV2: [{ intentId }] }],
  };
}

function bloodPressureCare(): PatientCarePlan {
  const doctor = { name: 'Nina Patel', certAbbreviations: 'MD' };
  return {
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
  };
}

function day(fromToday: number): string {
  return new Date(clock.now() + fromToday * 24 * 60 * 60 * 1000).toISOString();
}
