import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { RowEnd } from '#/zelkui/src/table-row/row-end';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { Rule } from './section';

interface ActionRowProps {
  title: string | undefined;
  Icon: ComponentType<{ fill?: string }>;
  buttonTitle: string | undefined;
  buttonTestId: string;
  onButtonPress: () => void;
  /** The whole row takes the press; a screen reader and the Tab key still find one button. */
  isWhole?: boolean;
}

/** A row with a button at its end, whose icon and title line up with those of a `ProfileRow`. */
export function ActionRow({ title, Icon, onButtonPress, isWhole, ...button }: ActionRowProps) {
  const fill = colorFromTheme(useTheme(), Color.chatItemCta);
  const parts = (
    <>
      <Icon fill={fill} />
      <Text typo={Typography.WebBody} style={styles.title}>
        {title}
      </Text>
      <RowEnd {...button} title={title} onButtonPress={() => onButtonPress()} />
    </>
  );
  return (
    <View>
      {isWhole ? (
        <Touchable
          accessible={false}
          focusable={false}
          activeOpacity={1}
          onPress={() => onButtonPress()}
          style={styles.row}
        >
          {parts}
        </Touchable>
      ) : (
        <View style={styles.row}>{parts}</View>
      )}
      <Rule />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inCard,
    minHeight: 55,
    paddingVertical: Spacing.inGroup,
  },
  title: { flex: 1, fontSize: 17 },
});
