import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeSharing } from '#/platform/src/sharing/fake';
import { Routes } from '#/services/src/routes';
import { logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { setChats } from '../../../actions/chats';
import { dispatch } from '../../../store/store-holder';

const follow = (query: string) => settle(() => fakeLinks.receive(`invalid.zelk.redurivore://?${query}`));

beforeEach(async () => {
  await logIn('ana');
  await renderApp();
});

test('each link asks for its screen, and one that names nothing known for none', async () => {
  await settle(
    () =>
      void dispatch(
        setChats([
          {
            id: 'chat-new',
            type: 'anamnestic',
            subject: 'erectile_dysfunction',
            unread_messages: 0,
            chief_case_id: 'case-new',
          },
        ]),
      ),
  );
  const navigate = jest.spyOn(NavService, 'navigate').mockImplementation(() => {});
  const treatment = Routes.TreatmentPlanNavigation;
  for (const [query, route, params] of [
    ['add_child=true', Routes.MemberOnboardingChat, { initChatData: { type: 'member_onboarding' } }],
    ['corona=false&covid_menu=true', Routes.AppChat, { initChatData: { subject: 'protocol' } }],
    ['covid_map=true', Routes.HomeTab],
    ['questionnaire=ED_ASSESSMENT', Routes.Questionnaire, { chatId: 'chat-new', questionnaire_type: 'ed_assessment' }],
    ['questionnaire=bh_assessment'],
    ['questionnaire=sleep&chatId=chat-new'],
    ['treatment_type=erectile-dysfunction', treatment, { chiefCaseId: 'case-new', chatId: 'chat-new' }],
    ['treatment_type=birth-control&chief_case_id=c', treatment, { chatId: undefined, symptomCode: 'birth_control' }],
    ['treatment_type=birth-control'],
    ['treatment_type=birth-control&chat_id=unknown'],
    ['treatment_type=weight-loss&chief_case_id=c'],
    ['webflow=ed', Routes.AppChat, { chatId: 'chat-new' }],
    ['webflow=bh_refill'],
    ['webflow=unknown'],
    ['health_profile=true&primaryMember=true', Routes.MeSection],
  ] as const) {
    navigate.mockClear();
    await follow(query);
    const [asked, given = {}] = navigate.mock.lastCall ?? [];
    expect({ query, asked, given }).toMatchObject({ asked: route, given: params ?? {} });
  }
  navigate.mockRestore();
});

test('no child is added while the account can’t be opened for children', async () => {
  backend.fail('PATCH /main/api/v2/users');
  await follow('add_child=true');
  expect(NavService.getCurrentRoute()?.name).toBe(Routes.HomeTab);
});

test('a campaign without texts of its own shares the usual invitation, and only a known channel is recorded', async () => {
  await follow('sharezelk=1&campaign=spring&source=sms');
  await follow('source=push');
  await waitFor(() => expect(fakeSharing.shared).toMatchObject([{ title: 'Share the app' }]));
  expect(trackedEvents().flatMap(({ source }) => source ?? [])).toEqual(['sms']);
});

test('the chat for health questions has its disclaimer once, and the tabs stay below it', async () => {
  const stack = () => NavService.getState()?.routes.map(({ name }) => name) ?? [];
  const followCard = () => settle(() => fakeLinks.receive('invalid.zelk.redurivore://app/knowledge-agent-popup'));
  const tabs = stack();
  await followCard();
  await fireEvent.press(await screen.findByRole('button', { name: /^Got it/ }));
  await waitFor(() => expect(stack()).toEqual([...tabs, Routes.AppChat]));
  await settle(() => NavService.back());
  await followCard();
  await waitFor(() => expect(stack()).toEqual([...tabs, Routes.AppChat]));
});

test('a double tap on the disclaimer’s button starts one chat', async () => {
  await settle(() => fakeLinks.receive('invalid.zelk.redurivore://app/knowledge-agent-popup'));
  const button = await screen.findByRole('button', { name: /^Got it/ });
  const replace = jest.spyOn(NavService, 'replaceCurrent');
  await settle(() => {
    void fireEvent.press(button);
    void fireEvent.press(button);
  });
  await waitFor(() => expect(NavService.getCurrentRoute()?.name).toBe(Routes.AppChat));
  await settle();
  expect(replace).toHaveBeenCalledTimes(1);
  replace.mockRestore();
});
