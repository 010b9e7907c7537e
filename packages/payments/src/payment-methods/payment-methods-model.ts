import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { CheckoutStep } from '#/utils/src/payments/payment-tracks';
import { isPartner } from '#/wire/src/editions';
import type { Card, CardRecord, CardSource, CheckoutContent } from '#/wire/src/payments';
import {
  getDefaultPaymentMethod,
  getUserPaymentMethods,
  removePaymentMethod,
  setDefaultPaymentMethod,
  toCardRecord,
} from '../api/payments-api';
import { ErrorModal } from '../error-modal';
import { askToRemoveCard } from './ask-to-remove-card';

const log = createLogger('payments/src/payment-methods/payment-methods-model');

/** A renewed card often keeps its number, and with it these two. The id tells it from the old one, where it is known. */
export type CardName = Pick<Card, 'brand' | 'last4'> & Partial<Pick<CardRecord, 'sourceId'>>;

interface PaymentMethodsSettings {
  /** Both tell which step of a checkout this is. */
  onConfirm: (step: CheckoutStep, data: { defaultPaymentMethod?: CardRecord }) => void;
  onCancel: (step: CheckoutStep) => void;
  resolvedContent?: CheckoutContent;
  /** What confirming a card pays for the membership at once, in whole cents. A card that was added is then shown first. */
  due?: number;
  /** A card that was added is shown among the others; without this it is confirmed at once. */
  displayPaymentMethodsAfterAddCard?: boolean;
  /** Pays so far, or was just added: it is marked until the member chooses another. */
  present?: CardName;
  /** The payment itself names the card. Any other takes the default one, which a confirmed card becomes. */
  isForOnce?: boolean;
}

/** The member's cards. What confirming one and leaving mean is up to whoever opens the screen, which never closes itself. */
export class PaymentMethodsScreenModelDefaultImplementation {
  paymentMethods: CardSource[] = [];
  /** Id of the card that will be confirmed. */
  defaultPaymentMethod = '';
  isLoading = false;
  /** The cards are not known, which is not the same as having none. */
  hasFailed = false;
  /** In a partner's edition a choice counts once it is confirmed, and no card can be removed. */
  readonly isPartner = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());

  constructor(private readonly settings: PaymentMethodsSettings) {
    makeObservable<this, 'goOnWith'>(this, {
      paymentMethods: observableRef,
      defaultPaymentMethod: observable,
      isLoading: observable,
      hasFailed: observable,
      fetchPaymentMethods: action,
      changeDefaultMethod: action,
      handleRemoveCard: action,
      goOnWith: action,
    });
    void this.fetchPaymentMethods();
  }

  get due(): number | undefined {
    return this.settings.due;
  }

  get resolvedContent(): CheckoutContent | undefined {
    return this.settings.resolvedContent;
  }

  readonly fetchPaymentMethods = (): Promise<boolean> =>
    this.busily(async () => {
      const { data, serverError, stripeError } = await getUserPaymentMethods();
      const isRead = !serverError && !stripeError;
      runInAction(() => {
        this.hasFailed = !isRead;
      });
      if (!isRead) return;
      const { present } = this.settings;
      const preferred =
        // Chosen before another one was removed.
        data.find(({ id }) => id === this.defaultPaymentMethod) ??
        (present && findCard(data, present)) ??
        data.find(({ isDefault }) => isDefault) ??
        data[0];
      runInAction(() => {
        this.paymentMethods = data;
        this.defaultPaymentMethod = preferred?.id ?? '';
      });
    });

  readonly changeDefaultMethod = async (id: string): Promise<void> => {
    if (this.isPartner) {
      this.defaultPaymentMethod = id;
      return;
    }
    await this.busily(async () => {
      await makeDefault(id);
      const preferred = await getDefaultPaymentMethod();
      runInAction(() => {
        this.defaultPaymentMethod = preferred?.id ?? this.defaultPaymentMethod;
        this.paymentMethods = this.paymentMethods.map((one) => ({ ...one, isDefault: one.id === preferred?.id }));
      });
    });
  };

  readonly handleRemoveCard = async (id: string): Promise<void> => {
    const source = this.paymentMethods.find((method) => method.id === id);
    if (this.isLoading || !source) return;
    await this.busily(() => askToRemoveCard(source, () => void this.removeCard(source)));
  };

  private async removeCard(removed: CardSource): Promise<void> {
    await this.busily(async () => {
      await removePaymentMethod(removed.id);
      await this.fetchPaymentMethods();
      // The card that is marked takes its place, and not the next one.
      const marked = this.paymentMethods.find(({ id }) => id === this.defaultPaymentMethod);
      if (removed.isDefault && marked && !marked.isDefault) await this.changeDefaultMethod(marked.id);
    });
  }

  readonly handleConfirm = async (card: CardRecord | undefined): Promise<void> => {
    if (this.isLoading) return;
    const byDefault = this.paymentMethods.find(({ isDefault }) => isDefault);
    // The main edition makes a card the default when it is chosen, but not the first one, which is marked for lack of another.
    const isSettled = this.isPartner ? byDefault?.id === card?.sourceId : !!(byDefault ?? this.settings.present);
    const isKept = this.settings.isForOnce || isSettled || !card;
    if (!isKept && !(await this.busily(() => makeDefault(card.sourceId)))) return;
    this.goOnWith(card);
  };

  private goOnWith(card: CardRecord | undefined): void {
    this.isLoading = true;
    this.settings.onConfirm(CheckoutStep.paymentMethods, { defaultPaymentMethod: card });
  }

  readonly handleCancel = (): void => this.settings.onCancel(CheckoutStep.paymentMethods);

  readonly handleAddedNewCard = (card: CardRecord | undefined): void => {
    const { displayPaymentMethodsAfterAddCard, onConfirm, onCancel, due } = this.settings;
    if (!displayPaymentMethodsAfterAddCard && due === undefined) {
      // It has been stored as the default.
      this.goOnWith(card);
      return;
    }
    const model = new PaymentMethodsScreenModelDefaultImplementation({
      onConfirm,
      onCancel,
      displayPaymentMethodsAfterAddCard,
      due,
      present: card,
    });
    NavService.navigate(Routes.PaymentMethods, { model });
  };

  get chosenCard(): CardRecord | undefined {
    const source = this.paymentMethods.find(({ id }) => id === this.defaultPaymentMethod);
    return source && toCardRecord(source);
  }

  /** What fails leaves the cards as they were, says so, and gives false. */
  private async busily(work: () => Promise<void>): Promise<boolean> {
    runInAction(() => {
      this.isLoading = true;
    });
    try {
      await work();
      return true;
    } catch (error) {
      log.warn('The cards were not changed', error);
      const content = Container.getInstance(Ids.Content);
      ErrorModal({
        title: content.getString('common.server_error'),
        message: content.getString('common.error.try_again'),
      });
      return false;
    } finally {
      runInAction(() => {
        this.isLoading = false;
      });
    }
  }
}

/** Without an id, of two that are named alike the renewed one. */
function findCard(cards: CardSource[], { sourceId, brand, last4 }: CardName): CardSource | undefined {
  const alike = cards.filter(({ card }) => card.brand === brand && card.last4 === last4);
  alike.sort((a, b) => b.card.exp_year - a.card.exp_year || b.card.exp_month - a.card.exp_month);
  return alike.find(({ id }) => id === sourceId) ?? alike[0];
}

async function makeDefault(id: string): Promise<void> {
  const { serverError, stripeError } = await setDefaultPaymentMethod(id);
  if (serverError || stripeError) throw new Error('The default card was not changed');
}
