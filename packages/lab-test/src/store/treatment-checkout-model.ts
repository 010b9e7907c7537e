import { action, makeObservable, observable, observableRef } from 'mobx';
import type { CardRecord } from '#/wire/src/payments';

/** As they are shown, with the currency. */
interface PriceLine {
  description: string;
  price: string;
}

/** What a lab test costs, and how it is paid. */
export class TreatmentCheckoutModelDefaultImplementation {
  provider = '';
  product = '';
  items: PriceLine[] = [];
  total: PriceLine | undefined = undefined;
  cardDetails: CardRecord | null = null;
  /** Chosen before the checkout opens. */
  payAtProvider = false;

  constructor() {
    makeObservable(this, {
      provider: observable,
      product: observable,
      items: observableRef,
      total: observableRef,
      cardDetails: observableRef,
      fetch: action,
      setCardDetails: action,
    });
  }

  /** No service takes the order yet. */
  fetch(): void {
    this.provider = 'Quest Diagnostic';
    this.product = 'Lab Test';
    this.items = [
      { description: 'Medical review', price: '$40' },
      { description: 'Medical review 2', price: '$6' },
    ];
    this.total = { description: 'Total today', price: '$46' };
  }

  setCardDetails(card: CardRecord | null): void {
    this.cardDetails = card;
  }

  setPayAtProvider(payAtProvider: boolean): void {
    this.payAtProvider = payAtProvider;
  }
}
