import { NavService } from '#/navigation/src/nav-service';
import { fakeSharing } from '#/platform/src/sharing/fake';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { updateUser } from '../../actions/user/user-actions';
import { dispatch, getState } from '../../store/store-holder';
import { provideLoginService } from '../live-services';
import { QuestionFooterBridge } from './question-footer-bridge';

provideContent({ 'sharezelk.url': 'https://app.example.com' });
provideService(Ids.UserProvider, { userId: 'ana' });
provideService(Ids.Analytics, { trackButtonPress: jest.fn(), trackFunnelEvent: jest.fn() });
const engagement = provideService(Ids.Appboy, {
  setFirstName: jest.fn(),
  setGender: jest.fn(),
  setCustomUserAttribute: jest.fn(),
});
const phases = { login: jest.fn(), logout: jest.fn() };
provideLoginService(phases);
const navigate = jest.spyOn(NavService, 'navigate').mockImplementation();

beforeAll(() => import('../../store/store'));

const choose = (name: string) => new QuestionFooterBridge().handleSideEffect(name);

test('the end of the onboarding opens the app, and then the assessment that was chosen', async () => {
  dispatch(updateUser({ name: ' Ana Rivera', profile: { gender: 'female', dob: "1987-03-04'T'00:00:00.000000" } }));
  await expect(choose('tamsicAssessment')).resolves.toBe(true);
  expect(getState().user.completedOnboarding).toBe(true);
  expect(phases.login).toHaveBeenCalledWith(false, true, { searchOnMount: false });
  expect(engagement.setFirstName).toHaveBeenCalledWith('Ana');
  expect(engagement.setCustomUserAttribute).toHaveBeenCalledWith('birth_year', 1987);
  expect(navigate).not.toHaveBeenCalled();
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(navigate).toHaveBeenCalledWith('app_chat', {
    initChatData: expect.objectContaining({ subject: 'protocol', flags: { seeking_referral: false } }),
  });
});

test('sharing the app deals with the option, also when nothing is shared', async () => {
  await expect(choose('share_app')).resolves.toBe(true);
  expect(fakeSharing.shared).toMatchObject([{ url: 'https://app.example.com' }]);
  fakeSharing.error = new Error('closed');
  await expect(choose('share_app')).resolves.toBe(true);
});

test.each(['openSettings', 'sendLocation', 'open_zelkmd', 'unheard-of', 'constructor'])(
  'an option with %s still sends its answer',
  async (name) => {
    expect(await choose(name)).toBeFalsy();
  },
);
