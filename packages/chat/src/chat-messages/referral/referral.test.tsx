import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';
import type { ReferralAction, ReferralButton } from '#/wire/src/messages/referral';
import { backKey, find, take } from '../../test/ask-question';
import { reportsTwice, standIn, topParams } from '../../test/stand-in-screens';

const ACTION = 'POST /main/api/v2/chats/*/zelkmd_footer/action';
const CHECK_IN = 'POST /main/api/v2/appointment_scheduler/*/request_live_visit';
const LOOK_UP = 'GET /main/api/v2/chats/primary_care/ongoing_care';
const IN_CHAT = [TEST_ROUTE, Routes.AppChat];

beforeEach(() => logIn('ana'));
afterEach(() => fakeConfiguration.reset());

function referral(action?: ReferralAction, button: Partial<ReferralButton> = {}, data = {}): ServerMessage {
  const fields = { title: 'Next step', analytics_target: 'next_step', button: { code: 'Go', action, ...button } };
  return { type: 'referral', data: { ...fields, ...data } };
}

async function open(...messages: ServerMessage[]): Promise<string> {
  await backend.control('POST /clock/stop');
  const chat = { owner: 'ana', messages, visitType: 'virtual_doctor', status: 'in_progress' };
  const { id } = await backend.control<{ id: string }>('POST /chats', chat);
  await renderRoute(Routes.AppChat, { chatId: id });
  await screen.findByTestId('text_input_footer', {}, { timeout: 10_000 });
  await settle();
  return id;
}

const button = () => screen.getByRole('button', { name: /Go$/ });
const presses = () => trackedEvents().filter((event) => Object.values(event).includes('Go'));

async function tapsTwice(): Promise<void> {
  const target = await find('Go');
  await settle(() => fireEvent.press(target));
  await settle(() => fireEvent.press(target));
}

describe('another chat', () => {
  const created = () => backend.requests('POST /main/api/v2/chats').map(({ body }) => body);

  test.each<[ReferralAction, string, object]>([
    [{ type: 'primary_care' }, Routes.AppChat, { chatId: expect.stringContaining('visit-next-week') }],
    [{ type: 'urgent_care' }, Routes.UrgentCareChat, { initChatData: { subject: 'urgent_care' } }],
    [{ type: 'redirect_chat', chat_id: 'other' }, Routes.AppChat, { chatId: 'other' }],
  ])('%j lies over this one', async (action, route, params) => {
    await open(referral(action));
    await take('Go');
    expect(openScreens()).toEqual([...IN_CHAT, route]);
    expect(topParams()).toMatchObject(params);
  });

  test('a member without primary care gets a new chat', async () => {
    await open(referral({ type: 'primary_care' }));
    backend.fail(LOOK_UP, 200, { body: {} });
    await take('Go');
    await waitFor(() => expect(created()).toMatchObject([{ type: 'primary_care', source: 'app' }]));
  });

  test.each(['primary_care', 'redirect_chat'])('%s that finds no chat opens none and creates none', async (type) => {
    const chatId = await open(referral({ type }));
    backend.fail(LOOK_UP);
    await take('Go');
    expect([topParams().chatId, created()]).toEqual([chatId, []]);
    expect(button()).toBeEnabled();
  });

  test('whoever leaves during the look-up stays where they went', async () => {
    await open(referral({ type: 'primary_care' }));
    const release = backend.hold(LOOK_UP);
    await take('Go', backKey, release);
    expect(openScreens()).toEqual([TEST_ROUTE]);
  });
});

describe('an offer', () => {
  test.each([
    ['start_live_visit', 'live_visit'],
    ['schedule_wellness_visit', 'preventative_wellness_visit'],
  ])('%s can be tried again after a failure, and is accepted once', async (type, key) => {
    await open(referral({ type }));
    backend.fail(ACTION, 500, { times: 1 });
    await take('Go');
    expect(button()).toBeEnabled();
    await tapsTwice();
    expect(backend.requests(ACTION).map(({ body }) => body)).toEqual([{ key }]);
    expect(button()).toBeDisabled();
  });

  test('that has expired says so and is switched off', async () => {
    await open(referral({ type: 'start_live_visit' }, {}, { expires_at: 1 }));
    await take('Go');
    expect(await screen.findByText(/no longer open/)).toBeOnTheScreen();
    await take('Close');
    expect(button()).toBeDisabled();
  });
});

test('a check-in that fails offers another try, and a second one gets the server’s words', async () => {
  await open(referral({ type: 'appointment_check_in' }));
  backend.fail(CHECK_IN, 500, { times: 1 });
  await take('Go');
  const release = backend.hold(CHECK_IN, { times: 1 });
  await settle(() => fakeAlerts.press('Try again'));
  expect(screen.getByTestId('referral.busy')).toBeOnTheScreen();
  await take(release, 'Go');
  expect(await screen.findByText('You’re already checked in')).toBeOnTheScreen();
  expect(fakeAlerts.open).toEqual([]);
});

describe('a questionnaire', () => {
  test.each<[ReferralAction, string]>([
    [{ type: 'bh_refill' }, 'bh_reassessment'],
    [{ type: 'bh_assessment' }, 'bh_assessment'],
    [{ type: 'questionnaire', questionnaire_id: 'habits' }, 'habits'],
  ])('%j stays open until it is finished', async (action, type) => {
    const chatId = await open(referral(action));
    for (const wayOut of [backKey, reportsTwice('onCancel')]) {
      await take('Go');
      expect(topParams()).toMatchObject({ chatId, questionnaire_type: type });
      await take(wayOut);
      expect(openScreens()).toEqual(IN_CHAT);
      expect(button()).toBeEnabled();
    }
    await take('Go', reportsTwice('finishQuestionnaire', 'response-1'));
    expect(openScreens()).toEqual(IN_CHAT);
    expect(button()).toBeDisabled();
  });

  test('that was finished before the chat was opened again is not begun once more', async () => {
    await open(referral({ type: 'bh_assessment' }, { qx_status: 'closed' }));
    expect(button()).toBeDisabled();
  });

  const inChat = (status?: 'closed') => referral({ type: 'chat_questionnaire' }, { qx_status: status });
  const reply = { type: 'text', source: 'post_zelkmd.closed', data: { text: 'Closed' } };

  test.each<[string, ServerMessage[], boolean]>([
    ['a reply before it', [reply, inChat()], true],
    ['a reply after it', [inChat(), reply], false],
    ['a reply after it, when it was finished', [inChat('closed'), reply], true],
  ])('in a chat, with %s', async (_, messages, isEnabled) => {
    await open(...messages);
    if (isEnabled) expect(button()).toBeEnabled();
    else expect(button()).toBeDisabled();
  });

  test('in a chat is switched off by a reply that comes live', async () => {
    const chatId = await open(inChat());
    await backend.control(`POST /chats/${chatId}/messages`, { messages: [reply] });
    await waitFor(() => expect(button()).toBeDisabled(), { timeout: 5000 });
  });

  test('in a chat opens one sheet, and the button then leads to the answers', async () => {
    fakeFeatureFlagClient.set('enable-chat-questionnaire-widget', true);
    await open(inChat());
    await tapsTwice();
    expect(openScreens()).toEqual([...IN_CHAT, Routes.BottomSheet]);
    await take(
      'No',
      () => find('Were any antibiotics.*'),
      'Yes',
      'Tablets',
      () => find('Thank you, that’s all.*'),
    );
    await settle(() => NavService.back());
    expect(await find('See my answers')).toBeOnTheScreen();
  }, 20_000);
});

describe('a measurement', () => {
  const bloodPressure = referral({ type: 'measurement' }, {}, { messageType: 'blood_pressure' });

  test('keeps the button busy for as long as its sheet is there', async () => {
    await open(bloodPressure);
    await take('Go');
    expect(screen.getByTestId('referral.busy', { includeHiddenElements: true })).toBeOnTheScreen();
    await settle(() => NavService.back());
    expect(openScreens()).toEqual(IN_CHAT);
    expect(button()).toBeEnabled();
  });

  test('of blood pressure goes with its flag, and one of another kind only switches its button off', async () => {
    await open(bloodPressure, referral({ type: 'measurement' }, {}, { messageType: 'weight' }));
    await settle(() => fakeFeatureFlagClient.set('enable-blood-preassure-widget', false));
    await take('Go');
    expect(button()).toBeDisabled();
  });
});

describe('scheduling', () => {
  test('opens the scheduler, and asks for the footer anew afterwards', async () => {
    standIn(Routes.ScheduleAppointment);
    await open(referral({ type: 'schedule_appointment' }));
    await take('Go');
    const refreshes = () => backend.requests('POST /main/api/v2/chats/*/zelkmd_footer/refresh').length;
    const before = refreshes();
    await take(reportsTwice('onDone', { requested_live_visit: true }));
    expect(refreshes()).toBe(before + 1);
  });

  test('that is left without a visit can be begun again', async () => {
    await open(referral({ type: 'schedule_appointment' }));
    await take('Go', backKey, 'Close without scheduling');
    expect(openScreens()).toEqual(IN_CHAT);
    expect(button()).toBeEnabled();
  });

  test('begins with the search in a partner’s edition', async () => {
    fakeConfiguration.switchEdition('wendril');
    await open(referral({ type: 'schedule_appointment' }));
    await take('Go');
    expect(await find('How can we help\\?')).toBeOnTheScreen();
  });
});

test.each<[string, ServerMessage, string[]]>([
  [
    'without a handler opens its link',
    referral({ type: 'ed' }, { deeplink: 'https://a.invalid' }),
    ['https://a.invalid'],
  ],
  ['with neither does nothing', referral(), []],
])('a button %s', async (_, message, opened) => {
  await open(message);
  await take('Go');
  expect([fakeLinks.opened, presses().length]).toEqual([opened, opened.length]);
});

test('a handler that fails is reported, and the link is tried', async () => {
  await open(referral({ type: 'in_app_navigation' }, { deeplink: 'https://a.invalid' }));
  jest.spyOn(NavService, 'navigate').mockImplementationOnce(() => {
    throw new Error('No way');
  });
  await take('Go');
  expect(fakeLinks.opened).toEqual(['https://a.invalid']);
  expect(JSON.stringify(reportedErrors())).toContain("applying handler with 'in_app_navigation' type");
});
