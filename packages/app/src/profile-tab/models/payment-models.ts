import { makeObservable, observableRef, runInAction } from 'mobx';
import { getDefaultPaymentMethod, getPaymentMethods } from '#/payments/src/api/payments-api';
import { openMembershipLandingPage } from '#/utils/src/links/open-membership-landing-page';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { Card, Subscription } from '#/wire/src/payments';
import { getZelkMdSubscription } from '../../services/payments/get-zelk-md-subscription';
import { openPaymentMethods } from '../profile-actions';

const log = createLogger('app/src/profile-tab/models/payment-models');

export class DefaultPaymentMethodModel {
  card: Card | undefined = undefined;

  constructor() {
    makeObservable(this, { card: observableRef });
  }

  async init(): Promise<void> {
    try {
      const [preferred, { data }] = await Promise.all([getDefaultPaymentMethod(), getPaymentMethods()]);
      runInAction(() => (this.card = data.find(({ id }) => id === preferred?.id)?.card ?? this.card));
    } catch (error) {
      log.error('Payments -> Error! Failed getting payment methods', error);
      runInAction(() => (this.card = undefined));
    }
  }

  onEditDefaultPaymentMethod(): void {
    openPaymentMethods({ onCancel: () => void this.init() });
  }
}

export class MembershipModel {
  subscription: Subscription | null = null;
  readonly launchLandingPageButtonPress = openMembershipLandingPage;

  constructor() {
    makeObservable(this, { subscription: observableRef });
  }

  async init(): Promise<void> {
    const subscription = await getZelkMdSubscription();
    runInAction(() => (this.subscription = subscription));
  }
}
