/*
 * Draws a coloured circle with one capital letter, in one of three sizes. The letter comes from
 * the given name or, without one, from the provider's active or first known member, and as an
 * observer the avatar follows changes there.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { getActiveOrFirstMemberName } from './member-texts';

export const ProfileAvatarIcon = { small: 'small', big: 'big', tile: 'tile' } as const;
export type ProfileAvatarIcon = keyof typeof ProfileAvatarIcon;

interface ProfileAvatarProps {
  color?: string;
  /** Without one, the active member's initial. */
  letter?: string;
  type?: ProfileAvatarIcon;
}

const FALLBACK_COLOR = '#DC1E34';

/** A member's initial on their colour. Their name always stands beside it, so screen readers skip it. */
export const ProfileAvatar = observer(function ProfileAvatar({ color, letter, type = 'small' }: ProfileAvatarProps) {
  // Destructuring takes the first whole character, even one that needs two UTF-16 units, so "leo"
  // ends up as "L"; an empty name leaves the circle blank.
  const [initial = ''] = letter || getActiveOrFirstMemberName(memberProvider);
  return (
    <View aria-hidden style={[styles.circle, styles[type], { backgroundColor: color || FALLBACK_COLOR }]}>
      <Text
        typo={type === 'small' ? Typography.BodyMobileBold : Typography.H3Mobile}
        color={Color.TextOverChat}
        allowFontScaling={false}
      >
        {initial.toUpperCase()}
      </Text>
    </View>
  );
});

/**
 * A radius of 24 is half of the largest size, so all three come out round.
 */
const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  small: { width: 24, height: 24 },
  big: { width: 32, height: 32 },
  tile: { width: 48, height: 48 },
});
