import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** "unknown": no answer came, and the card may have been charged. */
export type PaymentOutcome = 'paid' | 'refused' | 'unknown';

/** Resolves once the member has read it. */
export async function tellOutcome(outcome: PaymentOutcome): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const texts = {
    paid: ['payments.outcome.paid_title', 'payments.outcome.paid_message'],
    refused: ['payments.errors.charge_card_title', 'payments.errors.charge_card_message'],
    unknown: ['payments.errors.no_answer_title', 'payments.errors.no_answer_message'],
  } as const;
  const [title, body] = texts[outcome];
  const shown = await showUntilDone(({ onDone }) =>
    NavService.navigate(Routes.PopupModal, {
      title: content.getString(title),
      body: content.getString(body),
      bodyTextAlignment: 'center',
      primaryButtonTitle: content.getString('common.ok'),
      onPressPrimary: () => onDone(),
    }),
  );
  shown?.leave();
}
