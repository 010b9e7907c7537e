import { action, makeObservable, observable, observableRef } from 'mobx';
import type { CardRecord } from '#/wire/src/payments';

/** Of what is paid in the app. Anything else is paid at the laboratory. */
export const PAID_HERE = 'Zelk_payment_id';

export const PaymentInterval = { DAY: 'day', WEEK: 'week', MONTH: 'month', YEAR: 'year' } as const;
export type PaymentInterval = (typeof PaymentInterval)[keyof typeof PaymentInterval];

export interface LabTestOfferItem {
  _id: string;
  /** Of its texts. */
  contentKey: string;
  interval: PaymentInterval;
  intervalCount: number;
  priceCents: number;
  currency: string;
}

interface LabTestOffer {
  _id: string;
  defaultItemId: string;
  contentKey: string;
  name: string;
  items: LabTestOfferItem[];
}

const yearly = { interval: PaymentInterval.YEAR, intervalCount: 1, currency: 'usd' };

/** No service offers lab tests yet. */
const offerParams = {
  caseId: 'string',
  offer: {
    _id: 'id',
    defaultItemId: PAID_HERE,
    contentKey: 'ipc.product_checkout_zelk_payment_option',
    name: 'Payment_1',
    items: [
      { _id: PAID_HERE, contentKey: 'ipc.product_checkout_zelk_payment_option', priceCents: 4900, ...yearly },
      { _id: 'string 2', contentKey: 'ipc.product_checkout_payment_option', priceCents: 0, ...yearly },
    ],
  },
};

/** The ways to pay for a lab test, and the one that is chosen. */
export class OfferScreenModelImplementation {
  offer: LabTestOffer | undefined = undefined;
  selectedItem: LabTestOfferItem | undefined = undefined;
  showCarousel = false;
  showPagination = false;
  showSingleItem = false;
  defaultPaymentMethod: CardRecord | null = null;
  activeSlide = 0;

  constructor() {
    makeObservable(this, {
      offer: observableRef,
      selectedItem: observableRef,
      showCarousel: observable,
      showPagination: observable,
      showSingleItem: observable,
      defaultPaymentMethod: observableRef,
      activeSlide: observable,
      fetch: action,
      setCarouselPaginationAndSingleItem: action,
      setSelectedItemAndActiveSlide: action,
      setDefaultPaymentMethos: action,
      setActiveSlide: action,
    });
  }

  fetch(): void {
    this.offer = offerParams.offer;
  }

  setCarouselPaginationAndSingleItem(showCarousel: boolean, showPagination: boolean, showSingleItem: boolean): void {
    Object.assign(this, { showCarousel, showPagination, showSingleItem });
  }

  setSelectedItemAndActiveSlide(item: LabTestOfferItem, index: number): void {
    this.selectedItem = item;
    this.activeSlide = index;
  }

  setDefaultPaymentMethos(method: CardRecord | null): void {
    this.defaultPaymentMethod = method;
  }

  setActiveSlide(index: number): void {
    this.activeSlide = index;
  }
}
