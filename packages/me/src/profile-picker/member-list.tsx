/*
 * Draws the dropdown in a transparent modal: a full-screen touchable behind it that closes it, a
 * scrolling radio group of members, and below that a fixed row for adding a child. It holds no
 * open state of its own; presses go to the callbacks, and the owner has to unmount it to close it.
 * The members and the active one come from the shared provider, so the check mark follows a change
 * there.
 */
import Check from 'lucide-react-native/icons/check';
import Plus from 'lucide-react-native/icons/plus';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { type DependentMember, memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { Modal } from '#/zelkui/src/dialog/modal';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { getAgeGenderString } from './member-texts';
import { ProfileAvatar } from './profile-avatar';

interface MemberListProps {
  /** The picker's lower edge in the window. */
  top: number;
  /**
   * Also called for the row that is already active; the list doesn't filter that press out.
   */
  onChoose: (memberId: string) => void;
  onAdd: () => void;
  /**
   * Comes from a press outside the panel or from the system's back action, through onRequestClose.
   */
  onClose: () => void;
}

/** The open profile picker: the account holder, the children, and the way to add one. */
export const MemberList = observer(function MemberList({ top, onChoose, onAdd, onClose }: MemberListProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  // Sorting works in place, so it runs on a copy and leaves the provider's list alone. For a child
  // against the main member the comparison gives 1 - 0 = 1, which moves the main member ahead; two
  // children give 0 and keep their order.
  const members = [...memberProvider.dependentMembers].sort(
    (one, other) => Number(other.is_main_member) - Number(one.is_main_member),
  );
  const line = { borderColor: colorFromTheme(theme, Color.GeneralSubtle) };
  return (
    <Modal
      transparent
      statusBarTranslucent
      aria-label={content.getString('profile.picker.title')}
      onRequestClose={onClose}
    >
      <Touchable
        activeOpacity={1}
        accessibilityRole="button"
        aria-label={content.getString('common.close')}
        style={StyleSheet.absoluteFill}
        onPress={onClose}
      />
      <View style={[styles.panel, line, { top, backgroundColor: colorFromTheme(theme, Color.TextOverChat) }]}>
        <ScrollView role="radiogroup">
          {members.map((member) => (
            <MemberRow
              key={member.id}
              member={member}
              isActive={member.id === memberProvider.activeMember?.id}
              onPress={() => onChoose(member.id)}
            />
          ))}
        </ScrollView>
        <Touchable accessibilityRole="button" style={[styles.row, styles.add, line]} onPress={onAdd}>
          <Plus size={24} color={colorFromTheme(theme, Color.ButtonBlueText)} />
          <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText} style={styles.texts}>
            {content.getString('profile.picker.add.dependent')}
          </Text>
        </Touchable>
      </View>
    </Modal>
  );
});

/**
 * The radio role and its checked state tell screen readers which member is active, as the check
 * mark does for the eye.
 */
function MemberRow({ member, isActive, onPress }: { member: DependentMember; isActive: boolean; onPress: () => void }) {
  const theme = useTheme();
  const { name, color, age, gender, is_main_member } = member;
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isActive }}
      style={styles.row}
      onPress={onPress}
    >
      <ProfileAvatar color={color} letter={name} />
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold} numberOfLines={1}>
          {name}
        </Text>
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {is_main_member
            ? Container.getInstance(Ids.Content).getString('profile.picker.main.profile', 'Main profile')
            : getAgeGenderString(age, gender)}
        </Text>
      </View>
      {isActive && <Check size={20} color={colorFromTheme(theme, Color.ButtonBlueText)} />}
    </Touchable>
  );
}

/**
 * The panel's 270 includes its borders of 1 and the add row of at least 52, so at most four member
 * rows of 52 fit (208 of 216) before the list scrolls.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    start: Spacing.margin,
    width: 255,
    maxHeight: 270,
    borderWidth: 1,
    borderRadius: 12,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.16)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 52,
    paddingHorizontal: Spacing.inCard,
    paddingVertical: Spacing.inGroup,
  },
  add: { borderTopWidth: 1 },
  texts: { flex: 1 },
});
