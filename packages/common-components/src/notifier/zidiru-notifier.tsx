import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { getFontBasedOnPartner } from '#/utils/src/editions/get-font-based-on-partner';
import { PartnerType } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { NotifierProps } from './notifier-props';

/** Nothing in the app shows it yet. The plainer notifier: the greeting as a heading, the message in a box. */
export function ZidiruNotifier({
  firstBubbleText,
  secondBubbleText,
  onPress,
  disabled,
  renderRightSide,
}: NotifierProps) {
  const theme = useTheme();
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const isMain = edition === PartnerType.Zelk;
  const box = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.Gray90),
  };
  return (
    <View backgroundColor={Color.CoolGray} style={styles.notifier}>
      {isMain && <Icon name="zidiruHeaderBackgroundIcon" flipRTL style={styles.drawing} />}
      <View style={styles.row}>
        <Text
          accessibilityRole="header"
          typo={Typography.WebH4}
          color={Color.PrimaryBlue}
          style={{ flex: 1, fontFamily: getFontBasedOnPartner(theme, edition), fontWeight: isMain ? '600' : '500' }}
        >
          {firstBubbleText}
        </Text>
        {renderRightSide?.('zelkLogoDarkOutline')}
      </View>
      {!!secondBubbleText && (
        <Touchable accessibilityRole="button" style={[styles.row, styles.message, box]} {...{ onPress, disabled }}>
          <View backgroundColor={Color.BrandGreen} width={12} height={12} borderRadius={6} />
          <View flex={1}>
            <Markdown typo={Typography.WebBody} color={Color.PrimaryBlue}>
              {secondBubbleText}
            </Markdown>
          </View>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notifier: { gap: Spacing.inCard, padding: Spacing.margin, paddingBottom: 56, overflow: 'hidden' },
  drawing: { position: 'absolute', top: -Spacing.inGroup, end: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  message: { padding: Spacing.betweenCards, borderWidth: 1, borderRadius: 6 },
});
