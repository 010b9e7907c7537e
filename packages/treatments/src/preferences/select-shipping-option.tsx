import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { ShippingOption } from '../records/options';
import { getMessageForShippingOptionsSelect } from '../texts/treatments';
import { Select } from './select';

interface SelectShippingOptionProps {
  availableShippingOptions: ShippingOption[];
  selectedShippingOptionIndex: number;
  onShippingOptionSelected: (index: number) => void;
}

/** How often the medication is shipped and billed. */
export function SelectShippingOption({
  availableShippingOptions: options,
  selectedShippingOptionIndex: selected,
  onShippingOptionSelected,
}: SelectShippingOptionProps) {
  return (
    <Select
      title={Container.getInstance(Ids.Content).getString('treatmentPlan.shippingFrequency.title')}
      message={getMessageForShippingOptionsSelect(options, selected)}
      items={options}
      selectedItemIndex={selected}
      onItemSelected={(_, index) => onShippingOptionSelected(index)}
      renderSelectItem={(item) => <ShippingOptionItem data={item} />}
    />
  );
}

function ShippingOptionItem({ data: { title, subtitle, coupon } }: { data: ShippingOption }) {
  const ground = { backgroundColor: colorFromTheme(useTheme(), Color.LabelBackground) };
  const discount = Container.getInstance(Ids.Content).getString('treatmentPlan.shippingFrequency.discount');
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold}>{capitalizeFirstLetter(title)}</Text>
        {subtitle && <Text typo={Typography.InfoInfo}>{subtitle}</Text>}
      </View>
      {coupon && (
        <View style={[styles.label, ground]}>
          <Text typo={Typography.SystemLabelBold}>{`${discount} ${coupon.discount}%`}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.betweenCards,
    minHeight: 80,
    padding: Spacing.inCard,
  },
  texts: { flexShrink: 1, gap: Spacing.tight },
  label: { paddingVertical: Spacing.tight, paddingHorizontal: Spacing.inGroup, borderRadius: 4 },
});
