import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner } from '#/wire/src/editions';
import { Button } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { CloseButton } from '../dialog/close-button';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';

interface SheetHeaderProps {
  title?: string;
  testID?: string;
  backPress?: () => void;
  close?: () => void;
}

export function SheetHeader({ title, testID, backPress, close }: SheetHeaderProps) {
  const theme = useTheme();
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  return (
    <View style={[styles.row, { borderColor: colorFromTheme(theme, Color.Gray80) }]}>
      {backPress && (
        <Button
          type={ButtonType.Footerheader}
          leftIconName="backArrow"
          leftIconOrientation="left"
          leftIconFlipRTL
          testID="bottom_sheet_back_button"
          accessibilityLabel={Container.getInstance(Ids.Content).getString('common.back', 'Back')}
          style={styles.back}
          onPress={backPress}
        />
      )}
      <Text
        typo={Typography.H6AppBarTitle}
        color={isPartner(edition) ? Color.GeneralPlaceholder : Color.Gray40}
        accessibilityRole="header"
        style={styles.title}
      >
        {title}
      </Text>
      {close && (
        <CloseButton
          colorOverride={Color.PrimaryBlue}
          testID={testID && `${testID}.bottom.sheet.close`}
          onPress={close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, borderBottomWidth: 1 },
  back: { width: 44, height: 44, margin: -10 },
  title: { flex: 1, fontWeight: '800' },
});
