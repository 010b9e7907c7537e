import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { internalUniversalHandler } from '../controllers/links/handlers/internal-universal-handler';
import type { ShownCard } from './content-card';

const appboy = () => Container.getInstance(Ids.Appboy);

export function onCardPress(card: ShownCard): void {
  const { title, cardDescription: description, url: deeplink, domain: ctaText } = card;
  if (card.type === 'Classic') {
    void Container.getInstance(Ids.Analytics).trackContentCardPress({ title, description, deeplink, ctaText });
  }
  void openCard(card);
  reportPress(card);
}

/** Never rejects: the link handling reports a link that can't be opened. */
export async function openCard({ url, openURLInWebView, extras }: ShownCard): Promise<void> {
  if (!url) return;
  if (!openURLInWebView) return internalUniversalHandler(url);
  NavService.navigate(Routes.WebviewCard, { uri: url, showHeader: extras?.showWebviewHeader === 'true' });
}

export function reportPress({ id }: ShownCard): void {
  appboy().logContentCardPressed(id);
  appboy().refreshContentCards();
}

/** The card goes with the next delivery. */
export function onCardDismiss({ id, dismissible }: ShownCard): void {
  if (!dismissible) return;
  appboy().logContentCardDismissed(id);
  appboy().refreshContentCards();
}

export function onCardImpression(card: ShownCard | undefined): void {
  if (card) appboy().logContentCardImpression(card.id);
}
