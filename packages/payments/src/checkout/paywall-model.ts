import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { CheckoutStep } from '#/utils/src/payments/payment-tracks';
import type { CheckoutContent, PaywallOffer } from '#/wire/src/payments';
import { getPaywall } from '../api/payments-api';
import type { StepCallbacks } from './checkout-data';

const log = createLogger('payments/src/checkout/paywall-model');

interface PaywallSettings extends StepCallbacks {
  flowName: string;
  /** Wins over the texts that come with the offers. */
  resolvedContent?: CheckoutContent;
  /** Why the member is asked to choose again. */
  errorDescriptionText?: string;
}

/** What can be bought in a flow. */
export class PaywallScreenModelDefaultImplementation {
  paywall: PaywallOffer[] = [];
  resolvedContent: CheckoutContent;
  isLoading = false;

  constructor(private readonly settings: PaywallSettings) {
    this.resolvedContent = settings.resolvedContent ?? {};
    makeObservable(this, {
      paywall: observableRef,
      resolvedContent: observableRef,
      isLoading: observable,
      fetchPaywall: action,
      handleConfirm: action,
      handleCancel: action,
    });
    void this.fetchPaywall();
  }

  get errorDescriptionText(): string | undefined {
    return this.settings.errorDescriptionText;
  }

  /** Leaves the list empty when the offers can't be read. */
  readonly fetchPaywall = async (): Promise<void> => {
    const { flowName, resolvedContent } = this.settings;
    this.isLoading = true;
    try {
      const found = await getPaywall(flowName);
      runInAction(() => {
        this.paywall = found?.paywallOptions ?? [];
        this.resolvedContent = { ...found?.resolvedContent, ...resolvedContent };
      });
    } catch (error) {
      log.warn('The offers were not loaded', error);
    } finally {
      runInAction(() => {
        this.isLoading = false;
      });
    }
  };

  /** Nothing in the app calls it yet. */
  navigateToTermsOfService(): void {
    const uri = Container.getInstance(Ids.Content).getString('profile.support.faq.url', '');
    NavService.navigate(Routes.WebviewModal, { uri });
  }

  readonly handleConfirm = (selectedPaywall: PaywallOffer): void => {
    if (this.isLoading) return;
    this.isLoading = true;
    this.settings.onConfirm(CheckoutStep.paywall, { selectedPaywall });
  };

  readonly handleCancel = (): void => {
    this.isLoading = true;
    this.settings.onCancel(CheckoutStep.paywall);
  };
}
