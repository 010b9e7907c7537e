import { screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import type { HomeTriage } from '#/wire/src/home';

const TRIAGE = 'GET /main/api/v2/home_triage';

const content: HomeTriage['content'] = {
  title: 'How can we help?',
  symptoms_search_section: { title: 'Search', input_placeholder: 'Type', view_more_button_text: 'View more' },
  health_issues_section: { title: 'My health', pc_cta_button_text: 'Get started' },
  footer: { disclaimer_text: '', get_support_text: '', emergency_message_text: 'Call 911' },
};

async function openWith(reply: Partial<HomeTriage>, useV2Design = false) {
  await logIn('ana');
  backend.fail(TRIAGE, 200, { times: 1, body: { content, cases: [], common_issues: [], ...reply } });
  await renderRoute(Routes.ChatTriageScreen, { useV2Design });
}

test('a reply that lacks a part fails like none; the error stays until a retry brings content', async () => {
  await openWith({ cases: undefined });
  const release = backend.hold(TRIAGE);
  await press(await screen.findByText('Try again'));
  expect(screen.getByText('Try again')).toBeOnTheScreen();
  await release();
  expect(screen.getByRole('button', { name: 'Medication question' })).toBeOnTheScreen();
  expect(JSON.stringify(trackedEvents()).match(/chats_triage_error/g)).toHaveLength(1);
});

const booked = { appointment: { startTime: 1 } };

test.each<[HomeTriage['primary_care_case'], boolean]>([
  [undefined, true],
  [{ id: 'pc', zelkmd_status: 'none' }, true],
  [{ id: 'pc', zelkmd_status: 'pending' }, true],
  [{ id: 'pc', zelkmd_status: 'pending', scheduled_appointment: booked }, false],
  [{ id: 'pc', zelkmd_status: 'in_progress' }, false],
])('with the primary-care chat %j it is offered: %s', async (primary_care_case, isOffered) => {
  await openWith({ primary_care_case });
  await screen.findByText('Call 911');
  expect([!!screen.queryByText('Get started'), !!screen.queryByText('My health')]).toEqual([isOffered, isOffered]);
});

test.each([
  ['Cough', { chatId: 'c', visitId: 'v', subject: 'cough', unreadCount: 2 }],
  ['Asthma', { chatId: 'pc', userId: 'ana', defaultTab: 0 }],
  ['Get started', { chatId: 'pc', userId: 'ana' }],
])('"%s" opens its chat, also in the second design', async (name, params) => {
  const cough = {
    id: 'c',
    type: 'anamnestic',
    title: 'Cough',
    subject: 'cough',
    unread_messages: 2,
    current_visit: { id: 'v' },
  };
  await openWith(
    {
      primary_care_case: { id: 'pc', zelkmd_status: 'none', care_plan: { health_issues: ['Asthma'] } },
      cases: [cough, { id: 'pc', type: 'primary_care', title: 'Primary care', unread_messages: 0 }],
    },
    true,
  );
  const label = await screen.findByText(name);
  expect(screen.queryByText('Primary care')).toBeNull();
  const navigate = jest.spyOn(NavService, 'navigate').mockImplementation();
  await press(label);
  await waitFor(() => expect(navigate.mock.calls).toEqual([[Routes.AppChat, params]]));
  navigate.mockRestore();
});
