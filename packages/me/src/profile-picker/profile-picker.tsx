/*
 * Shows the active member's name as a button and, once pressed, mounts the member list just below
 * it. Choosing a member closes the list and sets the active member in the shared provider, which
 * this component observes, so its label changes by itself. Adding a child closes the list and
 * leaves for the profile management screen. Each of the three presses is tracked before anything
 * else happens.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, type View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { MemberList } from './member-list';
import { getMemberDisplayName } from './member-texts';
import { ProfileAvatar } from './profile-avatar';

interface ProfilePickerProps {
  /** A text with the variable `name`, such as "Hi {{name}}". */
  titleContentfulKey?: TextKey;
  hideSelectedMemberLogo?: boolean;
}

/** Of the window's width, for the avatar, the chevron and what stands beside the picker. */
const BESIDE_LABEL = 110;

/** Says whom the app acts for, and drops down the family to switch to another member or to add a child. */
export const ProfilePicker = observer(function ProfilePicker(props: ProfilePickerProps) {
  const { titleContentfulKey, hideSelectedMemberLogo } = props;
  const theme = useTheme();
  const { width } = useWindowDimensions();
  // Points at the native view so that its place in the window can be measured at the press.
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [top, setTop] = useState(0);

  const content = Container.getInstance(Ids.Content);
  const { activeMember, knownMembers } = memberProvider;
  // Until a member is active the first known one lends the name; with none known the name is an
  // empty string.
  const shown = activeMember ?? knownMembers[0];
  const name = shown ? getMemberDisplayName(shown) : '';

  const open = () => {
    track(ButtonPressTargets.SWITCH_PROFILE_INTENT);
    // The last argument is the view's top edge on the page, so adding the height gives the lower
    // edge: 60 + 44 = 104. If the callback arrives after the list has opened, setting the state
    // moves the list into place.
    anchor.current?.measure((_x, _y, _width, height, _left, y) => setTop(y + height));
    setOpen(true);
  };

  const choose = (memberId: string) => {
    // Has to come before the switch, since track reads the active member: the event is to name the
    // member being left.
    track(ButtonPressTargets.SWITCH_PROFILE);
    setOpen(false);
    memberProvider.setActiveMemberById(memberId);
  };

  const addChild = () => {
    track(ButtonPressTargets.HOME_TAB_ADD_CHILD, { screen_name: 'home_tab', context: contextTypes.HOME_TAB });
    setOpen(false);
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.MANAGE_PROFILES);
    NavService.navigate(Routes.ManageProfiles, { mode: 'add' });
  };

  return (
    <>
      <Touchable
        ref={anchor}
        testID="profilePicker"
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        accessibilityHint={content.getString('profile.picker.hint')}
        style={styles.closed}
        onPress={open}
      >
        {!hideSelectedMemberLogo && <ProfileAvatar color={activeMember?.color} />}
        <Text typo={Typography.H2Mobile} numberOfLines={1} style={[styles.label, { maxWidth: width - BESIDE_LABEL }]}>
          {titleContentfulKey ? content.getString(titleContentfulKey, name, { name }) : name}
        </Text>
        <ChevronDown size={24} color={colorFromTheme(theme, Color.TextGeneral)} />
      </Touchable>
      {isOpen && <MemberList top={top} onChoose={choose} onAdd={addChild} onClose={() => setOpen(false)} />}
    </>
  );
});

/** Names the member who is active at the press. */
function track(target: string, properties?: Record<string, string>): void {
  const { guardian_type, id } = memberProvider.activeMember ?? {};
  // The caller's properties are spread last, so one of them wins over a default of the same name.
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, {
    button_name: target,
    member_type: guardian_type,
    member_id: id,
    ...properties,
  });
}

/**
 * The flex-start keeps the pressable area as wide as its contents, and flexShrink lets a long name
 * give way to the chevron.
 */
const styles = StyleSheet.create({
  closed: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: Spacing.inGroup,
    minHeight: 44,
    maxWidth: '100%',
  },
  label: { flexShrink: 1 },
});
