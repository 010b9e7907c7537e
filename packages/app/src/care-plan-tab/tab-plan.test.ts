import { reportedErrors } from '#/testing/src/app';
import { configuration } from '#/utils/src/configuration/configuration';
import type {
  CarePlanRecord,
  LabOrderRecord,
  PatientCarePlan,
  RecordCollection,
  ReferralRecord,
} from '#/wire/src/care-plan';
import { PartnerType } from '#/wire/src/editions';
import { getImagingDueDate, getLabDueDate, orderDateLine } from './due-dates';
import { recentLabs } from './labs/lab-groups';
import { getPerformerType } from './performer-type';
import {
  deliveryTypeOf,
  getPickupLocationString,
  getPrescriptionTitle,
  getReferralAddressString,
  getReferralTitle,
} from './record-texts';
import { readAccountPlans, readPatientPlan } from './tab-plan';

/** Records as a service may send them, with less in them than their types say. */
function collect<Item>(...records: unknown[]): RecordCollection<Item> {
  return JSON.parse(JSON.stringify({ total: records.length, records }));
}
const accountPlans = (...plans: unknown[]) => collect<CarePlanRecord>(...plans);
const idsOf = (labs: LabOrderRecord[][]) => labs.map((group) => group.map(({ id }) => id));
const lab = (id: string, createdDate?: string, rest = {}) => ({ id, createdDate, ...rest });

afterEach(() => configuration.set('PARTNER_TYPE', PartnerType.Zelk));

describe('the plans of the account', () => {
  const labs = collect(
    lab('old', '2026-01-02T10:00:00Z', { order: { id: 'A' } }),
    lab('undated'),
    lab('new', '2026-03-01T10:00:00Z', { order: { id: 'A' } }),
    lab('middle', '2026-02-01T10:00:00Z', { order: { id: 'B' } }),
  );

  test.each([
    [false, [['new'], ['middle'], ['old'], ['undated']]],
    [true, [['new', 'old'], ['middle']]],
  ])('list tests newest first, grouped by order: %s', (areGrouped, expected) => {
    expect(idsOf(readAccountPlans(accountPlans({ ehrProcedureRequests: labs }), areGrouped).labs)).toEqual(expected);
  });

  test('a test gets the newest result of its order', () => {
    const healthGorillaResults = collect(
      { fileUrl: 'undated', order: { id: 'A' } },
      { fileUrl: 'second', createdDate: '2026-03-03', order: { id: 'A' } },
      { fileUrl: 'first', createdDate: '2026-03-02', order: { id: 'A' } },
      { fileUrl: 'of no order', createdDate: '2026-03-09' },
    );
    const plan = readAccountPlans(accountPlans({ ehrProcedureRequests: labs, healthGorillaResults }), false);
    expect(plan.labs.map(([{ resultRef }]) => resultRef?.fileUrl)).toEqual(['second', undefined, 'second', undefined]);
  });

  test('one bad record costs that record, and a collection that counts nothing has none', async () => {
    const tasks = collect({ id: 'good', subject: 'Walk' }, null, { id: 'bad', subject: { text: 'Run' } });
    const hidden = { total: 0, records: [{ id: 'hidden' }] };
    const plan = readAccountPlans(accountPlans(null, { tasks }, { tasks: hidden }), false);
    expect(plan.tasks.map(({ id }) => id)).toEqual(['good']);
    expect(plan.isEmpty).toBe(false);
    expect(reportedErrors()).toHaveLength(2);
  });

  test('the note that was changed last is shown', () => {
    const note = (text: string, lastModifiedDate?: string) => ({ note: text, lastModifiedDate });
    const notes = [note('undated'), note('newest', '2026-02-02'), note('older', '2026-01-01')];
    const plans = accountPlans(...notes.map((one) => ({ providersNote: collect(one) })));
    expect(readAccountPlans(plans, false).clinicianNote?.note).toBe('newest');
  });
});

test('tests that one laboratory was asked for at one time stand together in a patient’s plan', () => {
  const of = (labPerformer: string, authoredOn: string) => ({ labPerformer, authoredOn });
  const procedureRequests = collect<LabOrderRecord>(
    lab('1', '2026-01-01', of('Quest', 'may')),
    lab('2', '2026-01-02', of('Quest', 'june')),
    lab('3', '2026-01-03', of('Quest', 'may')),
  );
  expect(idsOf(readPatientPlan({ procedureRequests }, [], true).labs)).toEqual([['3', '1'], ['2']]);
});

test.each<[string, PatientCarePlan, boolean]>([
  ['nothing', {}, true],
  ['collections without records', { tasks: collect() }, false],
  ['a case without a follow-up', { cases: collect({ caseId: '1' }) }, true],
  ['a follow-up', { cases: collect({ caseId: '1', medicalProblemFollowupDate: '2026-05-05' }) }, false],
  [
    'a follow-up in the other spelling',
    { cases: collect({ caseId: '1', medicalProblemFollowupDate: '', medicalProblemFollowUpDate: '2026-05-05' }) },
    false,
  ],
  [
    'a follow-up in that one alone',
    { cases: collect({ caseId: '1', medicalProblemFollowUpDate: '2026-05-05' }) },
    false,
  ],
])('a patient’s plan with %s', (_, plan, isEmpty) => {
  expect(readPatientPlan(plan, [], false).isEmpty).toBe(isEmpty);
});

test('tests of the last 90 days are recent, and so are undated ones', () => {
  const { labs } = readAccountPlans(
    accountPlans({
      ehrProcedureRequests: collect(lab('recent', '2026-03-10'), lab('old', '2026-01-01'), lab('undated')),
    }),
    false,
  );
  expect(idsOf(recentLabs(labs, new Date(2026, 5, 1)))).toEqual([['recent'], ['undated']]);
});

test('due dates count from the order, or from now', () => {
  const now = new Date(2026, 0, 1);
  const [ordered, planned, undated] = collect<LabOrderRecord>(
    lab('1', '2026-05-01'),
    lab('2', '2026-05-01', { order: { id: 'A', futureSubmitDate: '2026-06-03' } }),
    lab('3'),
  ).records.map((one) => getLabDueDate(one, now));
  expect([ordered, planned, undated]).toEqual([new Date(2026, 4, 6), new Date(2026, 5, 3), new Date(2026, 0, 6)]);
  expect(getImagingDueDate({ id: '1', createdDate: '2026-02-28' })).toEqual(new Date(2026, 2, 7));
});

test.each([
  ['2026-03-05', 'ORDER DATE MARCH 05, 2026'],
  [undefined, undefined],
  ['soon', undefined],
])('an order of %s is dated %s', (date, line) => {
  expect(orderDateLine('Order date', date)).toBe(line);
});

test.each<[PartnerType, string | null | undefined, string]>([
  [PartnerType.Zelk, 'RadNet Orvane Imaging', 'RadNet'],
  [PartnerType.Zelk, 'Wendril West', 'Other'],
  [PartnerType.Zelk, null, 'Other'],
  [PartnerType.WENDRIL, 'WENDRIL West', 'Wendril'],
  [PartnerType.WENDRIL, null, 'Wendril'],
  [PartnerType.WENDRIL, undefined, 'Other'],
  [PartnerType.WENDRIL, 'Smith & Sons', 'Other'],
])('in the edition %s, %s is of the kind %s', (edition, performer, kind) => {
  configuration.set('PARTNER_TYPE', edition);
  expect(getPerformerType(performer)).toBe(kind);
});

describe('a prescription', () => {
  const prescription = { medicationName: 'AMOXICILLIN 500MG', createdDate: '', dosageInstruction: '' };

  test.each([
    [30, 'Amoxicillin 500mg 30'],
    [0, 'Amoxicillin 500mg'],
    [undefined, 'Amoxicillin 500mg'],
  ])('for %s is called "%s"', (quantity, title) => {
    expect(getPrescriptionTitle({ ...prescription, quantity })).toBe(title);
  });

  test.each([
    ['My Truepill Pharmacy', 'delivery'],
    ['Smith & Sons', 'pick_up'],
    [undefined, 'pick_up'],
  ])('from %s is for %s', (zelk5cPharmacyName, deliveryType) => {
    expect(deliveryTypeOf({ ...prescription, zelk5cPharmacyName })).toBe(deliveryType);
  });

  test.each([
    [{ street: '1 Elm St', city: 'Boston', state: 'MA', postalCode: '02115' }, 'N\n1 Elm St\nBoston, MA 02115'],
    [{ street: '', city: 'Boston', state: '', postalCode: '02115' }, 'N\nBoston, 02115'],
    [{ street: '', city: '', state: 'MA', postalCode: '02115' }, 'N, MA 02115'],
    [undefined, 'N'],
  ])('is picked up at %j', (pharmacyAddress, place) => {
    expect(getPickupLocationString({ ...prescription, zelk5cPharmacyName: 'N', pharmacyAddress })).toBe(place);
  });
});

test.each([
  [{ street: 'S', city: 'C', stateCode: 'T', postalCode: 'P' }, 'S\nC, T P'],
  [{ street: 'S', city: '', stateCode: 'T', postalCode: 'P' }, 'S, T P'],
  [{ street: '', city: '', stateCode: 'T', postalCode: 'P' }, 'T P'],
  [{ street: '', city: '', stateCode: 'T', postalCode: '' }, undefined],
  [{ street: 'S', city: 'C', stateCode: null, postalCode: 'P' }, 'S\nC, P'],
])('a specialist’s address %j', (specialtyProviderAddress, text) => {
  const [referral] = collect<ReferralRecord>({ id: '1', specialtyProviderAddress }).records;
  expect(referral && getReferralAddressString(referral)).toBe(text);
});

test('a referral is called by the first of its codes that has words', () => {
  const referral = { id: '1', createdDate: '', name: 'Referral' };
  const coding = [{ display: '' }, { display: 'Cardiologist' }];
  expect(getReferralTitle({ ...referral, code: { coding } })).toBe('Cardiologist');
  expect(getReferralTitle(referral)).toBe('Referral');
});
