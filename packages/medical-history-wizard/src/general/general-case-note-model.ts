import { action, makeObservable, observable, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { inThisSession } from '#/utils/src/async/session-scope';
import { answerDraftId, keepUnfinished, readUnfinished } from '#/utils/src/unfinished';
import type { Store } from '../store';
import { trySaving } from './general-information';

/** Only what ends a sentence: the last sign of "88%" or "type O-" has a meaning. */
const CLOSING_PUNCTUATION = /[.,;:!?…]+$/;

export class GeneralCaseNoteModel {
  caseNote: string | undefined = undefined;
  private readonly isSameSession = inThisSession();

  constructor(readonly store: Store) {
    makeObservable(this, { caseNote: observable, onTextInputChange: action });
    void this.takeUpDraft();
  }

  onTextInputChange(text: string): void {
    this.caseNote = text;
    if (this.draftId && this.isSameSession()) keepUnfinished(this.draftId, { text });
  }

  /** Outside a chat there is no case to keep the note. */
  async onCaseNoteSubmit(): Promise<boolean> {
    const { chatId } = this.store.metadata;
    if (!chatId) return true;
    const isSaved = await trySaving(() => api.saveCaseNote(chatId, this.caseNote?.replace(CLOSING_PUNCTUATION, '')));
    if (isSaved && this.draftId) keepUnfinished(this.draftId, undefined);
    return isSaved;
  }

  /** Until it is saved, the note outlives the wizard and the app. */
  private async takeUpDraft(): Promise<void> {
    const kept = this.draftId ? await readUnfinished<{ text: string }>(this.draftId) : undefined;
    if (kept) runInAction(() => (this.caseNote ??= kept.text));
  }

  private get draftId(): string | undefined {
    return answerDraftId({ chatId: this.store.metadata.chatId, _id: 'case-note' });
  }
}
