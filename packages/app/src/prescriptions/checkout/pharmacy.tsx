import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { PharmacyDetails } from '../prescription-info/pharmacy-details';
import { CheckoutTableRow } from './checkout-table-row';
import type { PrescriptionCheckoutModel } from './prescription-checkout-model';

export const ChosenPharmacy = observer(function ChosenPharmacy({ model }: { model: PrescriptionCheckoutModel }) {
  const content = Container.getInstance(Ids.Content);
  const { name, address, city, state } = model.pharmacy;
  const choose = () =>
    NavService.navigate(Routes.PharmacyPicker, {
      onDone(pharmacy: Pharmacy | false) {
        if (pharmacy) model.setPharmacyData(pharmacy);
      },
    });
  if (!model.isPharmacyComplete) {
    return <CheckoutTableRow titleOnly title={content.getString('renew.checkout.add_pharmacy')} onEditPress={choose} />;
  }
  return (
    <CheckoutTableRow
      iconName="mapLocation"
      title={name.value}
      subtitle={address.value && [address, city, state].map(({ value }) => value).join(' ')}
      buttonTitle={content.getString('common.edit')}
      onEditPress={choose}
    />
  );
});

/** Nothing in the app shows it yet: members choose the pharmacy. */
export const TypedPharmacy = observer(function TypedPharmacy({ model }: { model: PrescriptionCheckoutModel }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.section}>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {content.getString('renew.checkout.pharmacy_pickup')}
      </Text>
      <PharmacyDetails
        addressFieldsRequired
        pharmacy={model.pharmacy}
        updateFields={(name, value) => model.updatePharmacyField(name, value)}
        validateFields={(name) => model.validatePharmacyField(name)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ section: { gap: Spacing.betweenCards } });
