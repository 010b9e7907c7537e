import { StyleSheet } from 'react-native';
import type { ServerCondition } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** Nothing in the app shows it yet. The tag of a condition's severity; the rows of the results say it with their notes instead. */
export function Alert({ alert }: Pick<ServerCondition, 'alert'>) {
  const tag = alert?.context_tags?.[0];
  if (typeof alert?.value !== 'string' || typeof tag !== 'string') return null;
  const color = tag === 'severity_color_tag.alert' ? Color.GeneralAlert : Color.GeneralAction;
  return (
    <Text typo={Typography.SystemLabelBold} color={color} style={styles.tag}>
      {`${alert.value} `}
    </Text>
  );
}

const styles = StyleSheet.create({ tag: { marginTop: 5 } });
