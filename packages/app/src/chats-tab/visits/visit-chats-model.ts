import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { deleteCase } from '../../store/chats/homepage-cases';
import { getCareTeamPics, getChatsAndFollowups } from '../get-chats';
import type { VisitChat } from '../visit-chat';

const log = createLogger('app/src/chats-tab/visits/visit-chats-model');

/** The chats and visits of one member. A switch of member takes a new model, so that no list outlasts it. */
export class VisitChatsModel {
  isLoading = true;
  /** Of the last load that succeeded. */
  chats: VisitChat[] | undefined = undefined;
  careTeamPics: string[] = [];
  /** Deleted, or about to be. A reply that was under way meanwhile may still list them. */
  removedIds: ReadonlySet<string> = new Set();

  private readonly loads = new NewestRun();

  constructor(readonly memberId: string | undefined) {
    makeObservable(this, {
      isLoading: observable,
      chats: observableRef,
      careTeamPics: observableRef,
      removedIds: observableRef,
      load: action,
      remove: action,
    });
  }

  async load(): Promise<void> {
    const isNewest = this.loads.start();
    const isSameSession = inThisSession();
    const keep = (change: () => void) => isNewest() && isSameSession() && runInAction(change);

    this.isLoading = true;
    void getCareTeamPics().then((pics) => keep(() => (this.careTeamPics = pics)));
    let { chats } = this;
    try {
      chats = await getChatsAndFollowups();
    } catch (error) {
      log.error('Error while fetching data:', error);
    }
    keep(() => {
      this.chats = chats;
      this.isLoading = false;
    });
  }

  /** Resolves with whether the chat is gone. */
  async remove(chatId: string): Promise<boolean> {
    this.removedIds = new Set([...this.removedIds, chatId]);
    const isGone = await deleteCase(chatId);
    if (!isGone) runInAction(() => (this.removedIds = new Set([...this.removedIds].filter((id) => id !== chatId))));
    return isGone;
  }
}
