import { useEffect, useRef, useState } from 'react';
import { ZelkMdPromo } from '#/common-components/src/zelkmd-promo/zelkmd-promo';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Emitter, ON_ZelkMD_BUTTON_PRESS, ON_ZelkMD_FOOTER_MOUNT } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { NetworkMessageTypes, type ResultsOffer } from '#/wire/src/chat';
import type { InputAreaProps } from '../../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../../constants';
import { launchDisclaimer } from '../../../utils/question/launch-disclaimer';
import { launchPopup } from '../../../utils/question/launchers';

const log = createLogger('chat/src/chat-messages/results/zelkmd-promo-footer/zelkmd-promo-footer');

export type ZelkMdPromoFooterProps = InputAreaProps<typeof UIFooterTypes.ZelkMD_PROMO> & {
  activeChatId?: string;
  /** Of the partner whose offer it may be. No offer asks for them yet. */
  savedHuberoRequestToken?: string;
  savedHuberoConfirmationToken?: string | null;
  setHuberoRequestToken?: (caseId: string, token: string) => void;
  setHuberoConfirmationToken?: (token: string) => void;
};

/** Chats can lie on one another. A press that another screen announces is meant for the area that came last. */
let mountedAreas: object[] = [];

/** The report opens before the chat has its area, which still takes what was pressed there within this time. */
const EARLY = 5000;
let early: { offer: ResultsOffer; at: number } | undefined;
Emitter.addListener(ON_ZelkMD_BUTTON_PRESS, (offer) => {
  early = { offer, at: Date.now() };
});

/** Offers the doctor service in place of an input area, and answers the results with the offer that was chosen. */
export function ZelkMdPromoFooter(props: ZelkMdPromoFooterProps) {
  const { _id, ctaData, onAnswer, resolve, onCTAPress, activeChatId = '' } = props;
  /** An offer is being carried out, or has been answered. */
  const isTaken = useRef(false);
  const [round, setRound] = useState(0);

  const select = async (offer: ResultsOffer | undefined) => {
    if (!offer || isTaken.current) return;
    isTaken.current = true;
    if (await leadsToAnswer(offer)) {
      const { value, display, source } = offer;
      resolve?.();
      onAnswer(_id, { type: NetworkMessageTypes.ANSWER, subtype: 'single-choice', source, data: { value, display } });
      return;
    }
    isTaken.current = false;
    // The card has switched its button off at the press; a new card lets the member choose again.
    if (!ctaData.is_carousel) setRound((before) => before + 1);
  };
  const onPressZelkMdPromo = (selectedItem: ResultsOffer) => {
    const onSelectZelkMD = () => select(selectedItem);
    if (onCTAPress) onCTAPress({ selectedItem, onSelectZelkMD });
    else void onSelectZelkMD();
  };

  const onAnnouncedPress = useEvent((offer: ResultsOffer) => {
    early = undefined;
    onPressZelkMdPromo(offer);
  });
  const takeEarlyPress = useEvent(() => {
    if (!early || Date.now() - early.at > EARLY || !ctaData.post_results_cta?.includes(early.offer)) return;
    onAnnouncedPress(early.offer);
  });
  const announce = useEvent(() => Emitter.emit(ON_ZelkMD_FOOTER_MOUNT, activeChatId));
  useEffect(() => {
    const listener = (offer: ResultsOffer): unknown => mountedAreas.at(-1) === listener && onAnnouncedPress(offer);
    mountedAreas = [...mountedAreas, listener];
    Emitter.addListener(ON_ZelkMD_BUTTON_PRESS, listener);
    announce();
    takeEarlyPress();
    return () => {
      mountedAreas = mountedAreas.filter((area) => area !== listener);
      Emitter.removeListener(ON_ZelkMD_BUTTON_PRESS, listener);
    };
  }, []);

  return (
    <ZelkMdPromo
      key={round}
      isFooter
      ctaData={ctaData}
      onPressCta={onPressZelkMdPromo}
      enableAfterCallback={onCTAPress !== undefined}
    />
  );
}

/** Runs what comes first with the offer. No answer follows a phone call, or a screen that the member backed out of. */
async function leadsToAnswer({ valueHandler }: ResultsOffer): Promise<boolean> {
  if (!valueHandler) return true;
  try {
    if (valueHandler.type === 'dialer') {
      const number = Container.getInstance(Ids.Content).formatStringEx(valueHandler.data);
      await links.openURL(`tel:${number}`);
      return false;
    }
    if (valueHandler.type === 'popup') await launchPopup(valueHandler.data);
    else await launchDisclaimer(valueHandler.data, { metadata: valueHandler.metadata });
    return true;
  } catch (error) {
    log.warn('IRRMessage -> onPressZelkMdPromo error:', error);
    return false;
  }
}
