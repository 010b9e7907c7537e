import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface ProfileRowProps {
  onPress: () => void;
  showsEdit?: boolean;
  children: ReactNode;
}

/** One touch target over its whole width. */
export function ProfileRow({ onPress, showsEdit = true, children }: ProfileRowProps) {
  return (
    <Touchable accessibilityRole="button" style={styles.row} onPress={() => onPress()}>
      <View style={styles.texts}>{children}</View>
      {showsEdit && (
        <Text typo={Typography.InfoInfoBold} color={Color.ButtonBlueText}>
          {Container.getInstance(Ids.Content).getString('common.edit')}
        </Text>
      )}
    </Touchable>
  );
}

export function AddItemButton({ addTitle, align }: { addTitle?: string; align?: 'center' }) {
  return (
    <Text typo={Typography.BodyMobile} color={Color.ButtonBlueText} align={align}>
      {addTitle ?? Container.getInstance(Ids.Content).getString('common.plus.add.details', '+ Add details')}
    </Text>
  );
}

export function Detail({ children }: { children: string | undefined }) {
  if (!children) return null;
  return (
    <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
      {children}
    </Text>
  );
}

/** Puts a thin line between its children. */
export function Separated({ children }: { children: ReactNode }) {
  return Children.map(Children.toArray(children), (child, index) => (
    <>
      {index > 0 && <View backgroundColor={Color.GeneralSubtle} height={1} />}
      {child}
    </>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inCard, minHeight: 44 },
  texts: { flex: 1, gap: Spacing.tight, paddingVertical: Spacing.tight },
});
