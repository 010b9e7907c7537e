import { drawAhead } from '#/navigation/src/draw-ahead';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { memberProvider } from '#/utils/src/members/member-provider';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import { homepageRequest } from '../../home-tab/homepage-request';

const isMainEdition = () => Container.getInstance(Ids.Vezodadev).isZelk;

/** Only the edition's own home tab is fetched. */
export const HomeTab = lazyScreen(async () =>
  isMainEdition()
    ? (await import('../../home-tab/pc-home-tab')).PcHomeTab
    : (await import('../../partner-home-tab/home-tab-2024')).HomeTab2024,
);

/** For a member who is about to get there: fetches the tab and the replies that it waits for, and draws it. */
export async function prepareHome(): Promise<void> {
  memberProvider.expectLoad();
  if (isMainEdition()) homepageRequest.begin();
  await Promise.all([HomeTab.preload(), isMainEdition() && homepageRequest.settled()]);
  if (NavService.getCurrentRouteName() === Routes.Loader) drawAhead(Routes.MainScreenTabsMenu);
}
