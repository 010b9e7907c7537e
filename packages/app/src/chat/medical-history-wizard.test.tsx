import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { launchWizard } from '#/chat/src/utils/question/launch-wizard';
import { api } from '#/drelmpy-http-api-client/src/api';
import { addEntry } from '#/medical-history-wizard/src/section-requests';
import { SECTIONS } from '#/medical-history-wizard/src/sections';
import { Store } from '#/medical-history-wizard/src/store';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, pressInPlace, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { registerChatPlugins } from './register-chat-plugins';

const MEMBER = '/main/api/v2/members/*';
const outcome = jest.fn();

const tap = async (testId: string) => press(await screen.findByTestId(testId));
const type = async (testId: string, text: string) => {
  const field = await screen.findByTestId(testId);
  await settle(() => fireEvent.changeText(field, text));
};

async function launch(): Promise<void> {
  await renderScreen(null);
  await settle(() => void launchWizard('medicalHistoryWizard', { memberId: 'leo' }).then(outcome, outcome));
}

async function openMedications(): Promise<void> {
  await launch();
  await press(await screen.findByText('Continue'));
}

async function typeMedication(): Promise<void> {
  await type('search.input', 'cal');
  await tap('search.non.exist.item');
  await type('edit.medication.name.input', 'Calcio añadido');
  await type('edit.medication.form.input', 'Chewable');
  await type('edit.medication.dosage.input', '1,000 mg');
}

function expectCancelled(): void {
  expect(outcome.mock.calls).toEqual([[new Error('canceled wizard')]]);
  expect(NavService.getCurrentRouteName()).toBe(TEST_ROUTE);
}

beforeEach(async () => {
  outcome.mockClear();
  registerChatPlugins();
  await logIn('ana');
});

test('a failed save keeps the input, a double tap saves once, and a second save alters nothing', async () => {
  await openMedications();
  await tap('main.yes');
  await typeMedication();
  backend.fail(`POST ${MEMBER}/medication`, 'offline', { times: 1 });
  await tap('edit.continue');
  fakeAlerts.press('Try again');

  const release = backend.hold(`POST ${MEMBER}/medication`);
  await tap('edit.continue');
  await tap('edit.continue');
  await release();
  await tap('main.medication.edit.0');
  await tap('edit.continue');
  expect(await screen.findByText('Chewable 1,000 mg')).toBeOnTheScreen();
  expect(screen.getAllByText('Calcio añadido')).toHaveLength(1);
});

test('phones correct what is said about a medication, but not its name', async () => {
  await openMedications();
  await tap('main.yes');
  await typeMedication();
  const fields = screen.getAllByTestId(/^edit\.(medication\.\w+\.input|frequency|comment)$/);
  const corrected = fields.filter(({ props }) => props.autoCorrect).map(({ props }) => props.testID);
  expect([fields.length, corrected]).toEqual([5, ['edit.frequency', 'edit.comment']]);
});

test('the newest search alone is shown, a failed one keeps the list, and an empty field brings the common ones back', async () => {
  await openMedications();
  await tap('main.yes');
  const release = backend.hold(`GET ${MEMBER}/search_medication`, { times: 1 });
  await type('search.input', 'met');
  await type('search.input', 'ibu');
  await release();
  backend.fail(`GET ${MEMBER}/search_medication`, 500, { times: 1 });
  await type('search.input', 'ibup');
  expect(screen.getAllByTestId(/^search\.item/)).toHaveLength(1);
  await press(screen.getByText('Try again'));
  expect(screen.queryByText('Try again')).toBeNull();
  expect(screen.getByText('Ibuprofen')).toBeOnTheScreen();
  await tap('search.clear.input');
  expect(screen.getByText('Lipitor')).toBeOnTheScreen();
});

test('what the history holds already is opened and not added again', async () => {
  await openMedications();
  for (const add of ['main.yes', 'main.add']) {
    await tap(add);
    await press(await screen.findByText('Lipitor'));
    await tap('edit.dosage.buttons.1');
    await tap('edit.continue');
  }
  expect(await screen.findAllByText('Atorvastatin')).toHaveLength(1);

  await tap('main.continue');
  await tap('main.no');
  await tap('main.add');
  await type('search.input', 'penicillin');
  await tap('search.non.exist.item');
  await screen.findByTestId('edit.reaction');
  expect(backend.requests(`POST ${MEMBER}/me/observations`)).toEqual([]);
});

test('a condition is added once, also when its edit step failed to load and it is chosen again', async () => {
  await openMedications();
  await tap('main.no');
  await tap('main.yes');
  backend.fail(`GET ${MEMBER}/medical_history_data`, 500, { times: 1 });
  await press(await screen.findByText('Asthma'));
  await waitFor(() => expect(fakeAlerts.open).toHaveLength(1));
  await settle(() => fakeAlerts.press('Try again later'));
  await press(await screen.findByText('Asthma'));
  await screen.findByTestId('edit.start');
  expect(backend.requests(`POST ${MEMBER}/me/observations`)).toHaveLength(1);
});

test('a medication whose save ends after the member went back is not added again', async () => {
  const saveLipitor = async () => {
    await press(await screen.findByText('Lipitor'));
    await tap('edit.dosage.buttons.1');
    await tap('edit.continue');
  };
  await openMedications();
  await tap('main.yes');
  const release = backend.hold(`POST ${MEMBER}/medication`, { times: 1 });
  await saveLipitor();
  await settle(() => NavService.back());
  await release();
  await saveLipitor();
  expect(await screen.findAllByText('Atorvastatin')).toHaveLength(1);
});

test('of two entries with one name each is opened, changed and removed for itself', async () => {
  const surgery = { question_id: 'ProcedureOccurrence', values: ['Appendectomy'], invalidate_previous: false };
  const cdm_params = { family: 'surgeries', key: 'add' };
  for (let time = 0; time < 2; time += 1) await api.sendBatchObservations([{ ...surgery, cdm_params }], 'leo');
  await openMedications();
  for (let step = 0; step < 3; step += 1) await tap(step === 2 ? 'main.continue' : 'main.no');
  await tap('main.edit.1');
  await type('edit.comment', 'The second');
  await tap('edit.continue');
  await tap('main.edit.0');
  expect((await screen.findByTestId('edit.comment')).props.value).toBe('');
  await tap('edit.remove');
  await tap('main.edit.0');
  await screen.findByDisplayValue('The second');
});

test('without a connection the member stays at the step whose data is there already', async () => {
  await openMedications();
  await tap('main.no');
  await screen.findByText('Any chronic conditions?');
  const reconnect = backend.fail(`GET ${MEMBER}`, 'offline');
  await tap('main.no');
  await waitFor(() => expect(fakeAlerts.open).toHaveLength(1));
  const step = NavService.getCurrentRouteName();
  await settle(() => fakeAlerts.press('Try again later'));
  expect([NavService.getCurrentRouteName(), fakeAlerts.open]).toEqual([step, []]);
  reconnect();
});

test('a double tap on the intro reports its completion once', async () => {
  await launch();
  const track = jest.spyOn(Container.getInstance(Ids.Analytics), 'trackButtonPress');
  const button = await screen.findByText('Continue');
  await settle(() => fireEvent.press(button));
  await settle(() => fireEvent.press(button));
  expect(track).toHaveBeenCalledTimes(1);
});

test('the second half of a double tap doesn’t answer the next question', async () => {
  await openMedications();
  await pressInPlace(await screen.findByTestId('main.no'));
  const step = NavService.getCurrentRouteName();
  const no = await screen.findByTestId('main.no');
  await pressInPlace(no);
  expect(NavService.getCurrentRouteName()).toBe(step);
  await press(no);
  expect(NavService.getCurrentRouteName()).not.toBe(step);
});

test('a medication known only by its name is removed on the list', async () => {
  await addEntry('leo', SECTIONS.MEDICATIONS, { name: 'Fish oil', value: ['Fish oil'] }, []);
  await openMedications();
  expect(await screen.findByText('Fish oil')).toBeOnTheScreen();
  await tap('main.medication.remove.0');
  expect(screen.getByTestId('main.yes')).toBeOnTheScreen();
});

test('a search that was opened by itself returns to its opener, also with a typed medication', async () => {
  const navigateOnSubmitOverride = jest.fn(async () => {});
  const { router } = new Store([], undefined, undefined, 'leo');
  await renderScreen(null);
  await settle(() =>
    router.navigate('search_medication', undefined, { navigateOnSubmitOverride, previousButtonOverride: () => null }),
  );
  await typeMedication();
  expect(screen.queryByLabelText('Previous')).toBeNull();
  await tap('edit.continue');
  expect(navigateOnSubmitOverride).toHaveBeenCalledTimes(1);
  expect(NavService.getCurrentRouteName()).toBe('edit_medication');
});

describe('the launch is cancelled', () => {
  test('by the cross, and a save that ends afterwards does not open the wizard again', async () => {
    await openMedications();
    await tap('main.yes');
    await typeMedication();
    const release = backend.hold(`POST ${MEMBER}/medication`);
    await tap('edit.continue');
    await press(screen.getByLabelText('Close'));
    await release();
    expectCancelled();
  });

  test('by going back from the intro, after a return to it', async () => {
    await openMedications();
    await press(await screen.findByLabelText('Previous'));
    await settle(() => NavService.back());
    expectCancelled();
  });

  test.each([`GET ${MEMBER}/medical_history_data`, 'POST /main/content/static_with_context'])(
    'when %s fails',
    async (request) => {
      backend.fail(request);
      await launch();
      await waitFor(() => expect(fakeAlerts.open).toHaveLength(1));
      await settle(() => fakeAlerts.press('Try again later'));
      expectCancelled();
    },
  );
});
