import { fakeNetwork } from '#/platform/src/network/fake';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { BloodPressureModel, type BloodPressureProps } from './blood-pressure-model';
import { type Entry, findFaults, newEntry } from './entry';

const SAVE = 'POST /main/api/v2/members/*/measurements';
const NOON = new Date(2024, 4, 1, 12, 0, 30);
const SITTING = { id: 'sit', display: 'Sitting' };

test.each<[Partial<Entry>, object]>([
  [{ systolic: '40', diastolic: '30', pulse: '40' }, {}],
  [{ systolic: '260', diastolic: '150', pulse: ' 480 ' }, {}],
  [
    { systolic: '39', diastolic: '29', pulse: '39' },
    { systolic: 'invalid', diastolic: 'invalid', pulse: 'invalid' },
  ],
  [
    { systolic: '261', diastolic: '151', pulse: '481' },
    { systolic: 'invalid', diastolic: 'invalid', pulse: 'invalid' },
  ],
  [
    { systolic: '12o', diastolic: '80.5', pulse: '1e2' },
    { systolic: 'invalid', diastolic: 'invalid', pulse: 'invalid' },
  ],
  [
    { date: '02/30/2024', time: '13:00 pm' },
    { date: 'invalid', time: 'invalid' },
  ],
  [{ date: '5/2/2024' }, { date: 'future' }],
  [{ time: '12:01pm' }, { time: 'future' }],
  [{ time: '12:59 AM' }, {}],
  [{ systolic: '80', diastolic: '120' }, { systolic: 'crossed' }],
])('the faults of %j', (typed, faults) => {
  expect(findFaults({ ...newEntry(NOON), ...typed }, true, NOON)).toEqual(faults);
});

describe('the form', () => {
  const onDone = jest.fn();
  const sent = () => backend.requests(SAVE).map(({ body }) => body);

  beforeEach(async () => {
    onDone.mockClear();
    await logIn('ana');
  });

  function open(typed: Partial<Entry>, props: BloodPressureProps = { allFieldsOptional: true }) {
    const model = new BloodPressureModel(() => ({ memberId: 'ana-member', caseId: 'case', onDone, ...props }));
    for (const [field, value] of Object.entries(typed)) model.change(field as keyof Entry, value);
    return model;
  }

  test('saves nothing out of range, nothing incomplete and nothing offline', async () => {
    const forms = [open({ systolic: '1200' }), open({ systolic: '120', diastolic: '80' }, {})];
    for (const model of forms) await model.handleSubmit(true);
    expect(forms.map(({ faults }) => Object.keys(faults))).toEqual([['systolic'], ['bodyPosition', 'bodySite']]);
    fakeNetwork.change(false);
    const offline = open({ systolic: '120' });
    await offline.handleSubmit(true);
    expect([offline.status, offline.entry.systolic, sent(), onDone.mock.calls]).toEqual(['failed', '120', [], []]);
  });

  test('sends a reading once at a double tap, and after a failure again', async () => {
    backend.fail(SAVE, 500, { times: 1 });
    const model = open({ systolic: '120', diastolic: '80', bodySite: 'upper_left' });
    await model.handleSubmit(true);
    await Promise.all([model.handleSubmit(true), model.handleSubmit(true)]);
    await model.handleSubmit(true);
    expect(onDone.mock.calls).toEqual([[undefined]]);
    const effectiveDateTime = expect.stringMatching(/T\d\d:\d\d:00[+-]\d\d:\d\d$/);
    const reading = { effectiveDateTime, systolic: 120, diastolic: 80, pulse: null, bodySite: 'upper_left' };
    expect(sent().slice(-1)).toEqual([{ caseId: 'case', measurements: [reading] }]);
    expect(model.saved).toHaveLength(1);
  });

  test.each([
    [{ allFieldsOptional: true }, 1],
    [{}, 0],
  ])('with nothing filled in and %j it is finished %d times, and sends nothing', async (props, times) => {
    await open({ bodyPosition: 'sitting' }, props).handleSubmit(true);
    expect([onDone.mock.calls.length, sent()]).toEqual([times, []]);
  });

  test('lists what was saved when it opens again, until it is finished, and nothing that was only typed', async () => {
    const left = open({ systolic: '120' });
    await left.handleSubmit();
    left.change('systolic', '130');
    const again = open({});
    await again.takeUpSaved();
    expect([again.saved, again.entry.systolic]).toEqual([left.saved, '']);
    const askedAnew = open({}, { askedBy: 'a later message' });
    await askedAnew.takeUpSaved();
    expect(askedAnew.saved).toEqual([]);
    await again.handleSubmit(true);
    const anew = open({});
    await anew.takeUpSaved();
    expect(anew.saved).toEqual([]);
  });

  test('closing right after "Save and add new" answers with the saved reading, and adds no empty one', async () => {
    const data = { isV2: true, options: { bodyPosition: { enum: [SITTING] } } };
    const typed = { systolic: '120', bodyPosition: 'sit', date: '05/01/2024', time: '11:30 pm' };
    const model = open(typed, { allFieldsOptional: true, data });
    await model.handleSubmit();
    await model.handleSubmit(true);
    const [date, time] = new Date(2024, 4, 1, 23, 30).toISOString().split('T');
    expect(onDone.mock.calls).toEqual([
      [[{ effectiveDateTime: { date, time }, bodyPosition: SITTING, systolic: 120 }]],
    ]);
    expect(sent()).toHaveLength(1);
  });
});
