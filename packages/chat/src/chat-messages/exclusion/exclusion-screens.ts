import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.ExclusionExplanation]: ExclusionContent;
  }
}

export interface ExclusionContent {
  headerTitle?: string;
  titleText?: string;
  /** Markdown. */
  mainContent?: string;
  primaryButton?: string;
  secondaryButton?: string;
  exploreResourcesUrl?: string;
}

const ExclusionScreen = lazyScreen(async () => (await import('./exclusion-screen')).ExclusionScreen);

export const exclusionScreens: ScreenRegistration[] = [
  // The chat below is over, so no swipe leads back into it.
  { name: Routes.ExclusionExplanation, component: ExclusionScreen, options: { gestureEnabled: false } },
];
