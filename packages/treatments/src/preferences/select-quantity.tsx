import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { QuantityItemData } from '../records/options';
import { formatPrice } from '../texts/money';
import { Select } from './select';

interface SelectQuantityProps {
  availableQuantities: QuantityItemData[];
  selectedQuantityIndex: number;
  onQuantitySelected: (index: number) => void;
}

/** How many doses the member gets for a month. */
export function SelectQuantity({
  availableQuantities,
  selectedQuantityIndex,
  onQuantitySelected,
}: SelectQuantityProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <Select
      title={content.getString('treatmentPlan.quantity.title')}
      message={content.getString('treatmentPlan.quantity.message')}
      items={availableQuantities}
      selectedItemIndex={selectedQuantityIndex}
      onItemSelected={(_, index) => onQuantitySelected(index)}
      renderSelectItem={(item) => <QuantityItem data={item} />}
    />
  );
}

function QuantityItem({ data: { numberOfDose, isMostPopular, price } }: { data: QuantityItemData }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.row}>
      <View style={styles.start}>
        {isMostPopular && (
          <Text typo={Typography.SystemLabelBold}>{content.getString('treatmentPlan.quantity.mostPopular')}</Text>
        )}
        <View style={styles.number}>
          <Icon name="drug" size={20} />
          <Text typo={Typography.H3Mobile}>{`× ${numberOfDose}`}</Text>
        </View>
      </View>
      <View style={styles.end}>
        <Text typo={Typography.BodyMobileBold}>{formatPrice(price)}</Text>
        <Text typo={Typography.InfoInfo}>{content.getString('treatmentPlan.quantity.perMonth')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 80,
    padding: Spacing.inCard,
  },
  start: { gap: Spacing.tight },
  number: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  end: { alignItems: 'flex-end' },
});
