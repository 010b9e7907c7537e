import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { getContainerTopMargin } from '#/common-components/src/chat-bubble/bubble-margins';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { getLang } from '#/utils/src/locale/get-lang';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';

export const timeBoundary: MessageType = { canvas: { [UICanvasTypes.TIME_BOUNDARY]: TimeBoundary } };

const MARGIN = 25;

const FORMAT = { type: 'config', code: 'full.data.time.format', name: 'textValue', defaultValue: 'MMM DD, h:mm a' };

/** Says when the conversation went on after a long pause. */
export function TimeBoundary({ timestamp, isSameSender }: { timestamp?: number; isSameSender?: boolean }) {
  const theme = useTheme();
  if (!timestamp) return null;
  const content = Container.getInstance(Ids.Content);
  const look = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType())
    ? {
        backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
        borderColor: colorFromTheme(theme, Color.GeneralBorder),
        borderWidth: 1,
      }
    : { backgroundColor: colorFromTheme(theme, Color.BrandTertiary) };
  const marginBottom = MARGIN - getContainerTopMargin(isSameSender, layoutDirection.isRTL());
  return (
    <View style={[styles.pill, look, { marginBottom }]}>
      <Text typo={Typography.SystemLabel} testID="time.boundary.text">
        {dayjs(timestamp).locale(getLang(content.locale)).format(content.getField(FORMAT))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 30,
    borderRadius: 15,
    paddingHorizontal: 20,
    paddingVertical: 5,
    justifyContent: 'center',
    marginTop: MARGIN,
  },
});
