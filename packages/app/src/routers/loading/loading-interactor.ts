import type { Store } from '@reduxjs/toolkit';
import { NavService } from '#/navigation/src/nav-service';
import { appState } from '#/platform/src/app-state';
import { engagement } from '#/platform/src/engagement';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { forgetUnfinishedOfOthers } from '#/utils/src/unfinished';
import { logout } from '../../actions/auth';
import { loadingUrlHandlers } from '../../controllers/links/handlers/sets/loading';
import { loadingNotificationHandlers } from '../../controllers/notifications/handlers/sets/loading';
import type { Loader } from '../../loader/loader';
import { shortestShowing } from '../../loader/shortest-showing';
import { prepareHome } from '../../screens/main-tabs/home-tab';
import type { LoginService } from '../../services/live-services';
import { navigateToDirectOnboarding } from '../../services/onboarding/start-onboarding';
import type { RootState } from '../../store/root-reducer';
import { dispatch, getState } from '../../store/store-holder';
import { hasAccount, id, isReady } from '../../store/user/user-selectors';
import { tokens } from '../../utils/encryption-manager/tokens';
import { forgetUser } from '../../utils/logout/forget-user';
import { wasLoggedIn } from '../../utils/logout/last-logged-in-status';
import { finishInterruptedLogin } from '../../workers/finish-interrupted-login';
import { AbstractInteractor } from '../abstract-interactor';
import { memberFlags } from '../member-flags';
import { updateUserConfig } from '../update-user-config';
import { noteFirstLaunch } from './note-first-launch';
import { setAppLocale } from './set-app-locale';
import { showInitErrorIfNeeded } from './show-init-error-if-needed';

/** Shows the loader while it prepares the app, and then decides whether somebody is logged in. */
export class LoadingInteractor extends AbstractInteractor {
  constructor(
    private readonly store: Store<RootState>,
    private readonly loader: Loader,
    private readonly root: LoginService,
  ) {
    super();
  }

  protected async didBecomeActive(): Promise<void> {
    this.handleLinks(loadingUrlHandlers);
    this.handleNotifications(loadingNotificationHandlers);
    const isBlocked = await this.step('loader', () => this.loadApp());
    await this.step('first launch', noteFirstLaunch);
    await this.step('language', keepChosenLocale);
    void this.attempt('region', tellRegion);
    // The loader's screen says why.
    if (isBlocked) return;
    await this.step('interrupted login', finishInterruptedLogin);
    // The service may refuse the stored session meanwhile, which ends this phase.
    const isNextStart = !(await this.step('other tabs', sharedSession.opensBesideOthers));
    await this.attempt('user', () => this.switchToUserState(isNextStart));
    void this.attempt('drafts', forgetUnfinishedOfOthers);
    // The next phase asks again, but late; its first screens may need the answer.
    await this.attempt('client configuration', updateUserConfig);
  }

  /** Resolves with whether this version, or this person, may not use the app. */
  private async loadApp(): Promise<boolean> {
    const { loader } = this;
    NavService.navigate(Routes.Loader, { loader });
    const loading = loader.load(this.store).finally(() => {
      // What is left of the loader's time goes to the member's first screen.
      if (!isLoggedIn() || isBlocked(loader)) return;
      memberFlags.begin();
      void this.attempt('home', prepareHome);
    });
    const [error] = await Promise.all([loading, appState.current() === 'active' && shortestShowing()]);
    const target = ScreenViewTargets.SPLASH_SCREEN;
    void Container.getInstance(Ids.Analytics).trackScreenView(target, { overrideScreenName: target });
    showInitErrorIfNeeded(error);
    return isBlocked(loader);
  }

  /**
   * A guest is logged out at the next start, which a second tab is not. Whoever has not ended the onboarding keeps the
   * tokens, and may go on with it. A member is asked at once for what the account still lacks: nobody else who takes the
   * phone should think that it is logged out.
   */
  private async switchToUserState(isNextStart: boolean): Promise<void> {
    const isGuest = tokens.hasTokens() && isReady(getState());
    if (isLoggedIn() || (isGuest && !isNextStart)) {
      this.root.login(true, false, { searchOnMount: false });
      return;
    }
    // A member whose tokens weren't kept logs in again, and finds what is unfinished.
    const comesBack = hasAccount(getState()) && wasLoggedIn();
    if (isReady(getState()) && isNextStart) await forgetUser(logout(), comesBack);
    else if (isReady(getState()) || !tokens.hasTokens()) dispatch(logout());
    this.root.logout();
    NavService.reset(Routes.Welcome);
    if (tokens.hasTokens() && hasAccount(getState())) {
      void this.attempt('onboarding', () =>
        navigateToDirectOnboarding({ userId: id(getState()), userMissingPLMData: true }),
      );
    }
  }
}

const isBlocked = ({ upgradeRequired, appIsDisabled }: Loader) => upgradeRequired || appIsDisabled;

export function isLoggedIn(): boolean {
  const state = getState();
  return tokens.hasTokens() && isReady(state) && hasAccount(state);
}

async function keepChosenLocale(): Promise<void> {
  const locale = (await getStoredLanguage())?.locale;
  if (locale) setAppLocale(locale);
}

async function tellRegion(): Promise<void> {
  const region = (await getGeoLocation())?.region;
  if (region) engagement.setCustomUserAttribute('geo_region', region);
}
