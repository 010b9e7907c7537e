import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface PharmacyListItemProps {
  pharmacy: Pharmacy;
  onPress: () => void;
}

/** The whole row is the button; "Select" shows that it is one. */
export function PharmacyListItem({ pharmacy, onPress }: PharmacyListItemProps) {
  const theme = useTheme();
  const border = colorFromTheme(theme, Color.ButtonBlueText);
  return (
    <Touchable
      testID="pharmacyPicker.components.pharmacyListItem.touchable"
      accessibilityRole="button"
      style={[styles.row, { borderBottomColor: colorFromTheme(theme, Color.GeneralSubtle) }]}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold} numberOfLines={2}>
          {pharmacy.StoreName}
        </Text>
        <Text typo={Typography.InfoInfo}>{pharmacy.Address1}</Text>
        <Text typo={Typography.InfoInfo} numberOfLines={2}>
          {cityLineOf(pharmacy)}
        </Text>
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {pharmacy.PrimaryPhone}
        </Text>
      </View>
      <View style={[styles.select, { borderColor: border }]}>
        <Text typo={Typography.InfoInfoBold} color={Color.ButtonBlueText}>
          {Container.getInstance(Ids.Content).getString('common.select', 'Select')}
        </Text>
      </View>
    </Touchable>
  );
}

/** "Boston, MA 02110" */
export function cityLineOf({ City, State, ZipCode }: Pharmacy): string {
  return `${City}, ${State} ${ZipCode}`;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    paddingVertical: Spacing.betweenCards,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: Spacing.tight },
  select: { justifyContent: 'center', height: 42, paddingHorizontal: Spacing.inCard, borderWidth: 1, borderRadius: 6 },
});
