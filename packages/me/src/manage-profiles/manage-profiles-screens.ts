import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    /** A chat's question hands over `onDone`: the child who is added or chosen is the answer, and leads back to the chat. */
    [Routes.ManageProfiles]: {
      mode?: 'add';
      onDone?: (answer: { value: string; display: string | undefined }) => void;
    };
    /** `onAdded` is called once the consents are signed. */
    [Routes.AddProfileSheet]: { asksForSsn?: boolean; onAdded?: (memberId: string) => void };
  }
}

const ManageProfilesScreen = lazyScreen(async () => (await import('./manage-profiles-screen')).ManageProfilesScreen);
const AddProfileSheet = lazyScreen(async () => (await import('./add-profile-sheet')).AddProfileSheet);

export const manageProfilesScreens: ScreenRegistration[] = [
  { name: Routes.ManageProfiles, component: ManageProfilesScreen },
  { name: Routes.AddProfileSheet, component: AddProfileSheet },
];
