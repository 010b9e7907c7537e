import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { TextButton } from '../rows/text-button';
import { GroupFooter, GroupRows, GroupTitle } from './group-parts';
import { type GroupHostProps, useGroup } from './use-group';

/** A group of the health profile. In a minimal one the pencil brings out the entries' buttons. */
export const QuestionsGroup = memo(function QuestionsGroup({
  testIDIndex,
  ...host
}: GroupHostProps & { testIDIndex: number }) {
  const { group, add, edit } = useGroup(host);
  const [editingEnabled, setEditingEnabled] = useState(false);
  const isMinimal = group.variant === 'minimal';
  const isEmpty = group.items?.length === 0;
  const offersAdd = isMinimal && (group.always_show_add_button || isEmpty || editingEnabled);

  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <GroupTitle title={group.title} />
        {isMinimal && !isEmpty && !editingEnabled && (
          <TextButton
            icon="pencil"
            iconFlipRTL
            testID={`me_group_pencil_${testIDIndex}`}
            accessibilityLabel={Container.getInstance(Ids.Content).getString('me.group.edit', undefined, {
              title: group.title,
            })}
            onPress={() => setEditingEnabled(true)}
          />
        )}
      </View>
      <GroupRows
        isEditable
        group={group}
        memberId={host.memberId}
        onEdit={editingEnabled || !isMinimal ? edit : undefined}
      />
      {offersAdd && !!group.add_button_title && (
        <TextButton
          testID={`me_group_header_button_${testIDIndex}`}
          title={group.add_button_title}
          textAlign="left"
          numberOfLinesOverride={3}
          style={styles.add}
          onPress={add}
        />
      )}
      {group.variant === 'editable' && <GroupFooter isEditable group={group} onAdd={add} />}
    </View>
  );
});

const styles = StyleSheet.create({
  group: { paddingHorizontal: Spacing.margin, paddingVertical: Spacing.betweenCards },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  add: { alignSelf: 'flex-start', maxWidth: '100%' },
});
