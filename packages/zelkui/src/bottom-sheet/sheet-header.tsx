import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner } from '#/wire/src/editions';
import { useAccessibilityAutoFocus } from '../accessibility/use-accessibility-auto-focus';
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
      <Title key={title} title={title} />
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

/** By then the sheet has come to rest. */
const RISING = 1000;

/** A screen reader goes to it when it is first drawn: each new title is one of its own. */
function Title({ title }: { title: string | undefined }) {
  const ref = useAccessibilityAutoFocus(!!title, RISING);
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  return (
    <View ref={ref} accessible={!!title} accessibilityRole={title ? 'header' : undefined} style={styles.titleArea}>
      <Text
        typo={Typography.H6AppBarTitle}
        color={isPartner(edition) ? Color.GeneralPlaceholder : Color.Gray40}
        style={styles.title}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, borderBottomWidth: 1 },
  back: { width: 44, height: 44, marginVertical: -10, marginStart: -10 },
  titleArea: { flex: 1, marginEnd: 10 },
  title: { fontWeight: '800' },
});
