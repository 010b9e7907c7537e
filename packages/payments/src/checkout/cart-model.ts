import { action, makeObservable, observable, runInAction } from 'mobx';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { CheckoutStep } from '#/utils/src/payments/payment-tracks';
import type { CheckoutData, Purchase, StepCallbacks } from './checkout-data';
import { previewWithCode } from './purchase';

const log = createLogger('payments/src/checkout/cart-model');

/** A code is made of letters and digits alone. */
export const PROMOTION_CODE_ALLOWED_SYMBOLS = /^[a-zA-Z0-9]+$/;

export type CartSettings = StepCallbacks & CheckoutData & { purchase: Purchase };

/** What the member is about to buy. Amounts are whole cents. A new one is made each time the cart is shown. */
export class CartScreenModelDefaultImplementation {
  total: number;
  prePayAmount: number | undefined;
  discount: number;
  promotionCode: string | undefined;
  isDiscountInputOpen: boolean;
  /** What stands in the coupon field. It stays when the code is not taken. */
  typedCode = '';
  /** Of the last try to apply or remove a code. */
  error = '';
  isLoading = false;

  constructor(readonly checkout: CartSettings) {
    const { total, prePayAmount, discount = 0, promotionCode } = checkout.purchase;
    this.total = total;
    this.prePayAmount = prePayAmount;
    this.discount = discount;
    this.promotionCode = promotionCode || undefined;
    this.isDiscountInputOpen = !!promotionCode && discount > 0;
    makeObservable<this, 'goOn'>(this, {
      total: observable,
      prePayAmount: observable,
      discount: observable,
      promotionCode: observable,
      isDiscountInputOpen: observable,
      typedCode: observable,
      error: observable,
      isLoading: observable,
      goOn: action,
      handleCancel: action,
      handleDiscountInputOpened: action,
      typeCode: action,
      applyPromotionCode: action,
      deletePromotionCode: action,
    });
  }

  /** Of an insured visit: what it is expected to cost. A price that is not known yet has a text in its place. */
  get estimatedAmount(): number | string | undefined {
    const { insuranceWithoutPayment, cartPreview, eligibilityPrice } = this.checkout.purchase;
    return insuranceWithoutPayment ? cartPreview.resolvedContent.estimatedAmountWithoutPayment : eligibilityPrice?.cost;
  }

  /** Whoever has typed a code means to use it, and stays here when it isn't taken. */
  readonly handleConfirm = async (): Promise<void> => {
    if (this.isLoading) return;
    if (this.isDiscountInputOpen && this.typedCode) {
      await this.applyPromotionCode(this.typedCode);
      if (this.error) return;
    }
    this.goOn();
  };

  private goOn(): void {
    this.isLoading = true;
    const { promotionCode, discount, total, prePayAmount } = this;
    const purchase = { ...this.checkout.purchase, promotionCode, discount, total, prePayAmount };
    this.checkout.onConfirm(CheckoutStep.cart, { purchase });
  }

  /** Also works while the model is busy: it is the only way out when the next step never comes. */
  readonly handleCancel = (): void => {
    this.isLoading = true;
    this.checkout.onCancel(CheckoutStep.cart, { purchase: undefined });
  };

  readonly handleDiscountInputOpened = (isOpen: boolean): void => {
    this.isDiscountInputOpen = isOpen;
  };

  readonly typeCode = (code: string): void => {
    this.typedCode = code;
  };

  async applyPromotionCode(code: string): Promise<void> {
    if (!PROMOTION_CODE_ALLOWED_SYMBOLS.test(code)) {
      const invalid = Container.getInstance(Ids.Content).getString('payments.coupon.invalid', 'is invalid');
      this.error = `'${code}' ${invalid}`;
      return;
    }
    await this.changeCode(code);
  }

  async deletePromotionCode(): Promise<void> {
    await this.changeCode('');
  }

  /** The amounts and the code change together or not at all: what the cart shows is what will be charged. */
  private readonly changeCode = oneRunAtATime(async (code: string) => {
    this.isLoading = true;
    try {
      const { total, totalDiscount, discountError } = await previewWithCode(this.checkout.purchase, code);
      runInAction(() => {
        this.total = total;
        this.discount = totalDiscount;
        this.promotionCode = discountError ? undefined : code;
        this.error = discountError ?? '';
        if (!discountError) this.typedCode = '';
        this.isDiscountInputOpen = code !== '';
      });
    } catch (error) {
      log.warn('The price could not be previewed', error);
      const content = Container.getInstance(Ids.Content);
      runInAction(() => {
        this.error = `${content.getString('common.server_error')}. ${content.getString('common.error.try_again')}`;
        this.isDiscountInputOpen = true;
      });
    } finally {
      runInAction(() => {
        this.isLoading = false;
      });
    }
  });
}
