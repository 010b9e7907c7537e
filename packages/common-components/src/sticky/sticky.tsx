import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Spacing } from '#/theme/src/spacing';
import { useAnnouncement } from '#/zelkui/src/accessibility/use-announcement';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { StickyModel } from './sticky-model';

/** Draws the model's banner above its children. It moves them down instead of covering a header and its way back. */
export const Sticky = observer(function Sticky({
  model,
  children,
}: {
  model: typeof StickyModel;
  children?: ReactNode;
}) {
  const insets = useSafeAreaInsets();
  const { isVisible, text, link, color, textColor, linkColor, iconName } = model;
  useAnnouncement(isVisible ? text : undefined);
  const insetsBelow = useMemo(() => (isVisible ? { ...insets, top: 0 } : insets), [isVisible, insets]);

  return (
    <>
      {isVisible && (
        <View
          testID="sticky_banner"
          role="alert"
          backgroundColor={color}
          style={[styles.bar, { paddingTop: insets.top }]}
        >
          {!!iconName && <Icon name={iconName} size={20} color={textColor} />}
          <Text typo={Typography.WebInfo} color={textColor} style={styles.text}>
            {text}
          </Text>
          <Touchable accessibilityRole="button" style={styles.link} onPress={() => model.linkAction?.()}>
            <Text typo={Typography.WebInfo} color={linkColor} underline>
              {link}
            </Text>
          </Touchable>
          <Icon name="leftArrowIcon" size={16} orientation="right" flipRTL color={linkColor} />
        </View>
      )}
      <SafeAreaInsetsContext.Provider value={insetsBelow}>{children}</SafeAreaInsetsContext.Provider>
    </>
  );
});

const styles = StyleSheet.create({
  bar: {
    minHeight: '9%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inGroup,
    paddingHorizontal: Spacing.margin,
  },
  text: { flex: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
});
