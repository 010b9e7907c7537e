import { action, makeObservable, observable } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import type { Store } from '../store';
import { trySaving } from './general-information';

/** Only what ends a sentence: the last sign of "88%" or "type O-" has a meaning. */
const CLOSING_PUNCTUATION = /[.,;:!?…]+$/;

export class GeneralCaseNoteModel {
  caseNote: string | undefined = undefined;

  constructor(readonly store: Store) {
    makeObservable(this, { caseNote: observable, onTextInputChange: action });
  }

  onTextInputChange(text: string): void {
    this.caseNote = text;
  }

  /** Outside a chat there is no case to keep the note. */
  async onCaseNoteSubmit(): Promise<boolean> {
    const { chatId } = this.store.metadata;
    if (!chatId) return true;
    return trySaving(() => api.saveCaseNote(chatId, this.caseNote?.replace(CLOSING_PUNCTUATION, '')));
  }
}
