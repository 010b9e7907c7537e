import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { FamilyInstance } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { StateWithMeFormCache } from '../form-cache/me-form-cache';
import { answerOf } from '../form-cache/use-answer';
import { summaryLines } from '../profile-utils/summary-lines';
import { TextButton } from './text-button';

interface GroupRowProps {
  memberId: string;
  instance: FamilyInstance;
  editButtonTitle: string | undefined;
  /** Without it the row has no button. */
  onEditPress?: () => void;
}

/** One entry of a family, such as a medication, with what is known of it. */
export function GroupRow({ memberId, instance, editButtonTitle, onEditPress }: GroupRowProps) {
  const values = useSelector(
    (state: StateWithMeFormCache) => summaryLines(instance, (question) => answerOf(state, memberId, question)),
    shallowEqual,
  );
  const details = values.join('\n') || instance.set_value_cta;
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold}>{instance.title}</Text>
        {!!details && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {details}
          </Text>
        )}
      </View>
      {onEditPress && (
        <TextButton
          title={editButtonTitle}
          accessibilityLabel={Container.getInstance(Ids.Content).getString('me.group.edit_item', undefined, {
            title: instance.title,
          })}
          onPress={onEditPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, paddingVertical: Spacing.inGroup },
  texts: { flex: 1, gap: Spacing.tight },
});
