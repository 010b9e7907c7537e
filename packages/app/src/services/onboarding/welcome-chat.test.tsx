import { fireEvent, screen } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeDateTimePicker } from '#/platform/src/date-time-picker/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { mix } from '../../api/mix';
import { getState } from '../../store/store-holder';
import { createAnonymousUser } from './create-anonymous-user';

const SLOW = { timeout: 15_000 };
jest.setTimeout(60_000);

const button = (name: RegExp) => screen.findByRole('button', { name }, SLOW);

async function welcome() {
  const onCancel = jest.fn();
  await renderRoute(Routes.WelcomeChat, { initChatData: { type: 'onboarding', subject: 'onboarding' }, onCancel });
  return onCancel;
}

async function write(label: string, text: string) {
  fireEvent.changeText(await screen.findByLabelText(label, {}, SLOW), text);
  await press(await button(/^send/i));
}

async function chooseBirthDate(year: number) {
  await press(await button(/^Date of birth/));
  await settle(() => fakeDateTimePicker.shown?.onChange(new Date(year, 5, 8)));
}

async function introduceRosa() {
  await createAnonymousUser(undefined, () => true);
  await welcome();
  await write('Your name', 'Rosa Lind ');
  await press(await button(/Female/));
  await chooseBirthDate(1990);
  await press(await button(/^send/i));
}

test.each([
  ['skips the e-mail address', async () => press(await button(/Skip/)), []],
  ['adds an e-mail address', () => write('Email address', 'rosa@example.com'), ['rosa@example.com']],
])('a visitor who %s is let in, and the account and the app know them', async (_, answerEmail, recipients) => {
  await introduceRosa();
  await answerEmail();
  await press(await button(/Let’s go/));

  const rosa = { name: 'Rosa Lind', profile: { gender: 'female', dob: expect.stringMatching(/^1990-06-08/) } };
  expect(getState().user).toMatchObject(rosa);
  expect((await mix.fetchUserAsync()).user).toMatchObject(rosa);
  expect((await backend.control<Array<{ to: string }>>('GET /codes')).map(({ to }) => to)).toEqual(recipients);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  expect((await api.getHomepage()).cases).toEqual([]);
});

test('a visitor is told that their e-mail address belongs to another account', async () => {
  await introduceRosa();
  await write('Email address', 'ben@example.com');
  expect(await screen.findByText(/another account/, {}, SLOW)).toBeOnTheScreen();
});

test('a member is asked only for what their account lacks, and has to be an adult', async () => {
  await logIn('chloe');
  await welcome();
  await chooseBirthDate(new Date().getFullYear() - 10);
  expect(screen.getByText('You have to be 18 or older.')).toBeOnTheScreen();
  expect(await button(/^send/i)).toBeDisabled();
  await chooseBirthDate(1992);
  await press(await button(/^send/i));
  await press(await button(/Let’s go/));
  expect(getState().user).toMatchObject({
    name: 'Chloe Martin',
    profile: { dob: expect.stringMatching(/^1992-06-08/) },
  });
});

test('a visitor who goes back has left the onboarding', async () => {
  await createAnonymousUser(undefined, () => true);
  const onCancel = await welcome();
  await screen.findByLabelText('Your name', {}, SLOW);
  await press(screen.getByTestId('chat_header_back_button'));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(openScreens()).toEqual([TEST_ROUTE]);
});
