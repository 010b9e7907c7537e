import { View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { PlaceDetails } from '#/wire/src/search';
import { Color } from '#/zelkui/src/color';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { AutocompleteAddress } from '../autocomplete-address';

interface EditAddressProps {
  address: string;
  additionalAddress: string;
  handleChangeAddress: (text: string) => void;
  handleSelectAddress: (details: PlaceDetails) => void;
  handleChangeAdditionalAddress: (text: string) => void;
}

/** An empty field says itself what it is for; its label has the room above it reserved. */
export function EditAddress({
  address,
  additionalAddress,
  handleChangeAddress,
  handleSelectAddress,
  handleChangeAdditionalAddress,
}: EditAddressProps) {
  const content = Container.getInstance(Ids.Content);
  const addressLabel = content.getString('common.address', 'Address');
  const additionalLabel = content.getString('shipping.address.additional', 'Apt / Floor / Unit');
  return (
    <View style={{ gap: Spacing.betweenFields }}>
      <View style={{ gap: Spacing.inGroup }}>
        <Text typo={Typography.SystemLabel}>{address ? addressLabel : ' '}</Text>
        <AutocompleteAddress
          value={address}
          placeholder={addressLabel}
          accessibilityLabel={addressLabel}
          handleChangeAddress={handleChangeAddress}
          handleSelectAddress={handleSelectAddress}
        />
      </View>
      <FormField
        label={additionalAddress ? additionalLabel : ' '}
        accessibilityLabel={additionalLabel}
        placeholder={additionalLabel}
        value={additionalAddress}
        shouldOutlineInput
        decorColor={Color.Gray40}
        onChangeText={handleChangeAdditionalAddress}
      />
    </View>
  );
}
