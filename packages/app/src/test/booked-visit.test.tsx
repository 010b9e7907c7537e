import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { setActiveChatData } from '../actions/chats';
import { CarePlanTab } from '../care-plan-tab/care-plan-tab';
import { ChatsTabVisitIntake } from '../chats-tab/visits/chats-tab-visit-intake';
import { HomeTab2024 } from '../partner-home-tab/home-tab-2024';
import { ProfileTab } from '../profile-tab/profile-tab';
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import { dispatch } from '../store/store-holder';
import { UpcomingVisits } from '../visit-banner/upcoming-visits';

const AHEAD = /^Visit on/;
const NOW = 'It’s time for your visit';
const PASSED = 'Your visit’s time has passed';

// In the main edition the card leads to the visit's chat, and in a partner's to its front desk.
test.each<[edition: string, inMinutes: number, card: string | RegExp, opened: string | RegExp, control: string]>([
  ['zelk', 60, AHEAD, /^Visit scheduled for/, 'Change'],
  ['zelk', 5, NOW, /^It's time to check in/, 'Check in'],
  ['zelk', -20, PASSED, PASSED, 'Choose a new time'],
  ['zelk', -45, PASSED, PASSED, 'Choose a new time'],
  ['wendril', 60, AHEAD, 'You’re all set!', 'Close'],
  ['wendril', 5, NOW, /time for your appointment/, 'Join'],
  ['wendril', -20, PASSED, PASSED, 'Reschedule'],
  ['wendril', -45, PASSED, PASSED, 'Reschedule'],
])('in %s the card and what it opens say the same of a visit in %d minutes', async (edition, inMinutes, ...says) => {
  const [card, opened, control] = says;
  fakeConfiguration.switchEdition(edition);
  await logIn('ana');
  await backend.control('POST /chats/chat-visit-today/booking', { inMinutes });
  await settle(refreshChatList);
  await renderScreen(<UpcomingVisits />);
  await press((await screen.findAllByText(card))[0]!);
  expect(await screen.findByText(opened)).toBeOnTheScreen();
  expect(await screen.findByText(control)).toBeOnTheScreen();
});

test('a child’s visit that is under way is found beside the parent’s, and leads to its chat', async () => {
  await logIn('ana');
  const live = {
    visitType: 'virtual_doctor',
    status: 'in_progress',
    messages: [{ type: 'text', data: { text: 'Hi' } }],
  };
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', memberId: 'leo', ...live });
  await settle(refreshChatList);
  await renderScreen(<UpcomingVisits />);
  await press(await screen.findByText('Your visit is in progress'));
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ chatId: id });
});

test('a partner’s parent is told what a clinician has written about a child whose visit is over', async () => {
  fakeConfiguration.switchEdition('wendril');
  await logIn('ana');
  const over = { visitType: 'virtual_doctor', status: 'closed', messages: [{ type: 'text', data: { text: 'Hi' } }] };
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', memberId: 'leo', ...over });
  await settle(refreshChatList);
  await renderScreen(<UpcomingVisits isOthersOnly />);
  await press(await screen.findByText('New message'));
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ chatId: id });
});

test.each(Object.entries({ HomeTab2024, ChatsTabVisitIntake, CarePlanTab, ProfileTab }))(
  'a partner’s %s shows a parent’s visit that is under way while a child’s profile is open',
  async (_, Tab) => {
    fakeConfiguration.switchEdition('wendril');
    await logIn('ana');
    await memberProvider.setActiveMemberById('leo');
    await renderScreen(<Tab />);
    const agreement = screen.queryByText('I understand');
    if (agreement) await press(agreement);
    expect(await screen.findByText('Your visit is in progress')).toBeOnTheScreen();
    expect(screen.getAllByText(/^For Ana/)[0]).toBeOnTheScreen();
  },
);

test('the first visit of a new chat is for whoever its answers named', async () => {
  await logIn('ana');
  dispatch(setActiveChatData({ chatId: 'new', memberId: 'leo', chiefCaseId: 'case-child-visit' }));
  await renderRoute(Routes.ScheduleAppointment, { chatId: 'new' });
  expect(await screen.findByText('For Leo')).toBeOnTheScreen();
  await screen.findByText('Your provider');
  expect(backend.requests('GET /patient/patient/v1/cases/case-child-visit/timeslots')).toHaveLength(1);
});
