import isEqual from 'fast-deep-equal';
import { api } from '#/drelmpy-http-api-client/src/api';
import { isTurnedDown } from '#/http-client/src/get-status';
import { inThisSession } from '#/utils/src/async/session-scope';
import { keepDraft, readDraft } from '#/utils/src/chats/drafts';
import { type NewTreatmentPlan, TreatmentPlanStatus } from '#/wire/src/treatments';

/** An order that isn't known to have arrived, with the plans that had waited before it. */
interface Unplaced {
  order: NewTreatmentPlan;
  former?: string[];
}

const DRAFT_ID = 'treatment-order';

/** Orders a treatment for a case. Whatever is sent again, or chosen anew, one order stays. */
export class PlanOrder {
  /** The last order that was sent and not refused: it has arrived, or may have. */
  private placed: NewTreatmentPlan | undefined;
  /** Ids of the case's plans that waited before anything was ordered here. They stay as they are. */
  private former: string[] | undefined;
  private readonly isSameSession = inThisSession();

  constructor({ order, former }: Partial<Unplaced> = {}) {
    this.former = former;
    this.placed = former && order;
  }

  async place(order: NewTreatmentPlan): Promise<void> {
    this.keep(order);
    const waiting = (await api.getUserTreatmentPlans(order.drelmpyCaseId)).filter(
      ({ status }) => status === 'created' || status === 'pending' || status === 'approved',
    );
    this.former ??= waiting.map(({ id }) => id);
    const arrived = waiting.filter(({ id }) => !this.former?.includes(id));
    const isSame = isEqual(order, this.placed);
    // The member has chosen anew since, or the browser has sent the order again by itself when the connection broke.
    for (const { id } of arrived.slice(isSame ? 1 : 0)) {
      await api.updateTreatmentPlan(id, { status: TreatmentPlanStatus.CANCELED });
    }
    if (!isSame || arrived.length === 0) await this.send(order);
    this.keep(undefined);
  }

  /** The member no longer wants it. */
  giveUp(): void {
    this.keep(undefined);
  }

  private async send(order: NewTreatmentPlan): Promise<void> {
    this.placed = order;
    this.keep(order);
    try {
      await api.createTreatmentPlan(order);
    } catch (error) {
      if (isTurnedDown(error)) {
        this.placed = undefined;
        this.keep(undefined);
      }
      throw error;
    }
  }

  private keep(order: NewTreatmentPlan | undefined): void {
    if (this.isSameSession()) keepDraft(DRAFT_ID, order && ({ order, former: this.former } satisfies Unplaced));
  }
}

/** The chat goes on as soon as the member has ordered. An order that the app was closed upon is placed at its next start. */
export async function placeLeftOrder(): Promise<void> {
  const left = await readDraft<Unplaced>(DRAFT_ID);
  if (left) await new PlanOrder(left).place(left.order);
}
