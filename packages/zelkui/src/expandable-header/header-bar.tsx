import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { BAR_FONT_SCALE } from '../header/bar-font-scale';
import { Icon } from '../icon/icon';
import { Markdown } from '../markdown/markdown';
import { barShadow } from '../style/bar-shadow';
import { colorFromTheme } from '../style/color-from-theme';
import { hasWhiteChat } from '../style/has-white-chat';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';
import type { ExpandableHeaderProps } from './expandable-header-props';

export const HEADER_HEIGHT = 58;

interface HeaderBarProps extends ExpandableHeaderProps {
  isCollapsed: boolean;
  onPress: () => void;
}

/** What stays visible of an expandable header: two sides, and between them the title that unfolds it. */
export function HeaderBar({ isCollapsed, onPress, ...props }: HeaderBarProps) {
  const { title, subTitle, shouldDisableExpand = false } = props;
  const theme = useTheme();
  const isLight = props.invert || hasWhiteChat(theme);
  const color = isLight ? Color.TextGeneral : Color.TextOverChat;
  const hasChevron = !props.shouldShowSteps && !props.doctorName && !props.hideExpandableIcon;

  return (
    <View
      style={[
        styles.bar,
        barShadow(theme, isCollapsed),
        { backgroundColor: colorFromTheme(theme, isLight ? Color.BackgroundNotChat : Color.BackgroundChat) },
      ]}
    >
      <View style={styles.sections}>
        <View style={[styles.side, { alignItems: 'flex-start' }]}>{props.renderLeftSection()}</View>
        <Touchable
          testID="expandable.header.center.section"
          disabled={shouldDisableExpand}
          accessible
          accessibilityRole={shouldDisableExpand ? 'header' : 'button'}
          accessibilityState={{ expanded: !isCollapsed }}
          style={styles.center}
          onPress={onPress}
        >
          <Text
            typo={Typography.SystemMedium}
            color={color}
            align="center"
            numberOfLines={1}
            maxFontSizeMultiplier={BAR_FONT_SCALE}
            testID={`header_title-${title}`}
            style={styles.title}
          >
            {title}
          </Text>
          {subTitle !== null && (
            <View style={styles.subtitleRow}>
              <View style={styles.subtitle}>
                <Markdown
                  typo={Typography.SystemLabel}
                  color={color}
                  textAlign="center"
                  numberOfLines={1}
                  maxFontSizeMultiplier={BAR_FONT_SCALE}
                >
                  {subTitle}
                </Markdown>
              </View>
              {hasChevron && (
                <Icon
                  name="small_chevron"
                  size={18}
                  color={color}
                  style={[styles.chevron, { transform: [{ rotate: isCollapsed ? '90deg' : '-90deg' }] }]}
                />
              )}
            </View>
          )}
        </Touchable>
        <View style={[styles.side, { alignItems: 'flex-end' }]}>{props.renderRightSection?.()}</View>
      </View>
      {props.renderMiddleSection?.(isCollapsed)}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', height: HEADER_HEIGHT },
  sections: { flex: 1, flexDirection: 'row' },
  side: { width: 50, justifyContent: 'center' },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 5, flexShrink: 0 },
  subtitleRow: { flexDirection: 'row', justifyContent: 'center', marginBottom: 8 },
  subtitle: { flexShrink: 1, marginTop: 5, marginStart: 15, marginEnd: 5 },
  chevron: { marginTop: 5 },
});
