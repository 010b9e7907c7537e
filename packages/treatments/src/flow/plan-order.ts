import isEqual from 'fast-deep-equal';
import { api } from '#/drelmpy-http-api-client/src/api';
import { getStatus, isTurnedDown } from '#/http-client/src/get-status';
import { random } from '#/platform/src/random';
import { CancelledError } from '#/utils/src/async/cancelled-error';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { keepUnfinished, readUnfinished } from '#/utils/src/unfinished';
import { type NewTreatmentPlan, type TreatmentPlan, TreatmentPlanStatus } from '#/wire/src/treatments';

const log = createLogger('treatments/src/flow/plan-order');

/** An order that isn't known to have arrived. */
interface Unplaced {
  /** The run of the app in which the member has ordered. */
  run: string;
  order: NewTreatmentPlan;
  chatId?: string;
  /** What was sent last. The member may have chosen anew since. */
  placed?: NewTreatmentPlan;
  /** Ids of the case's plans that are none of it. */
  former?: string[];
}

const DRAFT_ID = 'treatment-order';

let presentRun = random.uuid();
resetAtLogout(() => {
  presentRun = random.uuid();
});

/** Orders a treatment for a case. Whatever is sent again, or chosen anew, one order stays. */
export class PlanOrder {
  /** The last order that was sent and not refused: it has arrived, or may have. */
  private placed: NewTreatmentPlan | undefined;
  /** Ids of the case's plans that were there before anything was ordered here, or have given way. They stay as they are. */
  private former: string[] | undefined;
  private readonly run: string;
  private readonly isSameSession = inThisSession();

  constructor({ run = presentRun, placed, former }: Partial<Unplaced> = {}) {
    this.run = run;
    this.placed = placed;
    this.former = former;
  }

  async place(order: NewTreatmentPlan, chatId?: string): Promise<void> {
    this.keep({ order, chatId });
    const arrived = await this.getArrived(order.drelmpyCaseId);
    const own = isEqual(order, this.placed) ? await findOwn(order, arrived) : undefined;
    // The member may have chosen anew since.
    await this.cancel(arrived.filter((plan) => plan !== own));
    if (!own) {
      await this.send(order, chatId);
      await this.cancelCopies(order.drelmpyCaseId);
    }
    this.keep(undefined);
  }

  /** The member no longer wants it. It may have arrived all the same. */
  async giveUp(): Promise<void> {
    this.keep(undefined);
    if (this.placed) await this.cancel(await this.getArrived(this.placed.drelmpyCaseId));
  }

  private async send(order: NewTreatmentPlan, chatId: string | undefined): Promise<void> {
    this.placed = order;
    this.keep({ order, chatId });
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

  /** Whoever opens the app in another tab while the order takes long has it placed there, too. */
  private async cancelCopies(caseId: string): Promise<void> {
    try {
      const [, ...copies] = (await this.getArrived(caseId)).filter(isWaiting);
      await this.cancel(copies);
    } catch (error) {
      log.warn('Copies of a treatment’s order may be left', error);
    }
  }

  private async getArrived(caseId: string): Promise<TreatmentPlan[]> {
    const plans = await api.getUserTreatmentPlans(caseId);
    // Whoever has logged in meanwhile orders and cancels nothing of it.
    if (!this.isSameSession()) throw new CancelledError();
    this.former ??= plans.map(({ id }) => id);
    return plans.filter(({ id }) => !this.former?.includes(id));
  }

  private async cancel(plans: TreatmentPlan[]): Promise<void> {
    for (const plan of plans) {
      if (isWaiting(plan)) await api.updateTreatmentPlan(plan.id, { status: TreatmentPlanStatus.CANCELED });
      this.former?.push(plan.id);
    }
  }

  private keep(wanted: Pick<Unplaced, 'order' | 'chatId'> | undefined): void {
    const { run, placed, former } = this;
    if (this.isSameSession())
      keepUnfinished(DRAFT_ID, wanted && ({ ...wanted, run, placed, former } satisfies Unplaced));
  }
}

/**
 * The chat goes on as soon as the member has ordered. An order that the app was closed upon is placed at its next start,
 * unless its chat was deleted meanwhile. One of this run is the member's own to send again.
 */
export const placeLeftOrder = oneRunAtATime(async (): Promise<void> => {
  const isSameSession = inThisSession();
  const left = await readUnfinished<Unplaced>(DRAFT_ID);
  if (!left || left.run === presentRun || !isSameSession()) return;
  const planOrder = new PlanOrder(left);
  if (left.chatId && (await isDeleted(left.chatId))) await planOrder.giveUp();
  else await planOrder.place(left.order, left.chatId);
});

async function isDeleted(chatId: string): Promise<boolean> {
  try {
    await api.getCase(chatId, { messagesLimit: 1 });
    return false;
  } catch (error) {
    if (getStatus(error) === 404) return true;
    throw error;
  }
}

/** One that the clinician has approved or turned down by now is not ordered again, unless it is a plan of her own. */
async function findOwn(order: NewTreatmentPlan, arrived: TreatmentPlan[]): Promise<TreatmentPlan | undefined> {
  const waiting = arrived.find(isWaiting);
  if (waiting || !arrived.length) return waiting;
  const { medications, shipping, additionalSubscriptionItems, coupons } = order;
  const ordered = [...medications, shipping, ...additionalSubscriptionItems];
  const { items } = await api.fetchTreatmentPlanSummaryPreview(ordered, coupons[0]);
  for (const plan of arrived) {
    const { medication_data: medicine } = await api.getTreatmentPlanInfo(plan.id);
    if (medicine && items.some(({ data }) => data?.name === medicine.name && data.strength === medicine.strength)) {
      return plan;
    }
  }
  return undefined;
}

/** For the clinician. What she has approved is the member's to accept or leave, and may be a plan of her own. */
function isWaiting({ status }: TreatmentPlan): boolean {
  return status === 'created' || status === 'pending';
}
