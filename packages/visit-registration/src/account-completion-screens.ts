/*
 * Registers two screens with navigation by route, adds the parameter types of both routes to the
 * shared RouteParams, and loads the screens' code through a lazy wrapper.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { FlowParams } from '#/utils/src/flow-manager/stage-routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { PreVisitPrepParams } from './pre-visit-prep/pre-visit-prep-params';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.PreVisitPrep]: PreVisitPrepParams;
    [Routes.MedicalHistorySyncPrep]: FlowParams & { screen?: string; params?: FlowParams };
  }
}

/**
 * The name is checked against what flow-stacks exports; the type-only import there loads nothing
 * at run time.
 */
const lazy = (name: keyof typeof import('./flow-stacks')) =>
  lazyScreen(async () => (await import('./flow-stacks'))[name]);

export const accountCompletionScreens: ScreenRegistration[] = [
  { name: Routes.PreVisitPrep, component: lazy('PreVisitPrep') },
  { name: Routes.MedicalHistorySyncPrep, component: lazy('MedicalHistorySyncPrep') },
];
