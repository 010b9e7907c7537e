import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { WizardTexts } from '../static-app-strings';

export function PreviousButton({ onPress, appStrings }: { onPress: () => void; appStrings: WizardTexts }) {
  const title = appStrings['common.previous'];
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={() => onPress()} style={styles.row}>
      <Icon name="small_chevron" orientation="left" flipRTL size={20} color={Color.TextSecondary} />
      <Text typo={Typography.SystemLabel} color={Color.TextSecondary}>
        {title.toUpperCase()}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: Spacing.tight, minHeight: 44 },
});
