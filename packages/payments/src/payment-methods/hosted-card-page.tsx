import { useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { alerts } from '#/platform/src/alerts';
import { WebView } from '#/platform/src/web-view';
import type { PageMessage } from '#/platform/src/web-view/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import type { CardRecord } from '#/wire/src/payments';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Header } from '#/zelkui/src/header/header';
import { createPaymentMethod, toCardRecord } from '../api/payments-api';

interface HostedCardPageProps {
  /** Gets the card once it is stored. */
  onDone: (card: CardRecord) => void;
  /** The page's own way out. */
  onCancel: () => void;
  onBack: () => void;
}

/** The second card processor's page, on which members of a partner's edition enter a card. */
export function HostedCardPage({ onDone, onCancel, onBack }: HostedCardPageProps) {
  const address = Container.getInstance(Ids.Vezodadev).hostedCardPageUrl ?? '';
  // One registration at a time, whatever else the page posts meanwhile.
  const [register] = useState(() =>
    oneRunAtATime(async (posted: PostedCard, finish: HostedCardPageProps['onDone']) => {
      const card = await registerCard(posted);
      if (!isShown()) return;
      if (card) finish(card);
      else tellNotAdded();
    }),
  );
  const isShown = useIsShown();
  useHardwareBack(() => {
    onBack();
    return true;
  });

  const hear = ({ data, url }: PageMessage) => {
    // The page may lead elsewhere, and whatever is shown then could post a card too.
    if (!URL.canParse(address) || originOf(url) !== originOf(address)) return;
    const card = data === 'Cancelled' ? undefined : readCard(data);
    if (data === 'Cancelled') onCancel();
    else if (card === 'unreadable') tellNotAdded();
    else if (card) void register(card, onDone);
  };
  return (
    <Screen invert renderHeader={() => <Header invert showBack showAppLogo onLeftIconPress={onBack} />}>
      <WebView
        testID="hosted-card-page"
        uri={address}
        shouldLoad={(url) => url !== 'do-close:close'}
        onMessage={hear}
        renderLoading={() => <Activity />}
      />
    </Screen>
  );
}

function tellNotAdded(): void {
  alerts.alert(Container.getInstance(Ids.Content).getString('payments.card.not_added', 'Error when add card!'));
}

/** Nothing when the card was not stored. */
async function registerCard({ Token, ExpDate }: PostedCard): Promise<CardRecord | undefined> {
  const { data } = await createPaymentMethod(Token, true, ExpDate);
  return data?.result && toCardRecord(data.result);
}

interface PostedCard {
  Token: string;
  /** "0427" */
  ExpDate?: string;
}

/** What the page says of a card. Scripts on it may post records of their own, which mean nothing here. */
function readCard(message: string): PostedCard | 'unreadable' | undefined {
  try {
    const record: Partial<PostedCard> = Object(JSON.parse(message));
    return record.Token ? { ...record, Token: record.Token } : undefined;
  } catch {
    return 'unreadable';
  }
}

function originOf(address: string): string | undefined {
  return URL.canParse(address) ? new URL(address).origin : undefined;
}
