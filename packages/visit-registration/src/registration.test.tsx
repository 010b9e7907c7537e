import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeCamera } from '#/platform/src/camera/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { fileGovernmentId, fileSelfie } from '#/utils/src/flow-manager/identifiers';
import { memberProvider } from '#/utils/src/members/member-provider';
import { flowManager } from '#/vadaderovuz/src/flow-manager';
import { specimenBarcode } from '../../../local-backend/src/services/assets/specimen-licence';

const CHAT = 'chat-of-ben';
const STEPS = 'PATCH /flow-manager/flow/intake/*';
const PROFILE = 'PATCH /patient/patient/v1';

const onDone = jest.fn();
const onCancel = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  logged.current = 0;
});

async function openRegistration(person: string): Promise<void> {
  await logIn(person);
  await renderRoute(Routes.PreVisitPrep, { chatId: CHAT, onDone, onCancel });
}

/** The registration was left at an earlier time, with this step as the next. */
async function goesOnAt(
  step: string,
  { person = 'ben', child = '', memberId = '', profile = {}, isAfterWizard = false } = {},
): Promise<void> {
  await logIn(person);
  if (isAfterWizard) await Promise.all([fileGovernmentId('card', '2040-01-01'), fileSelfie('face')]);
  await patientService.updateUserPatientProfile(profile);
  if (child) memberProvider.setActiveMemberById(child);
  const { id, order } = await flowManager.startFlow(CHAT);
  const done = order.slice(0, order.indexOf(step)).map((name): [string, true] => [name, true]);
  await flowManager.updateFlowById(id, Object.fromEntries(done));
  logged.current = backend.requests().length;
  await renderRoute(Routes.PreVisitPrep, { chatId: CHAT, memberId, onDone, onCancel });
}

/** What the app has asked for since the registration was opened. */
const logged = { current: 0 };
const sent = (operation: string) => {
  const before = new Set(backend.requests().slice(0, logged.current));
  return backend.requests(operation).filter((request) => !before.has(request));
};
const completed = () => sent(STEPS).flatMap(({ body }) => Object.keys(Object(body).steps));
const events = () => backend.requests('POST /main/api/v2/chats/*/track_event').map(({ body }) => Object(body).payload);
const isOpen = () => NavService.getState()?.routes.some(({ name }) => name === Routes.PreVisitPrep);
const closeSheet = () => settle(() => handleHardwareBack());

test('a new registration says what it needs, and goes on with the first step that is not done', async () => {
  await openRegistration('ben');
  await screen.findByText('Lastly, review your account');
  expect(events()).toMatchObject([{ event_name: 'Pre Visit Prep Started', member_type: 'primary_member' }]);
  await press(screen.getByText('Continue'));
  await screen.findByText('Scan both sides of your photo ID');
  expect([completed(), events().at(-1).event_name]).toEqual([['verify-email'], 'Pre Visit Prep Step Bypassed']);
});

test('a registration that is opened again goes on, and never shows the instructions of a new one', async () => {
  await openRegistration('ben');
  await screen.findByText('Lastly, review your account');
  await press(screen.getByLabelText('Close'));
  const release = backend.hold('GET /flow-manager/flow/intake/parent/*');
  await settle(() => NavService.navigate(Routes.PreVisitPrep, { chatId: CHAT, onDone, onCancel }));
  expect([isOpen(), screen.queryByText('Lastly, review your account')]).toEqual([true, null]);
  await release();
  await screen.findByText('Scan both sides of your photo ID');
});

test('who closes the registration while it loads leaves it for good', async () => {
  const release = backend.hold('GET /flow-manager/flow/intake/parent/*');
  await openRegistration('ben');
  await press(screen.getByLabelText('Close'));
  await release();
  expect([onCancel.mock.calls.length, isOpen(), completed()]).toEqual([1, false, []]);
});

test('who closes the registration while a step is saved hears of no failure afterwards', async () => {
  await goesOnAt('additional-details');
  await screen.findByText('Tell us more about yourself');
  const release = backend.hold('PATCH /accounts/patient/*');
  await press(screen.getByText('Continue'));
  await press(screen.getByLabelText('Close'));
  await release();
  expect([onCancel.mock.calls.length, isOpen(), screen.queryByText('Server Error')]).toEqual([1, false, null]);
});

test.each([
  ['did not load', 'offline'],
  ['came as an empty record', 200],
] as const)('a registration that %s can be asked for again', async (_, failure) => {
  const work = backend.fail('GET /flow-manager/flow/intake/parent/*', failure);
  await openRegistration('ben');
  const again = await screen.findByText('Try again');
  work();
  await press(again);
  await screen.findByText('Lastly, review your account');
});

test('a registration that can not go on says so, and calls no address unconfirmed that it could not read', async () => {
  await openRegistration('ben');
  const goOn = await screen.findByText('Continue');
  backend.fail('GET /accounts/user/*/profile', 'offline');
  await press(goOn);
  expect([onCancel.mock.calls.length, isOpen()]).toEqual([1, false]);
  expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['Something went wrong...']);
  fakeAlerts.press('OK');
});

test('an emergency contact that was not saved completes no step, and is saved for the child alone', async () => {
  const profile = { emergencyName: 'Luis', emergencyRelationship: 'Friend', emergencyPhone: '+16175550199' };
  await goesOnAt('emergency-contact', { person: 'ana', child: 'leo', profile });
  await screen.findByDisplayValue('Luis');
  fireEvent.changeText(screen.getByLabelText('Full name'), 'Rosa Lind');
  const save = 'PATCH /patient/members/v1/leo';
  backend.fail(save, 500, { times: 1 });
  await press(screen.getByText('Continue'));
  screen.getByText(/An unexpected error has occured/);
  expect(completed()).toEqual([]);
  await closeSheet();

  await settle(() => [1, 2].map(() => fireEvent.press(screen.getByText('Continue'))));
  expect(completed()).toEqual(['emergency-contact']);
  expect(backend.requests(save).at(-1)?.body).toEqual({ ...profile, emergencyName: 'Rosa Lind' });
  expect(sent(PROFILE)).toEqual([]);
});

test('a rural address that the search doesn’t know reads as no mistake', async () => {
  await goesOnAt('government-id', { isAfterWizard: true });
  fireEvent.changeText(await screen.findByLabelText(/^Street address/), 'RR 2 Box 18');
  await waitFor(() => expect(backend.requests('POST /maps')).toHaveLength(1));
  await settle();
  expect(screen.queryByText(/No results found/)).toBeNull();
});

test('in the chat of a child the registration is the child’s, whoever is active', async () => {
  await goesOnAt('additional-details', { person: 'ana', memberId: 'leo' });
  await screen.findByText('Tell us more about Leo Rivera');
  await press(screen.getByText('Continue'));
  expect(backend.requests('PATCH /accounts/patient/*').map(({ path }) => path.split('/').at(-1))).toEqual(['leo']);
  expect([onDone.mock.calls.length, memberProvider.activeMember?.name]).toEqual([1, 'Ana Rivera']);
});

test('the registration ends once the care team is asked to look at it, and its caller hears once', async () => {
  await goesOnAt('additional-details');
  await screen.findByText('Tell us more about yourself');
  backend.fail(PROFILE, 503, { times: 1 });
  await press(screen.getByText('Continue'));
  expect([onDone.mock.calls.length, isOpen()]).toEqual([0, true]);
  screen.getByText(/Error updating patient profile/);
  await closeSheet();
  await press(screen.getByText('Continue'));
  expect([onDone.mock.calls.length, onCancel.mock.calls.length, isOpen()]).toEqual([1, 0, false]);
});

test('an ID and a selfie that an account wizard has just taken are not asked for again', async () => {
  await goesOnAt('government-id', { isAfterWizard: true });
  await screen.findByDisplayValue('Okafor');
  expect(completed()).toEqual(['government-id', 'selfie']);
});

test('without a patient record the registration goes on, and asks for the name', async () => {
  backend.fail('GET /main/api/v2/zelk4c/patients/authorized', 404);
  await goesOnAt('government-id', { isAfterWizard: true });
  expect((await screen.findByLabelText('Last name')).props.value).toBe('');
});

async function scansSpecimen(): Promise<void> {
  await press(await screen.findByText('Scan front'));
  await screen.findByTestId('camera');
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('front'));
  await press(screen.getByTestId('take_picture_button'));
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('back'));
  await settle(() => fakeCamera.shown?.onBarcode?.(specimenBarcode()));
}

describe('a scanned ID', () => {
  test('counts once its photo is stored, and two taps send it once', async () => {
    await goesOnAt('government-id', { profile: { personBirthdate: '1990-04-23' } });
    await scansSpecimen();
    backend.fail('PUT /zelk-uploads/*', 503, { times: 1 });
    await press(screen.getByText('Continue'));
    await screen.findByText('Please check your connection and try again.');
    expect([completed(), backend.requests('POST /patient/patient/v1/identifiers')]).toEqual([[], []]);

    await settle(() => [1, 2].map(() => fireEvent.press(screen.getByText('Continue'))));
    await screen.findByDisplayValue('ALEX');
    const [identifiers, ...others] = backend.requests('POST /patient/patient/v1/identifiers');
    const { zelk5CphotoIdGoogleDataAcId: photoId } = Object(sent(PROFILE).at(-1)?.body);
    expect(identifiers?.body).toEqual([{ system: 'Government ID', value: photoId, period: { end: '2040-04-23' } }]);
    expect([others, completed()]).toEqual([[], ['government-id']]);
  });

  test('with another age sends the member back to the interview', async () => {
    await goesOnAt('government-id', { profile: { personBirthdate: '1979-11-23' } });
    await scansSpecimen();
    await press(screen.getByText('Continue'));
    await screen.findByText('Restart visit intake');
    expect([completed(), Object(sent(PROFILE).at(-1)?.body).personBirthdate]).toEqual([[], '1990-04-23']);
  });

  test.each([
    ['a test build', 'staging', 1, 0],
    ['a production build', 'production', 0, 1],
  ])('on an emulator is a made-up one only in %s', async (_, environment, accepted, scanners) => {
    fakeDevice.become({ isEmulator: true });
    configuration.set('ENVIRONMENT', environment);
    await goesOnAt('government-id', { profile: { personBirthdate: '1990-04-23' } });
    await press(await screen.findByText('Scan front'));
    const opened = screen.queryAllByTestId('camera').length;
    if (!opened) await press(screen.getByText('Continue'));
    expect([sent('POST /patient/patient/v1/identifiers').length, opened]).toEqual([accepted, scanners]);
  });
});
