import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface StateRegionInfoProps {
  state: { value: string };
  onChangeButtonPress: () => void;
}

/** Says for which state the times are, from edge to edge at the top of a page. */
export function StateRegionInfo({ state, onChangeButtonPress }: StateRegionInfoProps) {
  const content = Container.getInstance(Ids.Content);
  const backgroundColor = colorFromTheme(useTheme(), Color.RadioBackgroundColor);
  return (
    <View style={[styles.row, { backgroundColor }]}>
      <Text typo={Typography.InfoInfo} style={styles.state}>
        {content.getString('scheduler.state.info.title', 'Showing availability for')} {state.value}
      </Text>
      <ZelkButton
        variant={ButtonVariant.BlueText}
        typoOverride={Typography.InfoInfo}
        title={content.getString('scheduler.state.info.button.title', 'Change state')}
        onPress={onChangeButtonPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: -Spacing.margin,
    marginHorizontal: -Spacing.margin,
    paddingHorizontal: Spacing.margin,
  },
  state: { flex: 1 },
});
