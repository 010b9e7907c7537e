import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { AllLabTestsParams } from './labs/all-lab-tests';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.AllLabTests]: AllLabTestsParams;
  }
}

const AllLabTests = lazyScreen(async () => (await import('./labs/all-lab-tests')).AllLabTests);

export const carePlanTabScreens: ScreenRegistration[] = [{ name: Routes.AllLabTests, component: AllLabTests }];
