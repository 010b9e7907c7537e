import { screen } from '@testing-library/react-native';
import { sendAnswer } from '#/medical-history-wizard/src/general/general-information';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { MeasurementUnit } from '#/wire/src/profile';
import { healthRecords } from '../../../local-backend/src/profile/health-records';
import { HealthProfileModel } from './health-profile-model';

const HISTORY = 'GET /main/api/v2/members/*/medical_history_data';
const { CENTIMETER, INCH, KILOGRAM, POUND } = MeasurementUnit;

const take = async (...texts: string[]) => {
  for (const text of texts) await press(await screen.findByText(text));
};
const show = (memberId?: string) => settle(() => NavService.navigate(Routes.HealthProfile, { memberId }));

beforeEach(async () => {
  await logIn('ana');
});

test.each([
  [70.1, INCH, 150, POUND, [`5' 10.1"`, '150lbs']],
  [170, CENTIMETER, 70, KILOGRAM, ['170', '70kg']],
])('a height of %d %s is shown in its own unit, as the weight is', async (height, tall, weight, heavy, texts) => {
  await sendAnswer('leo', 'height', [{ value: height, unit: tall }]);
  await sendAnswer('leo', 'weight', [{ value: weight, unit: heavy }]);
  await renderRoute(Routes.HealthProfile, { memberId: 'leo' });
  for (const text of texts) expect(await screen.findByText(text)).toBeOnTheScreen();
});

test('a child who isn’t asked everything has a height and a weight all the same', async () => {
  const born = `${new Date().getFullYear() - 3}-01-02`;
  const home = { state: 'MA', city: 'Boston', zipCode: '02110', addressOne: '1 Main St', line1: '1 Main St' };
  const child = { firstName: 'Mia', lastName: 'Reed', relationship: 'parent', sex: 'FEMALE', dob: born } as const;
  const { userId = '' } = Container.getInstance(Ids.UserProvider);
  const { patientId } = await accountsService.createNewPatient(userId, { ...child, ...home });
  await sendAnswer(patientId, 'height', [{ value: 38, unit: INCH }]);
  await sendAnswer(patientId, 'weight', [{ value: 31, unit: POUND }]);
  await renderRoute(Routes.HealthProfile, { memberId: patientId });
  const shown = await Promise.all(['Height', `3' 2"`, 'Weight', '31lbs'].map((text) => screen.findByText(text)));
  expect(shown).toHaveLength(4);
  expect(screen.queryByText('Smoking status')).toBeNull();
});

test('edits return to the profile with the new answers, which are the shown member’s alone', async () => {
  await renderRoute(Routes.HealthProfile, {});
  await take('Ethnicity', 'Asian');
  expect(screen.queryByText('PREVIOUS')).toBeNull();
  await take('Done', 'Smoking status');
  backend.fail('POST /main/api/v2/members/*/me/observations', 500, { times: 1 });
  await take('Never');
  fakeAlerts.press('Try again');
  await take('Formerly', 'Penicillin', 'Reaction', 'Rash', 'Swelling', 'Done');
  expect(NavService.getCurrentRouteName()).toBe(Routes.HealthProfile);
  for (const text of ['Asian', 'Formerly', 'Rash, Swelling']) expect(screen.getByText(text)).toBeOnTheScreen();

  await show('leo');
  await screen.findByText('Penicillin');
  // Nobody asks a child of seven whether they smoke.
  expect(screen.queryByText(/Asian|Formerly|Rash|Smoking/)).toBeNull();
});

test('a medication added through the wizard’s screens returns to the profile with its record fetched', async () => {
  await renderRoute(Routes.HealthProfile, { memberId: 'leo' });
  const model = new HealthProfileModel('leo');
  await settle(() => void model.init().then(() => model.onAddMedication()));
  await take('Lipitor');
  await press(await screen.findByTestId('edit.dosage.buttons.1'));
  await press(screen.getByTestId('edit.continue'));
  expect(NavService.getCurrentRouteName()).toBe(Routes.HealthProfile);
  expect(model.medicalHistoryStore.cdmMedicationData).toHaveLength(1);
});

test('a history that did not load is neither shown as empty nor as the former member’s', async () => {
  await renderRoute(Routes.HealthProfile, {});
  await screen.findByText('High Blood Pressure');
  backend.fail(HISTORY, 500, { times: 1 });
  await show('leo');
  await screen.findByText('Try again');
  expect(screen.queryByText(/High Blood Pressure|Add/)).toBeNull();
  await take('Try again');
  await screen.findByText('Penicillin');
});

test('a history with gaps opens, and lists an entry of which nothing is asked', async () => {
  const { items } = healthRecords.get('leo').profile;
  const bare = items.map(({ title, items: [first] }) => ({
    title,
    items: first && [null, { ...first, items: [null] }],
  }));
  backend.fail(HISTORY, 200, { body: { items: [null, ...bare] } });
  await renderRoute(Routes.HealthProfile, { memberId: 'leo' });
  await screen.findByText('Penicillin');
});
