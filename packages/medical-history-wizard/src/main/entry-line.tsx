import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface EntryLineProps {
  title: string;
  /** Those without text are left out. */
  details: Array<string | undefined>;
  actionTitle: string;
  /** Removal is too easily done by a stray tap, so there only the action's own words take the press. */
  pressArea: 'line' | 'action';
  onPress: () => void;
  testID: string;
}

/** One thing that the member has or had. */
export function EntryLine({ title, details, actionTitle, pressArea, onPress, testID }: EntryLineProps) {
  const action = (
    <Text typo={Typography.InfoInfoBold} color={Color.ButtonBlueText}>
      {actionTitle}
    </Text>
  );
  return (
    <Card style={styles.line} {...(pressArea === 'line' && { onPress, testID })}>
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold}>{title}</Text>
        {details.map(
          (detail) =>
            !!detail?.trim() && (
              <Text key={detail} typo={Typography.InfoInfo} color={Color.TextSecondary}>
                {detail}
              </Text>
            ),
        )}
      </View>
      {pressArea === 'line' ? (
        action
      ) : (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${actionTitle} ${title}`}
          onPress={() => onPress()}
          style={styles.action}
          testID={testID}
        >
          {action}
        </Touchable>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: Spacing.tight },
  action: { justifyContent: 'center', minHeight: 44 },
});
