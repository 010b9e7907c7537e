import type { ScreenComponent, ScreenMetadata } from '#/navigation/src/screen-entry';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

interface CommonScreen {
  name: string;
  component: ScreenComponent;
  metadata: ScreenMetadata;
}

const WebViewScreen = lazyScreen(async () => (await import('./web-view/web-view-screen')).WebViewScreen);
const UpdateZelk = lazyScreen(async () => (await import('./maintenance/update-zelk')).UpdateZelk);
const PickerScreen = lazyScreen(async () => (await import('./pickers/picker-screen')).PickerScreen);
const QuestionConsent = lazyScreen(async () => (await import('./consent/question-consent')).QuestionConsent);
const QuestionDisclaimer = lazyScreen(async () => (await import('./consent/question-disclaimer')).QuestionDisclaimer);
const InfoDisclaimer = lazyScreen(async () => (await import('./consent/info-disclaimer')).InfoDisclaimer);

const drawer = { isTransparentModal: true };

/** Screens of the root stack that several features open by route. */
export const commonScreens: CommonScreen[] = [
  { name: Routes.WebviewCard, component: WebViewScreen, metadata: {} },
  { name: Routes.WebviewModal, component: WebViewScreen, metadata: { specialTransition: 'fadeInFromCenter' } },
  { name: Routes.UpdateZelk, component: UpdateZelk, metadata: {} },
  { name: Routes.PickerScreen, component: PickerScreen, metadata: drawer },
  { name: Routes.QuestionConsent, component: QuestionConsent, metadata: drawer },
  { name: Routes.QuestionDisclaimer, component: QuestionDisclaimer, metadata: drawer },
  { name: Routes.PlexaDisclaimer, component: InfoDisclaimer, metadata: drawer },
];
