import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideService } from '#/services/src/testing/provide-service';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { sendables } from '../../../../../local-backend/src/clinician/sendables';
import { healthRecords, removeEntry } from '../../../../../local-backend/src/profile/health-records';
import { backKey, find, posted, type Step, take, tap, theAnswer } from '../../test/ask-question';

const chatId = 'chat-clinician-active';
const OPENS_AGAIN = 'Tap to respond';

/** By what the clinician sends: the control that answers it. The app answers the others by itself. */
const waysToAnswer: Record<string, string | undefined> = {
  'history-wizard': 'Fill in the history',
  'medical-history': 'None',
  'background-history': 'No known family conditions',
  'allergy-check': 'I don’t have any',
  'profile-review': 'That is right',
  'pharmacy-request': 'Choose a pharmacy',
  'visit-registration': 'Register for the visit',
  'history-sync-preparation': 'Confirm my identity',
  'account-wizard': 'Go on',
  'account-wizard-scan': 'Go on',
  'account-identity': 'Go on',
  'account-identity-phone': 'Go on',
  'account-identity-email': 'Go on',
  'photo-id': 'Go on',
  selfie: 'Go on',
  'profile-approval': 'Go on',
  'danger-question': 'Yes',
  'medicine-check': 'Yes',
  'care-team-topics': 'Something else',
  'blood-pressure': OPENS_AGAIN,
  'record-sync': undefined,
  'record-sync-broken': undefined,
  'questionnaire-delivery': OPENS_AGAIN,
  'questionnaire-side-effects': OPENS_AGAIN,
  'mental-health-results': 'See your results',
  intro: OPENS_AGAIN,
  welcome: OPENS_AGAIN,
  'personal-welcome': OPENS_AGAIN,
  'waiting-room': OPENS_AGAIN,
  assessment: OPENS_AGAIN,
  insurance: 'Add the insurance',
  payment: 'Pay for your visit',
  checkout: undefined,
  // Nobody has asked for a refill in this chat.
  'refill-offer': undefined,
  'primary-care-results': undefined,
};

const isInChat = () => NavService.getCurrentRouteName() === Routes.AppChat;
const sends = (name: string) => backend.control(`POST /clinician/${chatId}/send/${name}`);
const writes = (text: string) => backend.control(`POST /clinician/${chatId}/write`, { text });

beforeEach(async () => {
  await logIn('ana');
  for (const entry of ['conditions', 'allergies']) removeEntry(healthRecords.get('ana-member'), `${entry}-seeded`);
  await backend.control('POST /people/ana/pays-for-visits');
  await backend.control('POST /clock/stop');
  provideService(Ids.PaymentSideEffect, { onPaymentRequest: () => Promise.reject(new Error('Canceled')) });
});

async function closesWhatOpened(): Promise<void> {
  await settle();
  while (!isInChat()) await settle(() => handleHardwareBack() || NavService.back());
}

test('everything that waits for an answer is in the table', () => {
  const answered = sendables.filter(({ hear }) => hear).map(({ name }) => name);
  expect(Object.keys(waysToAnswer).sort()).toEqual(answered.sort());
});

test.each(Object.entries(waysToAnswer).flatMap(([name, way]) => (way ? [[name, way]] : [])))(
  '%s can be answered after another message, and in a chat that is opened again',
  async (name = '', way = '') => {
    await renderRoute(Routes.AppChat, { chatId });
    await screen.findByTestId('text_input_footer', {}, { timeout: 10_000 });
    await sends(name);
    await closesWhatOpened();
    await writes('One moment, please.');
    await find('One moment, please.');
    await find(way);

    await settle(() => NavService.back());
    await settle(() => NavService.navigate(Routes.AppChat, { chatId }));
    await find('One moment, please.');
    expect([isInChat(), posted()]).toEqual([true, []]);
    await find(way);
    await screen.findByTestId('text_input_footer');
  },
);

test('of two questions each is answered for itself, the older one from its own place', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('pharmacy-request');
  await sends('visit-registration');
  await find('Register for the visit');
  // The list is inverted.
  await press(screen.getAllByText('Not now').at(-1)!);
  await find('Of course. Tell me when you know.');
  expect(screen.queryByText('Choose a pharmacy')).toBeNull();
  await take('Not now');
  await find('Of course. Ask me whenever you would like to register.');
  expect(screen.queryByText('Register for the visit')).toBeNull();
});

test('a page that was closed opens again from the chat, once at a double tap, and is offered until it is answered', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('intro');
  await closesWhatOpened();
  await writes('One moment, please.');
  const opener = await screen.findByTestId('tap_to_respond');
  const opens = () => waitFor(() => expect(isInChat()).toBe(false));
  for (const button of [opener, opener]) fireEvent.press(button);
  await take(opens, backKey);
  expect(isInChat()).toBe(true);
  await take(tap('tap_to_respond'), opens, 'Let’s begin');
  await theAnswer();
  expect([isInChat(), screen.queryByTestId('tap_to_respond')]).toEqual([true, null]);
});

test('over words that have been begun a page opens at a press alone, and leaves them there', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('intro');
  await closesWhatOpened();
  fireEvent.changeText(await screen.findByTestId('text_input_footer'), 'My left cheek');
  await take(tap('tap_to_respond'), () => waitFor(() => expect(isInChat()).toBe(false)));
  await closesWhatOpened();
  await sends('payment');
  await find('Pay for your visit');
  expect(isInChat()).toBe(true);
  expect(screen.getByDisplayValue('My left cheek')).toBeOnTheScreen();
});

test.each<[string, sent: string, open: Step[], leave: Step]>([
  ['another form', 'pharmacy-request', ['Choose a pharmacy', () => find('Search by address or ZIP code')], backKey],
  ['a field of the profile', 'profile-review', ['Occupation'], 'Done'],
])('over %s a page opens at a press alone, once that is left', async (_, sent, open, leave) => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends(sent);
  await take(...open);
  const screenKey = NavService.getCurrentScreenKey();
  await sends('intro');
  await screen.findByText(OPENS_AGAIN, { includeHiddenElements: true }, { timeout: 10_000 });
  expect(NavService.getCurrentScreenKey()).toBe(screenKey);
  await take(leave);
  await closesWhatOpened();
  await take(OPENS_AGAIN, 'Let’s begin');
  await theAnswer();
});

test('whoever joins a visit on a screen above the chat is led on to its payment', async () => {
  const onPaymentRequest = jest.fn(() => Promise.reject(new Error('Canceled')));
  provideService(Ids.PaymentSideEffect, { onPaymentRequest });
  await renderRoute(Routes.AppChat, { chatId });
  await settle(() => NavService.navigate(Routes.ManageProfiles));
  await sends('payment');
  expect(onPaymentRequest).toHaveBeenCalledTimes(1);
});

test('what nobody has answered when the visit ends can’t be answered any more, and isn’t taken for a no', async () => {
  await renderRoute(Routes.AppChat, { chatId });
  await sends('allergy-check');
  await sends('pharmacy-request');
  await backend.control(`POST /clinician/${chatId}/end`);
  await find('Not answered yet');
  expect(screen.queryByText(/No known allergies|^Add$|Choose a pharmacy/)).toBeNull();
});
