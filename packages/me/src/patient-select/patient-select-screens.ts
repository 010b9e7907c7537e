import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    /** The screen stays open: what the callback opens lies on top of it. */
    [Routes.IntakeProfilePicker]: {
      onSelectProfile: (memberId: string) => void | Promise<void>;
      /** Leaves the account holder out. */
      isForChild?: boolean;
    };
  }
}

const component = lazyScreen(async () => (await import('./pre-intake-patient-select')).PreIntakePatientSelect);

export const patientSelectScreens: ScreenRegistration[] = [{ name: Routes.IntakeProfilePicker, component }];
