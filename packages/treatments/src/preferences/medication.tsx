import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { MedicationOption, MedicationPriceData } from '../records/options';
import { formatPrice } from '../texts/money';
import { formatMedicationName } from '../texts/treatments';

interface MedicationProps {
  data: MedicationOption;
  priceData: MedicationPriceData | undefined;
}

/** A medication with the price of one dose. The recommended one stands out. */
export function Medication({ data, priceData }: MedicationProps) {
  const content = Container.getInstance(Ids.Content);
  const ground = colorFromTheme(useTheme(), data.isRecommended ? Color.FocusBkg : Color.SurfaceDim);
  return (
    <View style={[styles.card, { backgroundColor: ground }]}>
      <View style={styles.details}>
        {data.isRecommended && (
          <Text typo={Typography.SystemLabelBold}>{content.getString('treatmentPlan.medication.recommended')}</Text>
        )}
        <Text typo={Typography.BodyMobileBold}>{formatMedicationName(data)}</Text>
        <Text typo={Typography.InfoInfo}>{data.description}</Text>
      </View>
      {priceData && (
        <View style={styles.price}>
          <Text typo={Typography.BodyMobileBold}>
            {formatPrice(priceData.pricePerDose)}
            <Text typo={Typography.InfoInfo}>{` / ${content.getString('treatmentPlan.medication.dose')}`}</Text>
          </Text>
          {priceData.regularPrice && (
            <Text typo={Typography.InfoInfo}>
              {`${content.getString('treatmentPlan.medication.regular')} ${formatPrice(priceData.regularPrice)}`}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    // Large text puts the price under the name.
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderRadius: 5,
  },
  details: { flexGrow: 1, flexShrink: 1, flexBasis: 130, gap: Spacing.tight },
  price: { flexShrink: 1, alignItems: 'flex-end' },
});
