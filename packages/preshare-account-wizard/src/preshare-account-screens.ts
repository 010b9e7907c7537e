import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { WizardParams } from './create-wizard';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.PreshareAccountWizard]: WizardParams & Required<Pick<WizardParams, 'screenList'>>;
  }
}

const PreshareAccountWizard = lazyScreen(async () => (await import('./preshare-account-wizard')).PreshareAccountWizard);

export const preshareAccountScreens: ScreenRegistration[] = [
  { name: Routes.PreshareAccountWizard, component: PreshareAccountWizard },
];
