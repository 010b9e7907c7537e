import { act } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { renderApp } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { Themed } from '#/zelkui/src/test/themed';
import '../../store/store';
import { launchPellorUpdateSigninSignupWizard, launchSignupWizard } from './wizard-launchers';

const Plain = () => null;
const callbacks = { onDone: () => {}, onCancel: () => {} };

test.each([
  ['a new user', launchSignupWizard, {}, { mode: 'signup' }],
  ['nobody that the app knows', launchPellorUpdateSigninSignupWizard, {}, { secondary: 'guest' }],
  [
    'somebody who was here before',
    launchPellorUpdateSigninSignupWizard,
    { metadata: { loginFlow: true } },
    { secondary: 'guest', mode: 'signin', loginFlow: true },
  ],
])('the dialog of %s hears from the wizard', async (_, launch, parameters, expected) => {
  provideContent();
  await renderApp({ [Routes.Welcome]: { component: Plain }, [Routes.SignupLoginWizard]: { component: Plain } }, Themed);
  await act(async () => launch({ ...parameters, ...callbacks }));
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ params: { ...expected, ...callbacks } });
});
