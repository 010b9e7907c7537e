import { readOrAsk } from '#/common-components/src/alerts/read-or-ask';
import { isTurnedDown } from '#/http-client/src/get-status';
import { topScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { type CardSource, type Subscription, SubscriptionTag } from '#/wire/src/payments';
import { getSubscriptionsPaidWith } from '../api/payments-api';
import { getCardName } from '../card-names';

/** Names what the card pays for, so that nobody loses a treatment by tidying up. */
export async function askToRemoveCard(source: CardSource, onConfirm: () => void): Promise<void> {
  const asking = topScreen()?.key;
  const isHere = () => topScreen()?.key === asking;
  const subscriptions = await readOrAsk(() => findPaidWith(source), isHere);
  if (!subscriptions || !isHere()) return;

  const content = Container.getInstance(Ids.Content);
  const paysFor = [...new Set(subscriptions.map(nameOf))].join(', ');
  NavService.navigate(Routes.SmallPopupModal, {
    title: content.getString('payments.remove_card.title', undefined, {
      card: getCardName(source.card),
    }),
    body: paysFor
      ? content.getString('payments.remove_card.pays_for', undefined, { paysFor })
      : content.getString('payments.remove_card.body'),
    submitTitle: content.getString('common.remove', 'Remove'),
    onSubmit: onConfirm,
    cancelTitle: content.getString('payments.remove_card.keep'),
  });
}

async function findPaidWith(source: CardSource): Promise<Subscription[]> {
  try {
    return await getSubscriptionsPaidWith(source);
  } catch (error) {
    // Whom the service doesn't know pays for nothing.
    if (isTurnedDown(error)) return [];
    throw error;
  }
}

function nameOf({ tag }: Subscription): string {
  const content = Container.getInstance(Ids.Content);
  return tag === SubscriptionTag.ZelkMD
    ? content.getString('payments.remove_card.membership')
    : content.getString('payments.remove_card.treatment');
}
