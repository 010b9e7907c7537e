import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { alerts } from '#/platform/src/alerts';
import { WebView } from '#/platform/src/web-view';
import type { PageMessage } from '#/platform/src/web-view/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import type { CardRecord } from '#/wire/src/payments';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Header } from '#/zelkui/src/header/header';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { createPaymentMethod } from '../api/payments-api';
import { createCardPage } from './card-page';

interface HostedCardPageProps {
  /** Gets the card once it is stored, as far as it can be read. */
  onDone: (card: CardRecord | undefined) => void;
  /** The page's own way out. */
  onCancel: () => void;
  onBack: () => void;
}

/** Where members of a partner's edition enter a card: in a form of the second card processor's. */
export function HostedCardPage({ onDone, onCancel, onBack }: HostedCardPageProps) {
  const content = Container.getInstance(Ids.Content);
  // One registration at a time, whatever else the page posts meanwhile.
  const [register] = useState(() =>
    oneRunAtATime(async ({ Token, ExpDate }: PostedCard, finish: HostedCardPageProps['onDone']) => {
      const { data: card, serverError, stripeError } = await createPaymentMethod(Token, ExpDate);
      if (!isShown()) return;
      if (serverError || stripeError) tellNotAdded();
      else finish(card);
    }),
  );
  const isShown = useIsShown();
  useHardwareBack(() => {
    onBack();
    return true;
  });

  const hear = ({ data, url }: PageMessage) => {
    // The view may be led elsewhere, and whatever it shows then could post a card too.
    if (url !== 'about:blank') return;
    const card = data === 'Cancelled' ? undefined : readCard(data);
    if (data === 'Cancelled') onCancel();
    else if (card === 'unreadable') tellNotAdded();
    else if (card) void register(card, onDone);
  };
  return (
    <Screen invert renderHeader={() => <Header invert showBack showAppLogo onLeftIconPress={onBack} />}>
      <Text typo={Typography.H1Mobile} accessibilityRole="header" style={styles.title}>
        {content.getString('payments.add_payment_method')}
      </Text>
      <WebView testID="hosted-card-page" html={createCardPage()} onMessage={hear} renderLoading={() => <Activity />} />
    </Screen>
  );
}

function tellNotAdded(): void {
  alerts.alert(Container.getInstance(Ids.Content).getString('payments.card.not_added'));
}

interface PostedCard {
  Token: string;
  /** "0427" */
  ExpDate?: string;
}

/** Other scripts on the page, such as a browser's extensions, post records of their own, which mean nothing here. */
function readCard(message: string): PostedCard | 'unreadable' | undefined {
  try {
    const record: Partial<PostedCard> | null = JSON.parse(message);
    if (!(record instanceof Object) || Array.isArray(record)) return 'unreadable';
    const { Token, ExpDate } = record;
    return Token ? { Token, ExpDate } : undefined;
  } catch {
    return 'unreadable';
  }
}

const styles = StyleSheet.create({ title: { paddingHorizontal: Spacing.margin, paddingTop: Spacing.underHeader } });
