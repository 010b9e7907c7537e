import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { ModalPage, ModalPageData } from '#/wire/src/messages/chat-content-modal';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.IntroScreen]: IntroParams;
    [Routes.PcWelcomeScreen]: PcWelcomeParams;
    [Routes.PcWelcomeScreenV2]: PcWelcomeParams;
  }
}

export interface IntroParams extends ModalPage {
  /** The member goes on. Closing the screen is the caller's. */
  onDone?: () => void;
  goToUrgentCare?: () => void;
}

export interface PcWelcomeParams extends IntroParams {
  urgentCareCtaButtonTitle?: string;
  urgentCareCtaButton?: string;
  data?: ModalPageData;
}

const IntroScreen = lazyScreen(async () => (await import('./intro-screen')).IntroScreen);
const PcWelcomeScreen = lazyScreen(async () => (await import('./pc-welcome-screen')).PcWelcomeScreen);
const PcWelcomeScreenV2 = lazyScreen(async () => (await import('./pc-welcome-screen-v2')).PcWelcomeScreenV2);

/** Pages with which the server introduces the next step of a chat. */
export const introScreens: ScreenRegistration[] = [
  { name: Routes.IntroScreen, component: IntroScreen },
  { name: Routes.PcWelcomeScreen, component: PcWelcomeScreen },
  { name: Routes.PcWelcomeScreenV2, component: PcWelcomeScreenV2 },
];
