import { runInAction } from 'mobx';
import { inThisSession } from '#/utils/src/async/session-scope';
import { keepUnfinished, readUnfinished } from '#/utils/src/unfinished';

/** What is entered in a step, which outlives the step and the app until it is saved. */
export class StepDraft<Entered extends object> {
  private readonly id: string;
  private isTouched = false;
  private readonly isSameSession = inThisSession();

  constructor(memberId: string, ...step: Array<string | number | undefined>) {
    this.id = `medical-history/${[memberId, ...step].join('/')}`;
  }

  /** Whatever was entered meanwhile stays. */
  async takeUp(apply: (entered: Entered) => void): Promise<void> {
    const kept = await readUnfinished<Entered>(this.id);
    if (kept && !this.isTouched) runInAction(() => apply(kept));
  }

  keep(entered: Entered | undefined): void {
    this.isTouched = true;
    if (this.isSameSession()) keepUnfinished(this.id, entered);
  }
}
