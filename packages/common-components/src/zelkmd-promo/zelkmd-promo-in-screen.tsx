import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Emitter, ON_ZelkMD_BUTTON_PRESS } from '#/utils/src/events/events';
import type { ResultsCallToAction, ResultsOffer } from '#/wire/src/chat';
import { ZelkMdPromo, type ZelkMdPromoProps } from './zelkmd-promo';

interface ZelkMdPromoInScreenProps extends Omit<ZelkMdPromoProps, 'ctaData' | 'onPressCta' | 'isFooter'> {
  ctaData?: ResultsCallToAction;
  /** The report lies between this screen and the chat. */
  isPTTFromIRR?: boolean;
  onVisible?: (height: number) => void;
}

/** The promotion at the foot of a screen of results. A press returns to the chat, whose input area acts on the offer. */
export function ZelkMdPromoInScreen({ ctaData, isPTTFromIRR, onVisible, ...promo }: ZelkMdPromoInScreenProps) {
  // A second press, while the screen slides out, would close the chat too.
  const hasLeft = useRef(false);
  if (!ctaData) return null;

  const handToChat = (offer: ResultsOffer) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    if (isPTTFromIRR) NavService.skipBack(2);
    else NavService.back();
    Emitter.emit(ON_ZelkMD_BUTTON_PRESS, offer);
  };
  return (
    <View
      testID="cta_in_screen"
      style={styles.foot}
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && onVisible?.(layout.height)}
    >
      <ZelkMdPromo {...promo} ctaData={ctaData} onPressCta={handToChat} />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { width: '100%' } });
