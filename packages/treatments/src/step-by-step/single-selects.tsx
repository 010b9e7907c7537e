import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { StepProps } from './select-model';
import { getQuantityTextFromMedication, getShippingTextFromMedication, type OptionText } from './select-texts';
import { StepPage } from './step-page';

const text = (key: KeyAfter<'treatmentSelect.'>) =>
  Container.getInstance(Ids.Content).getString(`treatmentSelect.${key}`);

export const QuantitySelect = observer(function QuantitySelect({ model }: StepProps) {
  return (
    <GeneralSingleSelect
      title={text('quantity_select.how_often')}
      subTitle={text('quantity_select.as_needed_directions')}
      items={getQuantityTextFromMedication(model.availableQuantities)}
      onItemSelect={(index) => model.selectQuantity(index)}
    />
  );
});

export const ShippingSelect = observer(function ShippingSelect({ model }: StepProps) {
  const quantity = model.availableQuantities[model.selectedQuantityIndex];
  return (
    <GeneralSingleSelect
      title={text('shipping_select.how_often')}
      subTitle={text('shipping_select.billing_instructions')}
      items={quantity ? getShippingTextFromMedication(model.availableShippingOptions, quantity) : []}
      onItemSelect={(index) => model.selectShipping(index)}
    />
  );
});

interface GeneralSingleSelectProps {
  title: string | undefined;
  subTitle: string | undefined;
  items: OptionText[];
  /** A choice goes on at once. */
  onItemSelect: (index: number) => void;
}

function GeneralSingleSelect({ title, subTitle, items, onItemSelect }: GeneralSingleSelectProps) {
  return (
    <StepPage title={title} subtitle={subTitle}>
      {items.map((item, index) => (
        <Card key={item.title} onPress={() => onItemSelect(index)} style={styles.row}>
          <Text typo={Typography.BodyMobileBold}>{item.title}</Text>
          <Text typo={Typography.BodyMobile} style={styles.grows}>
            {item.priceString}
          </Text>
          {item.auxiliaryText && (
            <View backgroundColor={Color.LabelBackground} style={styles.badge}>
              <Text typo={Typography.SystemLabelBold}>{item.auxiliaryText}</Text>
            </View>
          )}
        </Card>
      ))}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  grows: { flex: 1 },
  badge: { paddingVertical: Spacing.tight, paddingHorizontal: Spacing.inGroup, borderRadius: 4 },
});
