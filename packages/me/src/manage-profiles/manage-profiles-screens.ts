import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.ManageProfiles]: { mode?: 'add' };
    [Routes.AddProfileSheet]: { asksForSsn?: boolean };
  }
}

const ManageProfilesScreen = lazyScreen(async () => (await import('./manage-profiles-screen')).ManageProfilesScreen);
const AddProfileSheet = lazyScreen(async () => (await import('./add-profile-sheet')).AddProfileSheet);

export const manageProfilesScreens: ScreenRegistration[] = [
  { name: Routes.ManageProfiles, component: ManageProfilesScreen },
  { name: Routes.AddProfileSheet, component: AddProfileSheet },
];
