import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { getDefaultPaymentMethod } from '#/payments/src/api/payments-api';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { CardRecord, Customer, Subscription } from '#/wire/src/payments';
import { getStripeCustomer } from '../../services/payments/get-stripe-customer';
import { getZelkMdSubscription } from '../../services/payments/get-zelk-md-subscription';

const log = createLogger('app/src/payments/subscription/subscription-model');

/** The membership that a member pays for, and the one that their employer pays for. */
export class SubscriptionModel {
  subscription: Subscription | null = null;
  employerPlan: Customer['activeEmployerPlan'] = undefined;
  card: CardRecord | undefined = undefined;
  isLoading = true;

  private readonly loads = new NewestRun();

  constructor() {
    makeObservable(this, {
      subscription: observableRef,
      employerPlan: observableRef,
      card: observableRef,
      isLoading: observable,
    });
  }

  get isSubscriptionAutoRenewActive(): boolean {
    return this.subscription?.cancel_at_period_end === false;
  }

  /** False when there is no membership to show. What is shown stays then. */
  async load(): Promise<boolean> {
    const isNewest = this.loads.start();
    const [customer, subscription, card] = await Promise.all([
      getStripeCustomer(),
      getZelkMdSubscription(),
      getDefaultPaymentMethod().catch((error) => {
        log.error('Subscription management -> Error! initPaymentMethod ', error);
        return undefined;
      }),
    ]);
    if (!isNewest()) return true;
    const isFound = !!customer && !!(customer.activeEmployerPlan || subscription);
    runInAction(() => {
      this.isLoading = false;
      this.card = card?.data;
      if (isFound) Object.assign(this, { subscription, employerPlan: customer.activeEmployerPlan });
    });
    if (!isFound) log.error('Subscription management -> Error! Could not get customer or subscription data');
    return isFound;
  }

  dispose(): void {
    this.loads.drop();
  }
}
