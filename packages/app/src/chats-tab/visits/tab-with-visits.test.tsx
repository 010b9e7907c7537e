import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigateToIntentChat } from '#/common-components/src/intent-search/intent-chats';
import { NavService } from '#/navigation/src/nav-service';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { appointmentOf, moveTo } from '../../../../../local-backend/src/visits/appointments';
import { refreshChatList } from '../../routers/logged-in/refresh-chat-list';
import { ChatsTabVisitIntake } from './chats-tab-visit-intake';

const CHATS = 'GET /main/api/v2/chats';
const SLOW = { timeout: 15_000 };

const switchTo = (id: string) => settle(() => memberProvider.setActiveMemberById(id));
const isDrawn = (text: string) => screen.queryByText(text, { includeHiddenElements: true }) !== null;

async function openTab(...flags: string[]) {
  await logIn('ana');
  memberProvider.setMainMemberActive();
  for (const flag of flags) fakeFeatureFlagClient.set(flag, true);
  await renderScreen(<ChatsTabVisitIntake />);
}

test('a slow reply for the former member is dropped', async () => {
  await openTab();
  const release = backend.hold(CHATS, { times: 1 });
  await switchTo('leo');
  expect(isDrawn('Sinus pain')).toBe(false);
  await switchTo('ana-member');
  await release();
  expect(screen.getByText('Sinus pain')).toBeOnTheScreen();
  expect(isDrawn('Asthma check')).toBe(false);
});

test('a failed load keeps the member’s own list, but never shows another member’s', async () => {
  await openTab();
  await settle(() => NavService.navigate(Routes.UpdateZelk));
  const mend = backend.fail(CHATS, 400);
  await settle(() => NavService.back());
  expect(screen.getByText('Sinus pain')).toBeOnTheScreen();

  await switchTo('leo');
  expect(isDrawn('Sinus pain')).toBe(false);
  mend();
  await press(screen.getByText('Try again'));
  expect(screen.getByText('Asthma check')).toBeOnTheScreen();
});

test.each([
  ['wendril', 'ana-member', 'Leo', 'leo'],
  ['wendril', 'leo', 'Me', 'ana-member'],
  ['zelk', 'ana-member', 'Leo', 'ana-member'],
])(
  'in %s, on %s’s tabs, a new chat that is about “%s” stays open, and the tabs are %s’s afterwards',
  async (edition, former, patient, active) => {
    fakeConfiguration.switchEdition(edition);
    await openTab();
    await switchTo(former);
    const complaint = { id: '108', label: 'Rash', type: 'symptom' } as const;
    await settle(() => navigateToIntentChat([complaint], { member_id: 'ana-member' }));
    await press(await screen.findByText(patient, {}, SLOW));
    expect(await screen.findByText(/is any of this happening/, {}, SLOW)).toBeOnTheScreen();
    expect(memberProvider.activeMember?.id).toBe(active);
    expect(NavService.getCurrentRouteName()).toBe(Routes.AppChat);
    await settle(() => NavService.back());
    expect(isDrawn('Rash')).toBe(edition === 'wendril');
  },
);

test('while a chat adds another child, the tabs stay those of whoever was active', async () => {
  fakeConfiguration.switchEdition('wendril');
  await openTab();
  await switchTo('leo');
  const initChatData = { type: 'member_onboarding' } as const;
  await settle(() => NavService.navigate(Routes.MemberOnboardingChat, { initChatData }));
  fireEvent.changeText(await screen.findByPlaceholderText('First name', {}, SLOW), 'Noah');
  await press(screen.getByLabelText('Send'));
  expect(await screen.findByText(/What sex were they assigned/, {}, SLOW)).toBeOnTheScreen();
  expect(memberProvider.activeMember?.id).toBe('leo');
});

test('a follow-up is listed behind "Show more", and a booked visit asks for the scheduler', async () => {
  await openTab('show-followups-on-chats-tab');
  expect(isDrawn('High blood pressure')).toBe(false);
  for (const button of screen.getAllByText('Show more')) await press(button);
  expect(screen.getByText('CHECK-IN')).toBeOnTheScreen();

  const navigate = jest.spyOn(NavService, 'navigate');
  await press(screen.getByText('High blood pressure'));
  await waitFor(() =>
    expect(navigate).toHaveBeenCalledWith(
      Routes.ScheduleAppointmentV2,
      expect.objectContaining({ appointmentId: 'appointment-follow-up', referrer: 'chats_tab' }),
    ),
  );
});

test('"JOIN VISIT" opens the visit that it speaks of, also where the same case has a newer one', async () => {
  const due = appointmentOf('ana', 'appointment-chat-visit-today');
  moveTo(due.record, Date.now());
  const { record } = appointmentOf('ana', 'appointment-chat-visit-next-week');
  Object.assign(record, { extension: due.record.extension, created: new Date().toISOString() });
  await openTab();
  const navigate = jest.spyOn(NavService, 'navigate').mockClear();
  await press(screen.getByText('JOIN VISIT'));
  const visit = expect.objectContaining({ appointmentId: due.record.id });
  await waitFor(() => expect(navigate).toHaveBeenCalledWith(Routes.ScheduleAppointmentV2, visit));
});

test.each([
  ['the chat of a visit that has ended, also where the next one is booked', Routes.AppChat, 'clinician/$/end', {}],
  [
    'the chat of a booked visit in which the clinician has just asked something',
    Routes.AppChat,
    'clinician/$/send/pharmacy-request',
    {},
  ],
  [
    'the chat of a booked visit in which the clinician has just given advice',
    Routes.AppChat,
    'chats/$/messages',
    {
      messages: [
        { type: 'text', source: 'clinician.advice', provider_type: 'doctor', data: { text: 'Please <b>rest</b>.' } },
      ],
    },
  ],
  [
    'the page of a booked visit in which the interviewer has just said thanks',
    Routes.ScheduleAppointmentV2,
    'chats/$/messages',
    { messages: [{ type: 'text', data: { text: 'Thank you.' } }] },
  ],
])('a row with unread messages opens %s', async (_, route, happen, body) => {
  await backend.control(`POST /${happen.replace('$', 'chat-visit-today')}`, body);
  await openTab();
  const navigate = jest.spyOn(NavService, 'navigate').mockClear();
  await press(screen.getByRole('button', { name: 'Migraine, Unread messages' }));
  const chat = expect.objectContaining({ chatId: 'chat-visit-today' });
  await waitFor(() => expect(navigate).toHaveBeenCalledWith(route, chat));
});

test('a teenager’s past visit gives way to a note, until the clinician warns of something in it', async () => {
  fakeConfiguration.switchEdition('wendril');
  const visit = { owner: 'ana', memberId: 'maya', title: 'Acne', visitType: 'virtual_doctor', status: 'closed' };
  const { id } = await backend.control<{ id: string }>('POST /chats', visit);
  fakeFeatureFlagClient.set('enable-peds-picker', true);
  await openTab('hide-past-visits-chats-peds');
  expect(isDrawn('For Maya · Acne')).toBe(false);
  await switchTo('maya');
  expect(screen.getByText(/Some earlier visits are private to Maya/)).toBeOnTheScreen();
  expect(isDrawn('Acne')).toBe(false);

  const warning = { type: 'text', source: 'virtual_doctor', data: { text: 'Please don’t take it any more.' } };
  await backend.control(`POST /chats/${id}/messages`, { messages: [warning] });
  await switchTo('ana-member');
  await settle(refreshChatList);
  expect(screen.getByText('For Maya · Acne')).toBeOnTheScreen();
  await switchTo('maya');
  expect(screen.getByText('Acne')).toBeOnTheScreen();
});

test('a visit whose deletion fails comes back, and goes at the second try', async () => {
  await openTab('enable-chats-tab-delete-visit-intake-button');
  backend.fail('DELETE /main/api/v2/chats', 400, { times: 1 });
  await press(await screen.findByLabelText('Delete Migraine', {}, SLOW));
  await press(await screen.findByTestId('chat.delete.confirm'));
  await screen.findByText(/couldn’t delete/, {}, SLOW);
  await press(await screen.findByLabelText('Delete Migraine', {}, SLOW));
  await press(await screen.findByTestId('chat.delete.confirm'));
  await waitFor(() => expect(isDrawn('Migraine')).toBe(false), SLOW);
  await settle();
  expect(await backend.control('GET /chats')).not.toContainEqual(expect.objectContaining({ title: 'Migraine' }));
});

test('a double tap on the care team’s row starts one chat', async () => {
  await openTab();
  await switchTo('leo');
  const row = screen.getByTestId('message-concierge-button');
  const navigate = jest.spyOn(NavService, 'navigate').mockClear();
  await settle(() => {
    fireEvent.press(row);
    fireEvent.press(row);
  });
  const initChatData = { type: 'care_team', subject: 'care_team_chat', source: 'app', member_id: 'leo' };
  expect(navigate.mock.calls).toEqual([[Routes.AppChat, { chatType: 'care_team', initChatData }]]);
});

test('a visit that is booked after "Show more" is listed, too', async () => {
  await openTab();
  for (const button of screen.getAllByText('Show more')) await press(button);
  await backend.control('POST /chats', {
    owner: 'ana',
    title: 'New rash',
    caseId: 'case-new-rash',
    status: 'in_progress',
    messages: [{ type: 'text', data: { text: 'Hello' } }],
  });
  await settle(() => NavService.navigate(Routes.UpdateZelk));
  await settle(() => NavService.back());
  expect(await screen.findByText('New rash')).toBeOnTheScreen();
  expect(isDrawn('Primary care')).toBe(true);
});
