import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideService } from '#/services/src/testing/provide-service';
import { configuration } from '#/utils/src/configuration/configuration';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { PartnerType } from '#/wire/src/editions';
import type { PatientProfile } from '#/wire/src/visits';
import { openedScreens, openScreen } from '../test/open-screen';

const care = { key: 'care', text: 'I agree to **video visits**' };
const terms = { key: 'termsOfService', text: 'Terms', link: 'https://zelk.invalid/terms', checked: true };
const profile = (data: PatientProfile) => Object.assign(Object.create(null), { data });
const accept = () => screen.getByTestId('consent_question');

beforeEach(() => configuration.set('PARTNER_TYPE', PartnerType.Zelk));

test('agreements are handed over once all are ticked, and once only', async () => {
  const onDone = jest.fn(() => NavService.back());
  await openScreen(Routes.QuestionConsent, { onDone, options: [care, terms], excludeAgreements: false });
  fireEvent.press(accept());
  expect(onDone).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox', { name: 'I agree to video visits', checked: false }));
  const button = accept();
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(onDone.mock.calls).toEqual([[['care', 'termsOfService']]]);
  expect(openedScreens()).toEqual([]);
});

test('a caller that fails leaves the agreements to be submitted again', async () => {
  const onDone = jest.fn().mockRejectedValueOnce(new Error('offline'));
  await openScreen(Routes.QuestionConsent, { onDone, options: [{ ...care, checked: true }], forceSubmit: true });
  act(() => void handleHardwareBack());
  fireEvent.press(accept());
  await screen.findByText('Something went wrong...');
  fireEvent.press(accept());
  await waitFor(() => expect(onDone).toHaveBeenCalledTimes(2));
});

test('agreements that were asked for elsewhere are passed over', async () => {
  const onDone = jest.fn();
  await openScreen(Routes.QuestionConsent, { onDone, options: [terms] });
  expect(onDone.mock.calls).toEqual([[[]]]);
});

test('the clinic then asks whether the health record may be shared, until that is recorded, and a No stays a No', async () => {
  configuration.set('PARTNER_TYPE', PartnerType.ORVANE_CRESH);
  const record = jest.spyOn(accountsService, 'updateLegalAgreement').mockRejectedValueOnce(new Error('offline'));
  const update = jest.spyOn(patientService, 'updateUserPatientProfile').mockResolvedValue(Object.create(null));
  const read = jest.spyOn(patientService, 'getUserPatientProfile').mockResolvedValue(profile({}));
  provideService(Ids.UserProvider, { userId: 'ann' });
  const onDone = jest.fn();
  await openScreen(Routes.QuestionConsent, { onDone, options: [{ ...care, checked: true }] });
  provideService(Ids.Analytics, { trackConsentProvided: async () => {} });
  fireEvent.press(accept());
  fireEvent(await screen.findByRole('switch', { checked: true }), 'valueChange', false);
  fireEvent.press(accept());
  await screen.findByText('Something went wrong...');

  record.mockResolvedValue();
  screen.getByRole('switch', { checked: false });
  fireEvent.press(accept());
  await waitFor(() => expect(onDone).toHaveBeenCalledWith(['care']));
  expect(update.mock.calls).toEqual([[{ hieOptOut: true }]]);

  read.mockResolvedValue(profile({ hieOptOut: true }));
  await openScreen(Routes.QuestionConsent, { onDone, options: [{ ...care, checked: true }] });
  fireEvent.press(accept());
  await screen.findByRole('switch', { checked: false });
});

test.each([Routes.QuestionDisclaimer, Routes.PlexaDisclaimer])(
  '%s closes before it tells its caller',
  async (route) => {
    const onDone = jest.fn(() => expect(openedScreens()).toEqual([]));
    await openScreen(route, { onDone, title: 'Before you go on' });
    const button = screen.getByText('common.accept');
    act(() => {
      fireEvent.press(button);
      fireEvent.press(button);
    });
    expect(onDone).toHaveBeenCalledTimes(1);
  },
);
