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
import { OthersVisits } from '../visit-banner/others-visits';

const PASSED = 'Your visit’s time has passed';

beforeEach(async () => {
  fakeConfiguration.switchEdition('wendril');
  await logIn('ana');
});

test.each<[inMinutes: number, card: string | RegExp, opened: string | RegExp, control: string]>([
  [60, /^Visit on/, 'You’re all set!', 'Close'],
  [5, 'It’s time for your visit', /time for your appointment/, 'Join'],
  [-20, PASSED, PASSED, 'Reschedule'],
  [-45, PASSED, PASSED, 'Reschedule'],
])('the card and what it opens say the same of a child’s visit in %d minutes', async (inMinutes, ...says) => {
  const [card, opened, control] = says;
  await backend.control('POST /chats/chat-child-visit/booking', { inMinutes });
  await settle(refreshChatList);
  await renderScreen(<OthersVisits />);
  await press((await screen.findAllByText(card))[0]!);
  expect(await screen.findByText(opened)).toBeOnTheScreen();
  expect(await screen.findByText(control)).toBeOnTheScreen();
});

test('without a connection a child’s visit is told by the name that the phone remembers', async () => {
  await backend.control('POST /chats/chat-child-visit/booking', { inMinutes: 60 });
  await settle(refreshChatList);
  memberProvider.clear();
  backend.fail('/*', 'offline');
  await settle(() => memberProvider.addMembersToStore());
  await renderScreen(<OthersVisits />);
  expect(await screen.findByText(/^For Leo/)).toBeOnTheScreen();
});

test.each([
  ['is under way', 'in_progress', 'Your visit is in progress'],
  ['is over', 'closed', 'New message'],
])('a parent is led to the chat of a child’s visit that %s', async (_, status, card) => {
  const visit = { visitType: 'virtual_doctor', status, messages: [{ type: 'text', data: { text: 'Hi' } }] };
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', memberId: 'leo', ...visit });
  await settle(refreshChatList);
  await renderScreen(<OthersVisits isDueOnly />);
  await press(await screen.findByText(card));
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ chatId: id });
});

test.each(Object.entries({ HomeTab2024, ChatsTabVisitIntake, CarePlanTab, ProfileTab }))(
  'a partner’s %s shows a parent’s visit that is under way while a child’s profile is open',
  async (_, Tab) => {
    await memberProvider.setActiveMemberById('leo');
    await renderScreen(<Tab />);
    const agreement = screen.queryByText('I understand');
    if (agreement) await press(agreement);
    expect(await screen.findByText('Your visit is in progress')).toBeOnTheScreen();
    expect(screen.getAllByText(/^For Ana/)[0]).toBeOnTheScreen();
  },
);

test('the first visit of a new chat is for whoever its answers named', async () => {
  fakeConfiguration.switchEdition('zelk');
  dispatch(setActiveChatData({ chatId: 'new', memberId: 'leo', chiefCaseId: 'case-child-visit' }));
  await renderRoute(Routes.ScheduleAppointment, { chatId: 'new' });
  expect(await screen.findByText('For Leo')).toBeOnTheScreen();
  await screen.findByText('Your provider');
  expect(backend.requests('GET /patient/patient/v1/cases/case-child-visit/timeslots')).toHaveLength(1);
});
