import { fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeActionSheet } from '#/platform/src/action-sheet/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend, ORIGIN } from '#/testing/src/backend';
import { press, renderApp, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { memberProvider } from '#/utils/src/members/member-provider';
import { PartnerType } from '#/wire/src/editions';
import { CarePlanTab } from './care-plan-tab';

const ACCOUNT_PLANS = 'GET /care-plan/v2/care-plans';
const PATIENT_PLAN = 'GET /patient/patient/v2/care-plans';
const ACCEPTANCE = 'PATCH /accounts/legalAgreement/ana';

const pressText = (text: string) => press(screen.getByText(text));
async function pressFirst(text: string): Promise<void> {
  const [first] = screen.getAllByText(text);
  if (first) await press(first);
}
const pull = () => settle(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
const switchTo = (id: string) => settle(() => memberProvider.setActiveMemberById(id));
function turnOn(...flags: string[]): void {
  for (const flag of flags) fakeFeatureFlagClient.set(flag, true);
}

async function openTab(edition: PartnerType = PartnerType.Zelk): Promise<void> {
  configuration.set('PARTNER_TYPE', edition);
  await logIn('ana');
  await renderScreen(<CarePlanTab />);
}

afterEach(() => configuration.set('PARTNER_TYPE', PartnerType.Zelk));

/** Answers with one plan that holds these records. */
function answerWith(records: object): void {
  const collections = Object.entries(records).map(([name, list]) => [name, { total: list.length, records: list }]);
  backend.fail(ACCOUNT_PLANS, 200, { body: { total: 1, records: [Object.fromEntries(collections)] } });
}

describe('in the main edition', () => {
  test('prescriptions and tests show, and a test’s instructions open above the tab', async () => {
    await openTab();
    expect(screen.getByText('Lisinopril 10 mg 30 tablets')).toBeOnTheScreen();
    expect(screen.queryByText('Cardiologist')).toBeNull();

    await pressFirst('Read instructions');
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.CarePlanItemInfoScreen]);
    expect(screen.getByText(/gets your order/)).toBeOnTheScreen();
  });

  test('records that lack a date, a performer or an order show the rest, and names read as written', async () => {
    turnOn('enable-care-plan-provider-notes', 'enable-care-plan-referrals-card');
    answerWith({
      providersNote: [{ note: 'Drink more.' }],
      ehrMedicationPrescriptions: [{ medicationName: 'Ibuprofen', zelk5cPharmacyName: 'Smith & Sons' }],
      ehrProcedureRequests: [
        { id: '1', codeLabel: 'Iron' },
        { id: '2', codeLabel: 'Zinc', labPerformer: "Children's Lab" },
      ],
      referrals: [{ id: '3', name: 'Eye doctor' }],
    });
    await openTab();
    for (const text of ['Drink more.', 'Smith & Sons', 'Iron', /at Children's Lab/, 'Eye doctor']) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    expect(screen.queryByText(/ORDER DATE/)).toBeNull();
  });

  test('while a child is active, the plan says that it is the parent’s', async () => {
    answerWith({ ehrProcedureRequests: [{ id: '1', codeLabel: 'Iron' }] });
    await openTab();
    expect(screen.queryByText(/your own care plan/)).toBeNull();
    await switchTo('leo');
    expect(screen.getByText(/your own care plan. What was ordered for Leo Rivera/)).toBeOnTheScreen();
    expect(screen.getByText('You have no prescriptions.')).toBeOnTheScreen();
  });

  test('whoever has children reads in an empty tab where their plans are', async () => {
    const whereTheyAre = 'What was ordered for a child is in the chat of that visit.';
    backend.fail(ACCOUNT_PLANS, 200, { body: { total: 0, records: [] } });
    await openTab();
    expect(screen.getByText(whereTheyAre)).toBeOnTheScreen();
    await switchTo('leo');
    expect(screen.queryByText(whereTheyAre)).toBeNull();
    expect(screen.getByText(/What was ordered for Leo Rivera is in the chat/)).toBeOnTheScreen();
  });

  test('a prescription without a pharmacy offers to choose one', async () => {
    answerWith({
      ehrMedicationPrescriptions: [
        { medicationName: 'Ibuprofen', zelk5cPharmacyName: 'Smith & Sons' },
        { medicationName: 'Cetirizine' },
      ],
    });
    await openTab();
    expect(screen.getByText('No pharmacy chosen yet')).toBeOnTheScreen();
    await pressText('Choose a pharmacy');
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.PharmacySearch]);
  });

  test('a test that was done is due no more, and its results can be opened, also where tests aren’t grouped', async () => {
    await openTab();
    expect(screen.getByText('Kidney function')).toBeOnTheScreen();
    // Of the two tests that are still to be done.
    expect(screen.getAllByText(/^DUE DATE/)).toHaveLength(2);
    await pressFirst('See Results');
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.WebviewCard]);
  });

  test('older tests have a screen of their own', async () => {
    const daysAgo = (days: number) => new Date(Date.now() - days * 24 * 60 * 60 * 1000).toISOString();
    answerWith({
      ehrProcedureRequests: [
        { id: '1', codeLabel: 'Iron', createdDate: daysAgo(120) },
        { id: '2', codeLabel: 'Zinc', createdDate: daysAgo(200) },
      ],
    });
    await openTab();
    expect(screen.queryByText('Iron')).toBeNull();
    await pressText('See all lab tests');
    expect(screen.getByText('Iron')).toBeOnTheScreen();
    expect(screen.getByText('Zinc')).toBeOnTheScreen();
  });

  test('a plan that did not load can be asked for again, and one without orders leads to the symptom search', async () => {
    backend.fail(ACCOUNT_PLANS, 'offline', { times: 1 });
    backend.fail(ACCOUNT_PLANS, 200, { body: { total: 0, records: [] } });
    await openTab();
    expect(screen.getByText('Get help')).toBeOnTheScreen();
    await pressText('Try again');
    await pressText('Get started');
    expect(openScreens()).toContain(Routes.SearchDialogs);
  });

  test('pulling loads the plan again, and each request to open the tab does, too', async () => {
    await logIn('ana');
    await renderApp();
    const open = () => settle(() => NavService.navigate(Routes.CarePlanTab, { shouldRefreshData: true }));
    await open();
    await open();
    expect(backend.requests(ACCOUNT_PLANS)).toHaveLength(2);
  });
});

describe('in a partner’s edition', () => {
  test('everything that was ordered shows once its flag is on, a lab’s way from order to result', async () => {
    turnOn(
      'enable-care-plan-grouped-labs',
      'enable-care-plan-provider-notes',
      'enable-care-plan-referrals-card',
      'enable-care-plan-lifestyle-recommendations',
    );
    await openTab(PartnerType.PRAVEL);
    await pressText('I understand');
    for (const text of [
      /every morning and write it down/,
      'Lisinopril 10 mg 30 tablets',
      'Lipid panel',
      'Cardiologist',
    ]) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    await pressText('+1\u00A0617\u00A0555\u00A00170');
    expect(fakeLinks.opened).toEqual(['tel:+16175550170']);

    await pressText('Schedule');
    expect(fakeLinks.opened.at(-1)).toBe(`${ORIGIN}/pages/labs/quest`);
    await pressFirst('Instructions & details');
    await pressText('Lab instructions');
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.CarePlanItemInfoScreen]);
    await settle(() => NavService.back());
    await pressText('See Results');
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.WebviewCard]);
  });

  test('a child’s plan stands alone, also when a reply for the former member is slow', async () => {
    await openTab(PartnerType.PRAVEL);
    await pressText('I understand');
    const release = backend.hold(PATIENT_PLAN, { times: 1 });
    await pull();
    await switchTo('leo');
    expect(screen.queryByText('Lisinopril 10 mg 30 tablets')).toBeNull();
    await release();
    expect(screen.queryByText('Lisinopril 10 mg 30 tablets')).toBeNull();
    expect(screen.getByText('Leo Rivera has no prescriptions.')).toBeOnTheScreen();
  });

  test('whoever has seen a clinician about their weight is told where to read more', async () => {
    turnOn('show-weight-management-info');
    const messages = [{ type: 'doctor_diagnosis', data: { value: [{ id: 'swimmers_ear' }] } }];
    const about = { owner: 'ana', subject: 'weight_management', messages };
    const weight = { ...about, visitType: 'virtual_doctor', status: 'in_progress' };
    const { id } = await backend.control<{ id: string }>('POST /chats', weight);
    await openTab(PartnerType.PRAVEL);
    await pressText('I understand');
    expect(screen.queryByText(/losing weight/)).toBeNull();

    await backend.control(`POST /clinician/${id}/end`);
    await pull();
    expect(screen.getByText(/losing weight/)).toBeOnTheScreen();
    backend.fail('GET /main/api/v2/chats/check/completed_visits');
    await pull();
    expect(screen.queryByText(/losing weight/)).toBeNull();
    expect(screen.getByText('Prescriptions')).toBeOnTheScreen();
  });

  test('a teenager’s orders stay hidden, also once they are of age', async () => {
    turnOn('hide-care-plan-for-teen-peds');
    await openTab(PartnerType.PRAVEL);
    await pressText('I understand');
    expect(screen.getByText('Prescriptions')).toBeOnTheScreen();
    await switchTo('maya');
    expect(screen.queryByText('Prescriptions')).toBeNull();
    const { activeMember: maya } = memberProvider;
    await settle(() => {
      memberProvider.activeMember = maya && { ...maya, age: 18, age_group: 'adult' };
    });
    expect(screen.queryByText('Prescriptions')).toBeNull();
  });
});

describe('the disclaimer', () => {
  const isShown = () => openScreens()?.includes(Routes.PopupModal);

  beforeEach(() => openTab(PartnerType.PRAVEL));

  test('is accepted once, and then asked for no more', async () => {
    const accept = screen.getByText('I understand');
    await settle(() => {
      fireEvent.press(accept);
      fireEvent.press(accept);
    });
    expect(backend.requests(ACCEPTANCE)).toHaveLength(1);
    expect(isShown()).toBe(false);
    await pull();
    expect(isShown()).toBe(false);
  });

  test.each([
    ['was closed', () => press(screen.getByLabelText('Close'))],
    [
      'could not be recorded',
      () => {
        backend.fail(ACCEPTANCE);
        return pressText('I understand');
      },
    ],
  ])('comes back with the next load when it %s', async (_, leave) => {
    await leave();
    expect(openScreens()).toEqual([TEST_ROUTE]);
    await pull();
    await pull();
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.PopupModal]);
  });
});

describe('a lab that takes no appointments is looked for', () => {
  const QUERY = "Smith %26 Sons' Lab lab locations";

  async function locate(): Promise<void> {
    turnOn('enable-care-plan-grouped-labs');
    answerWith({ ehrProcedureRequests: [{ id: '1', labPerformer: "Smith & Sons' Lab", order: { id: 'A' } }] });
    await openTab();
    await pressText('Locate Lab');
  }

  test.each([
    ['no map app', 'ios', 'none', `${ORIGIN}/pages/labs/map?near=Smith %26 Sons' Lab`],
    ['one map app', 'ios', 'waze', `waze://?q=${QUERY}`],
    ['several on Android', 'android', '', `geo:0,0?q=${QUERY}`],
  ] as const)('with %s', async (_, os, scheme, address) => {
    fakeDevice.become({ os });
    fakeLinks.canOpen = (url) => url.startsWith(scheme) || url.startsWith('http');
    await locate();
    expect(fakeLinks.opened).toEqual([address]);
  });

  test('with the map app that the member chooses', async () => {
    await locate();
    expect(fakeActionSheet.options).toEqual(['Cancel', 'Maps', 'Google Maps', 'Waze']);
    await settle(() => fakeActionSheet.press('Maps'));
    expect(fakeLinks.opened).toEqual([`maps:0,0?q=${QUERY}`]);
  });
});
