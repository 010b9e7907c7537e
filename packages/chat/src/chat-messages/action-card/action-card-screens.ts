import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { AssessmentResultParams } from './assessment-result-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.AssessmentResult]: AssessmentResultParams;
  }
}

const AssessmentResultScreen = lazyScreen(
  async () => (await import('./assessment-result-screen')).AssessmentResultScreen,
);

export const actionCardScreens: ScreenRegistration[] = [
  { name: Routes.AssessmentResult, component: AssessmentResultScreen },
];
