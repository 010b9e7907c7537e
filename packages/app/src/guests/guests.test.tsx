/*
 * Checks when a guest is asked to save their data before a payment, a booked visit or a chat with
 * a clinician, and what follows from each answer. The table `opened` holds the ways to get there;
 * the first test runs each of them as a guest and as a member. The later tests stay with the guest
 * and walk through the answers: sign up by phone or e-mail, turn back, close the question or go on
 * without an account. They log in, render the app and only then turn the user into a guest, so the
 * question is decided by the store as it is when the guest acts.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { appStore, becomeGuest, logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { isLoggedIn } from '../routers/loading/loading-interactor';

const QUESTION = 'Save your information first?';
const follow = (query: string) => settle(() => fakeLinks.receive(`invalid.zelk.redurivore://?${query}`));

/**
 * The keys serve both as words in the test titles and for looking the step up again. A renamed key
 * must be changed in the last test too, where `opened['a visit']?.()` would otherwise do nothing.
 */
const opened: Record<string, () => unknown> = {
  'a membership, by a link': () => follow('launch_checkout=true'),
  'the card that pays for it, by a link': () => follow('payment_screen=true'),
  'a visit': () =>
    settle(
      () =>
        void Container.getInstance(Ids.PaymentHandlerProvider)
          .onPaymentRequest('chat-visit-missed', [{ id: 'ZelkMD' }], 'acute', 'ana')
          .catch(() => {}),
    ),
  'an offer or a voucher': () =>
    settle(() =>
      NavService.navigate(Routes.Offer, {
        metadata: { product: { _id: 'ZelkMD' }, offer: { _id: 'offer', items: [], resolvedContent: {} } },
      }),
    ),
  'a treatment': () => settle(() => NavService.navigate(Routes.TreatmentCheckout, {})),
  // The chat has to exist on the backend before the app can open it. It belongs to ben, whom the
  // table test logs in.
  async 'a clinician in a chat'() {
    const { id: chatId } = await backend.control<{ id: string }>('POST /chats', {
      owner: 'ben',
      visitType: 'virtual_doctor',
      status: 'pending',
      clinicianVisit: { phase: 'triage' },
      messages: [{ type: 'text', data: { text: 'Your answers are with our clinicians.' } }],
    });
    await settle(() => NavService.navigate(Routes.AppChat, { chatId }));
    await press(await screen.findByText(/Chat with a clinician now/));
  },
  'a booked visit': () =>
    settle(() => NavService.navigate(Routes.ScheduleAppointment, { chatId: 'chat-visit-missed' })),
  'a booked visit of a partner': () => settle(() => NavService.navigate(Routes.ScheduleAppointmentV2, {})),
};

// Eight ways with two users each make sixteen cases. `as const` keeps each pair a tuple, so `who`
// has just its two possible values.
test.each(
  Object.keys(opened).flatMap(
    (thing) =>
      [
        [thing, 'a guest'],
        [thing, 'a member'],
      ] as const,
  ),
)('before %s, %s is asked to save their data, or not', async (thing, who) => {
  await logIn('ben');
  await renderApp();
  if (who === 'a guest') await becomeGuest();
  await opened[thing]?.();
  // Something must have opened first. Otherwise the check for a member would pass merely because
  // nothing was on the screen yet.
  await waitFor(() => expect(openScreens()).not.toHaveLength(1));
  // Works in both directions: a guest has to see the question, and a member must not.
  expect(screen.queryByText(QUESTION) !== null).toBe(who === 'a guest');
});

describe('a guest who follows a link to the membership', () => {
  beforeEach(async () => {
    await logIn('ben');
    await renderApp();
    await becomeGuest();
    await follow('launch_checkout=true');
  });

  // The paywall is the sign that `keepGuestData` has resolved with true and the link has gone on.
  const pays = () => waitFor(() => expect(NavService.getCurrentRouteName()).toBe(Routes.PaymentsPaywall));
  const type = (id: string, text: string) => settle(() => fireEvent.changeText(screen.getByTestId(id), text));

  test('gives a phone number, goes on with the same account, and is not asked again', async () => {
    await press(screen.getByText('Create my account'));
    await screen.findByTestId('phone_input');
    await type('phone_input', '6175550177');
    await press(screen.getByTestId('phone_prompt_next_button'));
    await screen.findByTestId('code_input_field');
    await type('code_input_field', '123456');
    await pays();
    // The ten digits typed are stored as +16175550177, while `_id` is still ben: the sign-up adds
    // the phone number to the guest's own account.
    expect(appStore.getState().user).toMatchObject({ _id: 'ben', identity_settings: { login_phone: '+16175550177' } });
  });

  test('gives an e-mail address, whose link can wait, and goes on', async () => {
    await press(screen.getByText('Create my account'));
    await press(await screen.findByTestId('login.with.email'));
    await screen.findByTestId('login.email.input');
    await type('login.email.input', 'ben.okafor@example.com');
    await press(screen.getByTestId('login.next.button'));
    await screen.findByTestId('waitForEmail');
    // No link has been opened at this point; "Next" is enough to end the sign-up.
    await press(screen.getByText('Next'));
    await pays();
    // The next start finds a member.
    expect(isLoggedIn()).toBe(true);
  });

  test('comes back from the sign-up without one, and is asked again: nobody could end the payments', async () => {
    await press(screen.getByText('Create my account'));
    await screen.findByTestId('phone_input');
    // Leaving the sign-up makes `givesAddress` resolve with false, and `keepGuestData` calls
    // itself with the same `renews`. The second question thus lacks the guest button as well.
    await settle(() => NavService.back());
    await screen.findByText(/nobody could log in again/);
    expect(screen.queryByText('Continue as a guest')).toBeNull();
  });

  test('closes the question, and is where they were', async () => {
    // Closing gives no answer, so `keepGuestData` resolves with false and nothing opens after it.
    await press(screen.getByLabelText('Close'));
    await waitFor(() => expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab));
  });
});

test('a guest who would rather not say goes on to a single visit, and is asked once, but not to a membership', async () => {
  await logIn('ana');
  await renderApp();
  await becomeGuest();
  await opened['a visit']?.();
  await press(await screen.findByText('Continue as a guest'));
  await press(await screen.findByText(/One visit/));
  await waitFor(() => expect(NavService.getCurrentRouteName()).toBe(Routes.PaymentsCart));
  // The first answer was noted for this chat, so choosing the single visit doesn't bring the
  // question back.
  expect(screen.queryByText(QUESTION)).toBeNull();

  await press(screen.getByLabelText('Back'));
  await press(await screen.findByText(/^Membership/));
  // A membership renews, and for that the noted answer doesn't count: the question returns, now
  // with the text about payments.
  await screen.findByText(/nobody could log in again/);
  await press(screen.getByLabelText('Close'));
  await waitFor(() => expect(NavService.getCurrentRouteName()).toBe(Routes.PaymentsPaywall));
});
