import { View } from 'react-native';
import { ZelkMdPromoInScreen } from '#/common-components/src/zelkmd-promo/zelkmd-promo-in-screen';
import type { PttParams } from '../ptt-params';

/** The ways on to care from a condition's pages. */
export function ConditionOffers({ zelkmdPromoData, fromIRR = true }: PttParams) {
  return (
    <View testID="zelkmd_in_screen">
      <ZelkMdPromoInScreen isPtt hidePromoText ctaData={zelkmdPromoData} isPTTFromIRR={fromIRR} />
    </View>
  );
}
