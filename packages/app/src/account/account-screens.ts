import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

export interface AccountParams {
  /** The form for communication preferences: no payments, and no way in or out of the account. */
  hideMultiIntent?: boolean;
  showNotifications?: boolean;
}

export interface SettingsParams {
  hideLanguage?: boolean;
  hideNotifications?: boolean;
  hideTOS?: boolean;
  /** Offers a guest to leave, and a member to delete the account. */
  showLogout?: boolean;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Account]: AccountParams;
    [Routes.Settings]: SettingsParams;
    [Routes.MembershipAndPayments]: undefined;
  }
}

const Account = lazyScreen(async () => (await import('./account-screen')).AccountScreen);
const Settings = lazyScreen(async () => (await import('../settings/settings-screen')).SettingsScreen);
const MembershipAndPayments = lazyScreen(async () => (await import('./membership-and-payments')).MembershipAndPayments);

export const accountScreens: ScreenRegistration[] = [
  { name: Routes.Account, component: Account },
  { name: Routes.Settings, component: Settings },
  { name: Routes.MembershipAndPayments, component: MembershipAndPayments },
];
