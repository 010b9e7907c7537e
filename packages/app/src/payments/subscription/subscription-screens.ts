import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Subscription]: undefined;
  }
}

const SubscriptionManage = lazyScreen(
  async () => (await import('./subscription-manage-screen')).SubscriptionManageScreen,
);

export const subscriptionScreens: ScreenRegistration[] = [{ name: Routes.Subscription, component: SubscriptionManage }];
