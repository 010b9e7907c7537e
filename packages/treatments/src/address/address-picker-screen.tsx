import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { TextLink } from '#/common-components/src/search/text-link';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import type { Address as UserAddress } from '#/wire/src/users';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Page } from '#/zelkui/src/page/page';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { formatFirstLineAddress, formatSecondLineAddress } from '../texts/addresses';
import type { AddressPickerDefaultImpl } from './address-picker-model';

const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key, '');

const AddressPicker = observer(function AddressPicker({ model }: { model: AddressPickerDefaultImpl }) {
  const leave = useLeaveOwnRoute();
  const { shown, activity } = useActivity();
  const { addresses, isLoading, introText } = model;
  useEffect(() => {
    if (isLoading) activity.showActivity();
    else activity.hideActivity();
  }, [isLoading, activity]);
  const goBack = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.ADDRESS_PICKER_BACK, {
      planName: model.treatmentType,
    });
    leave();
  };

  return (
    <Screen
      invert
      renderHeader={() => (
        <Header invert showBack centerTitle={text('addressManagement.header')} onLeftIconPress={goBack} />
      )}
    >
      {addresses === 'failed' ? (
        <FailedState onRetry={model.getData} />
      ) : (
        <Page gap={Spacing.betweenCards}>
          {introText && <Text typo={Typography.BodyMobile}>{introText}</Text>}
          {!!addresses?.length && (
            <Text typo={Typography.H3Mobile} accessibilityRole="header">
              {text('addressManagement.picker.select')}
            </Text>
          )}
          {addresses?.map((address) => (
            <AddressItem
              key={address.id}
              address={address}
              onSelect={() => model.onSelectItem(address)}
              onEdit={() => void model.onEditItem(address)}
            />
          ))}
          {addresses && (
            <TextLink title={`+ ${text('addressManagement.picker.add')}`} onPress={() => void model.onAddItem()} />
          )}
        </Page>
      )}
      {shown && <Activity />}
    </Screen>
  );
});

interface AddressItemProps {
  address: UserAddress;
  onSelect: () => void;
  onEdit: () => void;
  /** Without it the row offers no way to remove the address. */
  onRemove?: () => void;
}

function AddressItem({ address: { address }, onSelect, onEdit, onRemove }: AddressItemProps) {
  const line = { borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  const first = formatFirstLineAddress(address);
  const second = formatSecondLineAddress({ ...address, postalCode: address.postal_code });
  return (
    <View style={[styles.item, line]}>
      <Touchable accessibilityRole="button" onPress={() => onSelect()} style={styles.row}>
        <View style={styles.lines}>
          <Text typo={Typography.BodyMobileBold}>{first}</Text>
          <Text typo={Typography.BodyMobile}>{second}</Text>
        </View>
        <Icon name="chevron" size={20} />
      </Touchable>
      <View style={styles.links}>
        <TextLink
          title={text('common.edit')}
          accessibilityLabel={`${text('common.edit')}, ${first}`}
          onPress={onEdit}
        />
        {onRemove && (
          <TextLink
            title={text('common.remove')}
            accessibilityLabel={`${text('common.remove')}, ${first}`}
            onPress={onRemove}
          />
        )}
      </View>
    </View>
  );
}

/** The account's addresses, one of which gets the medication. */
export const AddressPickerScreen = mapNavigationToProps(Routes.AddressPicker, ['model'])(AddressPicker);

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, minHeight: 44 },
  lines: { flex: 1 },
  links: { flexDirection: 'row', gap: Spacing.margin },
});
