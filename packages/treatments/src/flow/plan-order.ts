import isEqual from 'fast-deep-equal';
import { api } from '#/drelmpy-http-api-client/src/api';
import { isTurnedDown } from '#/http-client/src/get-status';
import { type NewTreatmentPlan, TreatmentPlanStatus } from '#/wire/src/treatments';

/** Orders a treatment for a case. Whatever is sent again, or chosen anew, one order stays. */
export class PlanOrder {
  /** The last order that was sent and not refused: it has arrived, or may have. */
  private placed: NewTreatmentPlan | undefined;
  /** Ids of the case's plans that waited before anything was ordered here. They stay as they are. */
  private former: string[] | undefined;

  async place(order: NewTreatmentPlan): Promise<void> {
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
    if (isSame && arrived.length > 0) return;
    this.placed = order;
    try {
      await api.createTreatmentPlan(order);
    } catch (error) {
      if (isTurnedDown(error)) this.placed = undefined;
      throw error;
    }
  }
}
