import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { atMost } from '#/utils/src/async/at-most';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession } from '#/utils/src/async/session-scope';
import { untilReconnected } from '#/utils/src/async/until-reconnected';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { HomeButton } from '#/wire/src/home';
import { setHasUCOnlyFlag, setPayerAlias } from '../actions/user/user-actions';
import { mix } from '../api/mix';
import { dispatch } from '../store/store-holder';
import { homepageRequest } from './homepage-request';

const log = createLogger('app/src/home-tab/pc-home-model');

/** In milliseconds. Care options that didn't load are asked for again, after ever longer pauses, or with the connection. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** What the main edition's home tab asks for when it opens. */
export class PcHomeModel {
  buttons: HomeButton[] | 'loading' | 'failed' = homepageRequest.peek()?.homepage?.buttons ?? 'loading';
  /** Until then the store's chats are those of the app's last run. */
  hasHomepage = false;
  private readonly loads = new NewestRun();

  constructor() {
    makeObservable(this, { buttons: observableRef, hasHomepage: observable, load: action });
  }

  open(): void {
    Container.getInstance(Ids.ATT)
      .requestPermission()
      .catch((error) => log.warn('The tracking permission was not asked for', error));
    this.load();
  }

  /** Somebody turns to the tab once more. What is shown stays until the answer is here. */
  refresh(): void {
    if (this.hasHomepage || this.buttons === 'failed') this.load();
  }

  /** The requests go side by side, and each answer is shown as it comes. */
  load(): void {
    const [isNewest, isSameUser] = [this.loads.start(), inThisSession()];
    const isWanted = () => isNewest() && isSameUser();
    if (this.buttons === 'failed') this.buttons = 'loading';
    void this.loadHomepage(isWanted);
    loadEligibility(isWanted).catch((error) => log.error('error while fetching eligibility', error));
  }

  dispose(): void {
    this.loads.drop();
  }

  private async loadHomepage(isWanted: () => boolean, pause = FIRST_PAUSE): Promise<void> {
    try {
      const { storeCases, homepage } = await homepageRequest.take();
      if (!isWanted()) return;
      try {
        storeCases(homepage.cases);
      } catch (error) {
        log.error('error while fetching chats', error);
      }
      runInAction(() => {
        this.hasHomepage = true;
        this.buttons = homepage.buttons ?? 'failed';
      });
    } catch (error) {
      log.error('The home page can not be read', error);
      if (!isWanted()) return;
      if (!Array.isArray(this.buttons)) runInAction(() => (this.buttons = 'failed'));
      await atMost(pause, untilReconnected());
      if (isWanted()) await this.loadHomepage(isWanted, Math.min(2 * pause, LONGEST_PAUSE));
    }
  }
}

async function loadEligibility(isWanted: () => boolean): Promise<void> {
  const eligibility = await mix.getEligibility();
  if (!eligibility || !isWanted()) return;
  const { payer, flags } = eligibility.coverageDetails ?? {};
  dispatch(setPayerAlias(payer?.alias));
  dispatch(setHasUCOnlyFlag(flags?.includes('VIRTUAL_URGENT_CARE') ?? false));
}
