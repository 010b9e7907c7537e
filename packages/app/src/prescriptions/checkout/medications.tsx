import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { CheckoutTableRow } from './checkout-table-row';
import type { PrescriptionCheckoutModel } from './prescription-checkout-model';
import { PrescriptionDetails } from './prescription-details';

/** From this many medications on none can be put back. */
const MANY = 3;

export const Medications = observer(function Medications({ model }: { model: PrescriptionCheckoutModel }) {
  const content = Container.getInstance(Ids.Content);
  const { prescriptions, removed } = model;
  return (
    <View style={styles.section}>
      <Text typo={Typography.H1Mobile} accessibilityRole="header">
        {content.getString('renew.checkout.refills_title')}
      </Text>
      <Text typo={Typography.H3Mobile} accessibilityRole="header" style={styles.heading}>
        {content.getString('renew.checkout.medication_title')}
      </Text>
      <Text typo={Typography.BodyMobile}>{content.getString('renew.checkout.medication_label')}</Text>
      {prescriptions.map(({ _id, rx_name, prescribable_name, quantity }) => (
        <PrescriptionDetails
          key={_id}
          name={rx_name}
          dosageAndRegimen={prescribable_name}
          quantity={quantity}
          onRemove={() => model.removeMedication(_id)}
        />
      ))}
      {prescriptions.length < MANY && (
        <CheckoutTableRow
          titleOnly
          disabled={!removed.length}
          title={content.getString('renew.checkout.add_medication', 'Add medication')}
          onEditPress={() => model.addMedication()}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  section: { gap: Spacing.betweenCards },
  // The text also stands within a sentence elsewhere.
  heading: { textTransform: 'capitalize' },
});
