import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { QuestionnaireParams } from './questionnaire-params';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Questionnaire]: QuestionnaireParams;
    [Routes.BhResults]: { chatId?: string; completion?: number; onDone: () => void };
  }
}

const QuestionnaireScreen = lazyScreen(async () => (await import('./screen/questionnaire-screen')).QuestionnaireScreen);
const BhResults = lazyScreen(async () => (await import('./bh-results/bh-results')).BhResults);

export const questionnaireScreens: ScreenRegistration[] = [
  // A swipe back would leave the whole questionnaire where the member means the question before.
  { name: Routes.Questionnaire, component: QuestionnaireScreen, options: { gestureEnabled: false } },
  { name: Routes.BhResults, component: BhResults },
];
