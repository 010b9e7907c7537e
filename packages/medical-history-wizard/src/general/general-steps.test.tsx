import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { WizardRoute } from '../step-models';
import { Store } from '../store';

const MEMBER = '/main/api/v2/members/*';
const onDone = jest.fn();

const tap = async (testId: string) => press(await screen.findByTestId(testId));
const type = (testId: string, text: string) => settle(() => fireEvent.changeText(screen.getByTestId(testId), text));

async function open(route: WizardRoute): Promise<void> {
  onDone.mockClear();
  await logIn('ana');
  await renderScreen(null);
  const store = new Store([], undefined, onDone, 'leo', 'chat-clinician-active');
  await settle(() => void store.fetchSectionData().then(() => store.router.navigate(route)));
}

test.each([
  [ROUTES.GENERAL_ETHNICITY, `${MEMBER}/me/observations`, 1, () => tap('general.ethnicity.multi.selection.0')],
  [
    ROUTES.GENERAL_HEIGHT_WEIGHT,
    `${MEMBER}/me/observations`,
    2,
    async () => {
      await tap('free.text.button');
      await tap('wheelpicker-submit');
      await type('free.text.input.weight', '48');
    },
  ],
  [ROUTES.GENERAL_RISK_FACTOR, `${MEMBER}/risk_factor`, 1, () => tap('general.risk.factor.multi.selection.4')],
  [ROUTES.GENERAL_CASE_NOTE, '/main/api/v2/chats/*/case_note', 1, () => tap('case.note.yes.button')],
])('%s stays after a failed save, and a double tap then saves once', async (route, path, requests, fillIn) => {
  await open(route);
  expect(await screen.findByTestId('edit.continue')).toBeDisabled();
  await fillIn();
  backend.fail(`POST ${path}`, 'offline', { times: 1 });
  await tap('edit.continue');
  fakeAlerts.press('Try again');
  expect(NavService.getCurrentRouteName()).toBe(route);
  expect(onDone).not.toHaveBeenCalled();

  const release = backend.hold(`POST ${path}`);
  await tap('edit.continue');
  await tap('edit.continue');
  await release();
  expect(backend.requests(`POST ${path}`)).toHaveLength(requests);
  expect(NavService.getCurrentRouteName()).not.toBe(route);
  expect(onDone).toHaveBeenCalledTimes(route === ROUTES.GENERAL_CASE_NOTE ? 1 : 0);
});

test('"No" completes the wizard and sends no note', async () => {
  await open(ROUTES.GENERAL_CASE_NOTE);
  await tap('case.note.yes.button');
  await type('free.text.input.case.note', 'Never mind');
  await tap('case.note.no.button');
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(backend.requests('POST /main/api/v2/chats/*/case_note')).toEqual([]);
  expect(NavService.getCurrentRouteName()).toBe(TEST_ROUTE);
});

test('a note is there again after a look at the step before', async () => {
  await open(ROUTES.GENERAL_CASE_NOTE);
  await tap('case.note.yes.button');
  await type('free.text.input.case.note', 'I faint at the sight of blood');
  await press(screen.getByLabelText('Previous'));
  await tap('general.risk.factor.multi.selection.4');
  await tap('edit.continue');
  expect(await screen.findByDisplayValue('I faint at the sight of blood')).toBeOnTheScreen();
});
