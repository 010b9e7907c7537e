import { isRouteOpen, leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_SUBSCRIPTION_CHANGED } from '#/utils/src/events/events';
import {
  CheckoutStep,
  type DeliveryPreference,
  Flow,
  ProductTypes,
  stepsFromTrack,
} from '#/utils/src/payments/payment-tracks';
import { isPartner } from '#/wire/src/editions';
import type { CardRecord, CardSource, CartItem, CheckoutContent, PaymentStatus } from '#/wire/src/payments';
import { checkPaymentStatus, getDefaultPaymentMethod, getUserPaymentMethods, toCardRecord } from '../api/payments-api';
import { getInvoiceId, keepInvoiceId } from '../charging/invoices';
import { awaitPayments, isPaymentUnclear, noteAsPaid } from '../charging/pay';
import { InsurancePhotoScreenModelDefaultImplementation } from '../insurance/insurance-photo-screen-model';
import {
  type CardName,
  PaymentMethodsScreenModelDefaultImplementation,
} from '../payment-methods/payment-methods-model';
import { CartScreenModelDefaultImplementation } from './cart-model';
import type { CheckoutData, Purchase, StepCallback } from './checkout-data';
import { CheckoutScreenModelDefaultImplementation } from './checkout-model';
import { PaywallScreenModelDefaultImplementation } from './paywall-model';
import { firstItemOf, isFree, purchaseOfItem, purchaseOfOffer, withHeldCode, withStatus } from './purchase';

export interface CheckoutMetadata {
  flowName?: string;
  /** Made by the backend. It wins over what the member chooses among offers, unless that is a membership. */
  cart?: unknown;
  chatId?: string;
  chatType?: string;
  visitSubType?: string;
  checkTypes?: string[];
  content?: CheckoutContent;
}

export interface CheckoutRequest {
  paymentTrack: PaymentTrack;
  /** Sent along with a cart. On every track that has one the checkout follows it anyway. */
  shouldContinueToCheckout?: true;
  metadata?: CheckoutMetadata;
  promotionCode?: string;
  /** The member whose visit it is. */
  memberId?: string;
  /** Marked on the track of the payment methods: the card that pays so far. */
  present?: CardName;
  /** Where to go at the end, if not to the screen below. */
  prevScreenRouteInfo?: { name: string; key?: string };
  /** Gets the card that was chosen on the track of the payment methods. */
  onDone?: (deliveryPreference: DeliveryPreference | undefined, card?: CardRecord) => void;
  onCancel?: () => void;
}

/**
 * Leads through the steps of one checkout, from the opening of route "payment" to one of its two ends. Each step is a
 * screen above that route, with a model of its own that reports back here; none of them knows the others. The caller is
 * told once how the checkout ended, whichever way the member left it.
 */
export class CheckoutController {
  private checkoutData: CheckoutData;
  private paymentTrack: PaymentTrack;
  private readonly cart: CartItem | undefined;
  /** By their prices: an offer that is paid once has one invoice, however often the member comes back to it. */
  private readonly invoices = new Map<string, string>();
  private readonly steps = new NewestRun();
  private readonly isSameSession = inThisSession();
  private readonly content = Container.getInstance(Ids.Content);
  private readonly isPartner = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  /** A step is on its way, or waits for an answer to why it isn't. */
  private isPreparing = false;
  private isSettled = false;
  private retryCount = 0;
  private enablePaymentVerification = true;
  /** Another payment has gone through meanwhile, perhaps for the same. */
  private isPaidElsewhere = false;
  private errorDescriptionText: string | undefined;

  /** `routeKey` is that of the route "payment" itself. */
  constructor(
    private readonly request: CheckoutRequest,
    private readonly routeKey: string,
  ) {
    const { metadata = {}, paymentTrack } = request;
    const { flowName = '', cart, content, ...visit } = metadata;
    this.paymentTrack = flowName === Flow.data_collection ? PaymentTrack.dataCollection : paymentTrack;
    this.cart = firstItemOf(cart);
    this.checkoutData = { ...visit, flowName, resolvedContent: content };
  }

  /** The first step after "origin". Whoever comes back while their card is being charged reads first what becomes of that. */
  startCheckout(): void {
    if (!stepsFromTrack[this.paymentTrack].includes(CheckoutStep.checkout)) {
      this.handleConfirm(CheckoutStep.origin);
      return;
    }
    const isCurrent = this.steps.start();
    this.isPreparing = true;
    void this.isPaidMeanwhile().then((isPaid) => {
      if (!isCurrent()) return;
      if (isPaid) this.navigateWhenDone();
      else this.handleConfirm(CheckoutStep.origin);
    });
  }

  private async isPaidMeanwhile(): Promise<boolean> {
    if (!(await awaitPayments()).length) return false;
    // What can't be told now, the later steps ask again.
    this.isPaidElsewhere = true;
    return this.checkPaymentStatus().then(
      ({ window }) => !!window,
      () => false,
    );
  }

  /** The empty screen below the steps is in front again: a step was left without a word, or all is over. */
  onFocusAgain(): void {
    if (this.isSettled) leaveOwnRoute(this.routeKey);
    else if (!this.isPreparing) this.navigateToOrigin();
  }

  /**
   * The route has gone, or belongs to another checkout, and whatever comes late opens nothing. The caller of a membership
   * would lead the member away, who is elsewhere already.
   */
  dispose(): void {
    this.settle(() => {
      if (this.paymentTrack !== PaymentTrack.membership) this.request.onCancel?.();
    });
  }

  private readonly handleConfirm: StepCallback = (step, data) => {
    this.collect(data);
    this.navigateToStep(this.neighbourOf(step, 1));
  };

  private readonly handleCancel: StepCallback = (step, data) => {
    this.collect(data);
    this.navigateToStep(this.neighbourOf(step, -1));
  };

  private collect(data: Partial<CheckoutData> = {}): void {
    this.checkoutData = { ...this.checkoutData, ...data };
  }

  private neighbourOf(step: CheckoutStep, distance: 1 | -1): CheckoutStep | undefined {
    const track = stepsFromTrack[this.paymentTrack];
    return track[track.indexOf(step) + distance];
  }

  private navigateToStep(step: CheckoutStep | undefined): void {
    if (this.isSettled) return;
    // Whatever was being prepared is no longer wanted.
    this.steps.drop();
    this.isPreparing = false;
    if (step) this.entries[step]?.();
  }

  private readonly entries: Partial<Record<CheckoutStep, () => void>> = {
    origin: () => this.navigateToOrigin(),
    paywall: () => this.navigateToPaywall(),
    shipping: () => this.navigateToShipping(),
    cart: () => void this.prepare(CheckoutStep.cart, (isCurrent) => this.navigateToCart(isCurrent)),
    checkout: () => void this.prepare(CheckoutStep.checkout, (isCurrent) => this.navigateToCheckout(isCurrent)),
    paymentMethods: () => this.navigateToPaymentMethods(),
    insurancePhoto: () => this.navigateToInsurancePhoto(),
    end: () => this.navigateWhenDone(),
  };

  // The two ends

  private navigateToOrigin(): void {
    this.settle(() => this.request.onCancel?.());
    this.returnToCaller();
  }

  private navigateWhenDone(): void {
    const { deliveryPreference, defaultPaymentMethod } = this.checkoutData;
    this.settle(() => {
      this.request.onDone?.(deliveryPreference, defaultPaymentMethod);
      Emitter.emit(EVENT_SUBSCRIPTION_CHANGED);
    });
    this.returnToCaller();
  }

  private settle(tell: () => void): void {
    if (this.isSettled) return;
    this.isSettled = true;
    this.steps.drop();
    // After a logout nobody is left to hear of it.
    if (this.isSameSession()) tell();
  }

  /** Closes the checkout with all its screens. After a membership the caller has led the member away. */
  private returnToCaller(): void {
    if (this.paymentTrack === PaymentTrack.membership || !isRouteOpen(this.routeKey)) return;
    const routes = NavService.getState()?.routes ?? [];
    const below = routes[routes.findIndex(({ key }) => key === this.routeKey) - 1];
    const target = this.request.prevScreenRouteInfo ?? below;
    if (target) NavService.dispatch({ type: 'NAVIGATE', payload: { name: target.name, key: target.key } });
  }

  // Steps that open at once

  private navigateToPaywall(): void {
    const { flowName, resolvedContent } = this.checkoutData;
    const model = new PaywallScreenModelDefaultImplementation({
      flowName,
      resolvedContent,
      errorDescriptionText: this.errorDescriptionText,
      onConfirm: this.handleConfirm,
      onCancel: this.handleCancel,
    });
    NavService.navigate(Routes.PaymentsPaywall, { model });
  }

  private navigateToShipping(): void {
    NavService.navigate(Routes.ShippingAddress, { onDone: this.handleConfirm, onCancel: this.handleCancel });
  }

  private navigateToPaymentMethods(): void {
    const model = new PaymentMethodsScreenModelDefaultImplementation({
      // A caller who waits for a card gets the new one at once.
      displayPaymentMethodsAfterAddCard: !this.request.onDone,
      present: this.request.present,
      onConfirm: this.handleConfirm,
      onCancel: this.handleCancel,
    });
    NavService.navigate(Routes.PaymentMethods, { model });
  }

  private navigateToInsurancePhoto(): void {
    const model = new InsurancePhotoScreenModelDefaultImplementation({
      onConfirm: () => this.navigateWhenDone(),
      onCancel: () => this.navigateToOrigin(),
      memberId: this.request.memberId,
    });
    NavService.navigate(Routes.InsurancePhoto, { model });
  }

  // Steps that ask the payments service first

  /** Whatever keeps a step from opening is told, and the member tries again, goes back or, in the cart, goes on without. */
  private async prepare(step: CheckoutStep, open: (isCurrent: () => boolean) => Promise<void>): Promise<void> {
    const isCurrent = this.steps.start();
    this.isPreparing = true;
    try {
      await open(isCurrent);
      if (isCurrent()) this.isPreparing = false;
    } catch (error) {
      if (isCurrent()) this.offerRetry(step, error);
    }
  }

  private offerRetry(step: CheckoutStep, error: unknown): void {
    this.retryCount += 1;
    Container.getInstance(Ids.ChatExternals).notifyException({
      error,
      errorClass: 'Checkout',
      errorMessage: 'error verifying payment status',
      context: 'payments/src/navigation-controller/navigation-controller.model',
    });
    const canGoOn = step === CheckoutStep.cart && this.retryCount > 1;
    NavService.navigate(Routes.PopupModal, {
      title: this.content.getString('questionnaires.error.title'),
      body: this.content.getLongString('questionnaires.error.body'),
      useTextForBody: false,
      isTextWithDirection: false,
      // Without a connection there must be a way out too.
      showClose: true,
      onCancel: () => this.handleCancel(step, step === CheckoutStep.cart ? { purchase: undefined } : undefined),
      primaryButtonTitle: this.content.getString('common.retry'),
      onPressPrimary: (close) => {
        close();
        this.navigateToStep(step);
      },
      secondaryButtonTitle: canGoOn ? this.content.getString('common.continue') : undefined,
      onPressSecondary: (close) => {
        close();
        this.goOnWithoutVerification();
      },
    });
  }

  /** A member who can't be told what the visit costs with their insurance chooses among the offers. */
  private goOnWithoutVerification(): void {
    this.enablePaymentVerification = false;
    this.collect({ purchase: undefined });
    // A membership keeps its track, whose caller leads the member on at the end, and with it the offer that was chosen.
    if (stepsFromTrack[this.paymentTrack].includes(CheckoutStep.paywall)) {
      this.navigateToStep(CheckoutStep.cart);
      return;
    }
    this.paymentTrack = PaymentTrack.paywall;
    this.errorDescriptionText = this.content.getString('payments.eligibility_status_error');
    this.navigateToStep(CheckoutStep.paywall);
  }

  private async navigateToCart(isCurrent: () => boolean): Promise<void> {
    const isVerified = (this.enablePaymentVerification && this.checkoutData.checkTypes) || (await this.mayBePaid());
    const [prepared, status] = await Promise.all([
      this.preparePurchase(),
      isVerified ? this.checkPaymentStatus() : undefined,
    ]);
    if (!isCurrent()) return;
    if (status?.window) return this.endAsPaid();
    if (!prepared) throw new Error('There is nothing to pay for');
    const purchase = await withHeldCode(status ? withStatus(prepared, status) : prepared);
    if (!isCurrent()) return;
    this.collect({ purchase });

    const { cartTitle = '', billedPeriod = '' } = purchase;
    const model = new CartScreenModelDefaultImplementation({
      ...this.checkoutData,
      purchase,
      onConfirm: this.handleConfirm,
      onCancel: this.handleCancel,
    });
    NavService.navigate(Routes.PaymentsCart, { title: cartTitle, billedPeriod, model });
  }

  private async navigateToCheckout(isCurrent: () => boolean): Promise<void> {
    const [preferred, methods, status, purchase] = await Promise.all([
      getDefaultPaymentMethod(),
      getUserPaymentMethods(),
      this.mayBePaid().then((mayBePaid) => (mayBePaid ? this.checkPaymentStatus() : undefined)),
      // The track of the checkout alone has no cart that has done it.
      this.checkoutData.purchase ?? this.preparePurchase(),
    ]);
    if (!isCurrent()) return;
    if (status?.window) return this.endAsPaid();
    if (methods.serverError || methods.stripeError) throw new Error('The cards could not be read');
    this.collect({ purchase });

    if (!purchase) throw new Error('There is nothing to pay for');
    const card = this.chooseCard(methods.data, preferred?.data);
    if (!card && !isFree(purchase)) return this.choosePaymentMethod(() => this.handleCancel(CheckoutStep.checkout));
    const model = new CheckoutScreenModelDefaultImplementation({
      ...this.checkoutData,
      purchase,
      card,
      isMultiplePaymentMethods: methods.data.length > 1,
      onConfirm: this.handleConfirm,
      onCancel: this.handleCancel,
      onEditPaymentMethod: (isRefused) =>
        this.choosePaymentMethod(() => this.navigateToStep(CheckoutStep.checkout), card, isRefused),
      onPaidElsewhere: () => {
        this.isPaidElsewhere = true;
        this.navigateToStep(CheckoutStep.checkout);
      },
    });
    NavService.navigate(Routes.PaymentsCheckout, { model });
  }

  /** An earlier payment may have gone through although its reply never came. */
  private async mayBePaid(): Promise<boolean> {
    return this.isPaidElsewhere || (await isPaymentUnclear());
  }

  private endAsPaid(): void {
    const { chatId = '' } = this.checkoutData;
    this.navigateWhenDone();
    void noteAsPaid({ chatId });
  }

  /** The card that the checkout shows, which is the one that it charges. */
  private chooseCard(sources: CardSource[], preferred: CardRecord | undefined): CardRecord | undefined {
    const { defaultPaymentMethod } = this.checkoutData;
    const confirmed = sources.find(({ id }) => id === defaultPaymentMethod?.sourceId);
    const byDefault = sources.find(({ isDefault }) => isDefault);
    const chosen = this.isPartner ? (confirmed ?? byDefault ?? sources[0]) : (byDefault ?? confirmed);
    return chosen ? toCardRecord(chosen) : preferred;
  }

  private choosePaymentMethod(onCancel: () => void, present?: CardName, isRefused = false): void {
    const { purchase } = this.checkoutData;
    const model = new PaymentMethodsScreenModelDefaultImplementation({
      resolvedContent: purchase?.resolvedContent,
      onConfirm: (_, data) => {
        this.collect(data);
        this.navigateToStep(CheckoutStep.checkout);
      },
      onCancel,
      present,
      // The next month of a membership is paid with the default card, which one that was refused can't stay.
      isForOnce: purchase?.productType === ProductTypes.one_time && !isRefused,
    });
    NavService.navigate(Routes.PaymentMethods, { model });
  }

  private async checkPaymentStatus(): Promise<PaymentStatus> {
    const { chatId, chatType, visitSubType, checkTypes } = this.checkoutData;
    const zelkMemberId = this.request.memberId;
    const status = await checkPaymentStatus({ chatId, zelkMemberId, chatType, visitSubType, checkTypes });
    const isUnknown = status.insuranceStatus === 'unknown' && !status.window && this.enablePaymentVerification;
    if (isUnknown) throw new Error('got eligibility status unknown. need to retry');
    // An answer without content would make the visit look free.
    if (!status.window && !status.insuranceStatus && status.requiresPayment === undefined) {
      throw new Error('The payment status says nothing');
    }
    return status;
  }

  /** From the backend's own cart, which is that of a visit, else from the offer that was chosen; nothing without either. */
  private async preparePurchase(): Promise<Purchase | undefined> {
    const { selectedPaywall: offer, resolvedContent, purchase, chatId } = this.checkoutData;
    const { promotionCode } = purchase ?? this.request;
    const isMembership = offer?.price.type === ProductTypes.recurring;
    if (this.cart && !isMembership) return purchaseOfItem(this.cart, promotionCode);
    if (!offer) return undefined;
    const { id: priceId, type } = offer.price;
    const invoiceId = this.invoices.get(priceId) ?? (await getInvoiceId(priceId, chatId));
    const prepared = await purchaseOfOffer({ offer, resolvedContent, promotionCode, invoiceId });
    if (type === ProductTypes.one_time) {
      this.invoices.set(priceId, prepared.invoiceId);
      keepInvoiceId(prepared.invoiceId, priceId, chatId);
    }
    return prepared;
  }
}
