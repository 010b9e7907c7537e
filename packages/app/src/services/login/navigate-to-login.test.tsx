import { act } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { renderApp } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { Themed } from '#/zelkui/src/test/themed';
import { setUserData } from '../../actions/user/user-actions';
import { store } from '../../store/store';
import { navigateToLogin } from './navigate-to-login';

const Plain = () => null;

test.each([
  ['IL', 'he-IL', Routes.WelcomeChat, { loginFlow: true, initChatData: { type: 'login', subject: 'onboarding' } }],
  ['IL', 'en-US', Routes.SignupLoginWizard, { params: { mode: 'signin', secondary: 'guest' } }],
])('a login begins in %s and %s at %s', async (country, locale, route, params) => {
  provideContent();
  store.dispatch(setUserData({ profile: { geo: { country } }, settings: { locale } }));
  await renderApp(
    {
      [Routes.Welcome]: { component: Plain },
      [Routes.WelcomeChat]: { component: Plain },
      [Routes.SignupLoginWizard]: { component: Plain },
    },
    Themed,
  );
  await act(async () => navigateToLogin());
  expect(NavService.getCurrentRoute()).toMatchObject({ name: route, params });
});
