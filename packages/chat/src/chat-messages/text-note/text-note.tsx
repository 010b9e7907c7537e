import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { getLang } from '#/utils/src/locale/get-lang';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { colorOverChat } from '../../utils/color-over-chat';
import { fillTemplate } from '../../utils/content-text';

/** A line across the chat that belongs to neither side. */
export function TextNote({ text, subtype, timestamp }: BubbleProps<typeof UICanvasTypes.TEXT_NOTE>) {
  if (!text) return null;
  const Form = subtype === 'note' ? Note : subtype === 'divider' ? Divider : Oval;
  return (
    <View style={styles.row}>
      <Form text={fillLocalTimestampValue(text, timestamp)} />
    </View>
  );
}

function fillLocalTimestampValue(template: string, timestamp: number | undefined): string {
  const time = dayjs(timestamp).locale(getLang(Container.getInstance(Ids.Content).locale));
  return fillTemplate(template, { localTime: time.format('h:mm a'), localDateTime: time.format('MMM DD, h:mm a') });
}

function Note({ text }: { text: string }) {
  return (
    <View style={styles.note}>
      <Markdown typo={Typography.SystemInfo} color={colorOverChat(Color.TextSecondary)}>
        {text}
      </Markdown>
    </View>
  );
}

function Divider({ text }: { text: string }) {
  const color = colorOverChat(Color.TextSecondary);
  return (
    <>
      <View backgroundColor={color} style={styles.line} />
      <Text typo={Typography.SystemInfo} color={color} align="center" style={styles.between}>
        {text}
      </Text>
      <View backgroundColor={color} style={styles.line} />
    </>
  );
}

function Oval({ text }: { text: string }) {
  return (
    <View backgroundColor={Color.GeneralSubtle} style={styles.oval}>
      <Text typo={Typography.SystemInfo} align="center">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: Spacing.inGroup,
  },
  note: { flex: 1, paddingHorizontal: 15 },
  line: { flex: 1, minWidth: Spacing.inCard, height: 1, opacity: 0.4 },
  between: { flexShrink: 1, marginHorizontal: 15 },
  oval: { flexShrink: 1, borderRadius: 18, paddingVertical: Spacing.tight, paddingHorizontal: Spacing.inCard },
});
