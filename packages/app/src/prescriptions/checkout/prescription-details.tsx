import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface PrescriptionDetailsProps {
  name: string;
  dosageAndRegimen: string;
  /** Days that it lasts. */
  quantity: number;
  onRemove: () => void;
}

/** A medication that is to be renewed. It is paid at the pharmacy. */
export function PrescriptionDetails({ name, dosageAndRegimen, quantity, onRemove }: PrescriptionDetailsProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const line = { borderColor: colorFromTheme(theme, Color.GeneralSubtle) };
  const remove = content.getString('renew.checkout.remove_prescription', '');
  return (
    <View style={[styles.card, line]}>
      <View style={[styles.row, styles.head, line]}>
        <Text typo={Typography.BodyMobileBold} style={styles.name}>
          {name}
        </Text>
        <Touchable accessibilityRole="button" accessibilityLabel={`${remove}, ${name}`} hitSlop={12} onPress={onRemove}>
          <Text typo={Typography.InfoInfo} color={Color.ButtonBlueText}>
            {remove}
          </Text>
        </Touchable>
      </View>
      <View style={styles.row}>
        <Text typo={Typography.BodyMobile}>
          {content.getString('renew.checkout.days_supply', undefined, { quantity })}
        </Text>
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {content.getString('renew.checkout.pay_pharmacy')}
        </Text>
      </View>
      <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
        {dosageAndRegimen}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.inGroup, padding: Spacing.inCard, borderWidth: 1, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.betweenCards },
  head: { paddingBottom: Spacing.inGroup, borderBottomWidth: 1 },
  name: { flex: 1 },
});
