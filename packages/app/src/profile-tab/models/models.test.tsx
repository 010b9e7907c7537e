import { screen } from '@testing-library/react-native';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { appStore, logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { PartnerType } from '#/wire/src/editions';
import { submitEmail } from '../../account/submit-email';
import { PersonalInfoView } from '../personal-info/personal-info-view';
import { PersonalInfoModel } from './personal-info-model';
import { ProfileTabZidiruModel } from './profile-tab-zidiru-model';

const IDENTITY = 'GET /identity/api/v1/users';

beforeEach(() => logIn('ana'));

test('the tab’s model gathers the login, the settings, the card and the family', async () => {
  const model = new ProfileTabZidiruModel();
  await model.init();
  expect(model).toMatchObject({
    personalInfoModel: { phoneNumber: '+16175550111', emailAddress: 'ana@example.com' },
    settingsModel: { selectedLanguage: 'English', selectedUnits: 'Imperial (lb, ft)', withSound: true },
    defaultPaymentMethodModel: { card: { last4: '4242' } },
    membershipModel: { subscription: null },
    membersModel: { members: [{ first_name: 'Ana' }, { first_name: 'Leo' }, { first_name: 'Maya' }] },
  });
  await settle(() => model.settingsModel.onEditSound(false));
  expect(appStore.getState().user.settings.chat_sound).toBe(false);

  backend.fail('GET /main/payments/api/v3/users/authenticated/sources');
  await model.init();
  expect(model.defaultPaymentMethodModel.card).toBeUndefined();
});

/** An address that takes the place of the one that she has is asked about first. */
async function submitsEmail(address: string) {
  const result = submitEmail(address);
  await settle();
  if (fakeAlerts.open.length > 0) await settle(() => fakeAlerts.press('Add it'));
  return result;
}

describe('with the identity service', () => {
  beforeEach(() => configuration.set('PARTNER_TYPE', PartnerType.PRAVEL));

  test('a login that can’t be read stops the model', async () => {
    backend.fail(IDENTITY);
    const model = new ProfileTabZidiruModel();
    await expect(model.init()).rejects.toThrow();
    expect(model.membersModel.members).toEqual([]);
  });

  test.each([
    ['a new address', 'new@example.com', false, true],
    ['a new address, though the login is not read again', 'new@example.com', true, true],
    ['the verified address', 'ana@example.com', false, true],
    ['somebody else’s address', 'ben@example.com', false, false],
  ])('submitting %s', async (_, address, isUnreadable, isSuccess) => {
    if (isUnreadable) backend.fail(IDENTITY);
    expect(await submitsEmail(address)).toMatchObject({ isSuccess });
  });

  test('the personal information shows a verified address as such, and has a pending one verified', async () => {
    const model = new PersonalInfoModel();
    await renderScreen(<PersonalInfoView model={model} />);
    expect(screen.getByText('+1 (617) 555-0111')).toBeOnTheScreen();
    expect(screen.getByText(/^\d\d\/\d\d\/1987$/)).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Verified' })).toBeDisabled();

    await submitsEmail('new@example.com');
    await settle(model.refresh);
    await press(screen.getByText('Verify email address'));
    expect(backend.requests('POST /identity/api/v1/users/*/login_email')).toHaveLength(2);
    expect(fakeAlerts.open).toHaveLength(1);
  });
});
