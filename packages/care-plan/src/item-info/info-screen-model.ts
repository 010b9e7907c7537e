/*
 * Keeps the title and description of one item in observable state, together with a flag for
 * loading. A fetch registers as a run and writes its result just while it is the newest, so a slow
 * reply for one item can't replace the texts of a later one.
 */
import { action, makeObservable, observable, runInAction } from 'mobx';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { carePlanService } from '../api/care-plan-service';

const log = createLogger('care-plan/src/item-info/info-screen-model');

/** The texts of a care plan's item, for whoever opens its screen without them. */
export class InfoScreenModelImplementation {
  title = '';
  description = '';
  isLoading = false;
  private readonly loads = new NewestRun();

  constructor() {
    makeObservable(this, { title: observable, description: observable, isLoading: observable, clear: action });
  }

  async fetchData(carePlanId: string, itemId: string): Promise<void> {
    const isNewest = this.loads.start();
    runInAction(() => (this.isLoading = true));
    try {
      const { name, description } = await carePlanService.getCarePlanItemInfo(carePlanId, itemId);
      // After the await the code is outside any action, so the change is wrapped again; both texts
      // change in one step.
      if (isNewest()) runInAction(() => Object.assign(this, { title: name, description }));
    } catch (error) {
      // A failure ends here: the caller's promise still resolves, and the texts stay as they were.
      log.error('failed to fetch info data', error);
    } finally {
      // An overtaken run leaves the flag alone, since the newer one is still loading.
      if (isNewest()) runInAction(() => (this.isLoading = false));
    }
  }

  clear(): void {
    // Runs under way are dropped first, so that their replies don't fill the emptied texts again.
    this.loads.drop();
    Object.assign(this, { title: '', description: '', isLoading: false });
  }
}
