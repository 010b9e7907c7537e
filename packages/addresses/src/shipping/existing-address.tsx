import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { TextLink } from '#/common-components/src/search/text-link';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { Address } from '#/wire/src/users';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface ExistingAddressProps {
  address: Address;
  onEdit: () => void;
}

export function ExistingAddress({ address: { address }, onEdit }: ExistingAddressProps) {
  const content = Container.getInstance(Ids.Content);
  const border = { borderColor: colorFromTheme(useTheme(), Color.GeneralBorder) };
  return (
    <View>
      <View style={styles.row}>
        <Text typo={Typography.BodyMobileBold}>
          {content.getString('addressManagement.address.line1', 'Shipping address')}
        </Text>
        <TextLink title={content.getString('common.edit', 'Edit')} onPress={onEdit} />
      </View>
      <View style={[styles.box, border]}>
        <Text typo={Typography.BodyMobile}>{[address.line1, address.line2].filter(Boolean).join(',')}</Text>
        <Text typo={Typography.BodyMobile}>{`${address.city}, ${address.country} ${address.postal_code}`}</Text>
      </View>
    </View>
  );
}

export function LoadingAddress() {
  const bar = { backgroundColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  return (
    <View aria-busy testID="activity" style={styles.bars}>
      <View style={[styles.bar, bar]} />
      <View style={[styles.bar, bar]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  box: { gap: Spacing.tight, padding: Spacing.inCard, borderWidth: 1, borderRadius: 5 },
  bars: { gap: Spacing.inGroup },
  bar: { height: 44, borderRadius: 8 },
});
