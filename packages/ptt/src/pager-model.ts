import isEqual from 'fast-deep-equal';
import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { untilPainted } from '#/utils/src/async/until-painted';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PTTPage, PTTRecord } from '#/wire/src/ptt';

const log = createLogger('ptt/src/pager-model');

/** Pages that were shown before are there at once, and also without a connection. */
const shownRecords = new Map<string, PTTRecord>();
resetAtLogout(() => shownRecords.clear());

/** The pages of one condition, and which of them is shown. */
export class PagerModel {
  record: PTTRecord | 'loading' | 'failed';
  position = 0;
  followUpScheduled = false;
  private readonly loads = new NewestRun();
  private readonly key: string;

  constructor(
    private readonly conditionId: string,
    private readonly chatId?: string,
  ) {
    this.key = `${chatId} ${conditionId}`;
    this.record = shownRecords.get(this.key) ?? 'loading';
    makeObservable(this, {
      record: observableRef,
      position: observable,
      followUpScheduled: observable,
      load: action,
      pageTo: action,
      scheduleFollowUp: action,
    });
  }

  get pages(): PTTPage[] {
    return typeof this.record === 'string' ? [] : this.record.results;
  }

  async load(): Promise<void> {
    const { chatId, conditionId, key } = this;
    const [isNewest, isSameSession] = [this.loads.start(), inThisSession()];
    const shown = shownRecords.get(key);
    this.record = shown ?? 'loading';
    try {
      if (shown) await untilPainted();
      if (!isNewest()) return;
      const record = await (chatId ? api.getChatPTT(chatId, conditionId) : api.getPTT(conditionId));
      if (!isNewest() || !isSameSession() || (shown && isEqual(record, shown))) return;
      if (!record?.results?.length) throw new Error('There are none');
      shownRecords.set(key, record);
      runInAction(() => {
        this.record = record;
        if (!record.results[this.position]) this.position = 0;
      });
    } catch (error) {
      log.error('The pages of a condition were not loaded', error);
      if (isNewest() && !shown) runInAction(() => (this.record = 'failed'));
    }
  }

  /** Swipes, the menu, the footer and the way back all turn pages through here. An index without a page is ignored. */
  readonly pageTo = (index: number): void => {
    const [from, to] = [this.pages[this.position], this.pages[index]];
    if (typeof this.record === 'string' || !to || index === this.position) return;
    this.position = index;
    if (from?.type && to.type) reportTurn(this.record.conditionId, from, to);
  };

  /** Going back from a later page leads to the first. False means that there was nothing to turn. */
  readonly turnBack = (): boolean => {
    if (this.position === 0) return false;
    this.pageTo(0);
    return true;
  };

  readonly scheduleFollowUp = (): void => {
    this.followUpScheduled = true;
  };

  dispose(): void {
    this.loads.drop();
  }
}

function reportTurn(conditionId: string, from: PTTPage, to: PTTPage): void {
  const analytics = Container.getInstance(Ids.Analytics);
  const section = `ptt_${to.type}`;
  // The click that leads to the menu is reported by whoever opens the pages.
  if (to.type !== 'menu') void analytics.trackPttClicked({ condition_id: conditionId, ptt_section: section });
  void analytics.trackScreenView(section, { prevScreen: `ptt_${from.type}`, currentScreen: section });
}
