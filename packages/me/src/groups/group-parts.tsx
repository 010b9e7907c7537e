import { StyleSheet, View } from 'react-native';
import { DrelmImage } from '#/common-components/src/drelm-image/drelm-image';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { FamilyInstance, ProfileGroup } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { GroupRow } from '../rows/group-row';
import { QuestionRow } from '../rows/question-row';

export function GroupTitle({ title }: { title: string | undefined }) {
  if (!title) return null;
  return (
    <Text typo={Typography.H3Mobile} accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
  );
}

interface GroupRowsProps {
  group: ProfileGroup;
  memberId: string;
  isEditable: boolean;
  /** Whether a question that the server has locked sends the member to support. */
  honoursDisabled?: boolean;
  requiredFields?: Record<string, boolean>;
  /** Without it entries have no button. */
  onEdit?: (instance: FamilyInstance) => void;
}

/** A group's questions and entries, or what stands in their place. */
export function GroupRows({ group, memberId, isEditable, honoursDisabled, requiredFields, onEdit }: GroupRowsProps) {
  if (group.items?.length === 0) return <Placeholder {...group} />;
  const editTitle = group.edit_button_title || Container.getInstance(Ids.Content).getString('common.edit');
  return (
    <View>
      {group.items?.map((item) => {
        if (item?.type === 'question') {
          const isDisabled = honoursDisabled && item.is_disabled;
          return (
            <QuestionRow
              key={item.id}
              question={item}
              required={requiredFields?.[item.id]}
              {...{ memberId, isEditable, isDisabled }}
            />
          );
        }
        if (item?.type !== 'family_instance') return null;
        const onEditPress = onEdit && (() => onEdit(item));
        return (
          <GroupRow
            key={item.items?.[0]?.id ?? item.title}
            instance={item}
            editButtonTitle={editTitle}
            {...{ memberId, onEditPress }}
          />
        );
      })}
    </View>
  );
}

interface GroupFooterProps {
  group: ProfileGroup;
  isEditable: boolean;
  onAdd: () => void;
  onConfirm?: () => void;
}

/** Under a group that is answered in place. Afterwards an empty one says what was confirmed. */
export function GroupFooter({ group, isEditable, onAdd, onConfirm }: GroupFooterProps) {
  const confirmTitle = group.items?.length ? group.confirm_button_title : group.confirm_button_title_empty;
  if (!isEditable) {
    return group.variant === 'editable' && group.items?.length === 0 ? (
      <Text align="center">{confirmTitle}</Text>
    ) : null;
  }
  return (
    <View style={styles.footer}>
      {group.add_family_item && <ZelkButton title={group.add_button_title} onPress={onAdd} />}
      {onConfirm && !!confirmTitle && (
        <ZelkButton
          testID="me_message_approve"
          title={confirmTitle}
          variant={group.add_family_item ? ButtonVariant.Outlined : ButtonVariant.Contained}
          onPress={onConfirm}
        />
      )}
    </View>
  );
}

function Placeholder({ variant, placeholder_text, placeholderIcon }: ProfileGroup) {
  if (variant === 'minimal') return <Text color={Color.TextSecondary}>{placeholder_text}</Text>;
  return placeholderIcon ? <DrelmImage source={{ uri: placeholderIcon }} style={styles.picture} /> : null;
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  footer: { gap: Spacing.betweenCards, marginTop: Spacing.inGroup },
  picture: { alignSelf: 'center', width: 60, height: 60 },
});
