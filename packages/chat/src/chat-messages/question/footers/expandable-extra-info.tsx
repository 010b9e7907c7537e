import { useState } from 'react';
import { LayoutAnimation, StyleSheet } from 'react-native';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { colorOverChat } from '../../../utils/color-over-chat';

export const INFO_CONTAINER_TEST_ID = 'extra_info_press';
export const MARK_DOWN_CONTAINER_TEST_ID = 'mark_down';

interface ExpandableExtraInfoProps {
  data: { collapsed: string | undefined; expanded: string | undefined };
  /** Hears of every press, opening or closing. */
  onExpand?: () => void;
}

/** A line below a question's buttons that opens into the reason for asking. */
export function ExpandableExtraInfo({ data, onExpand }: ExpandableExtraInfoProps) {
  const color = colorOverChat();
  const [isExpanded, setIsExpanded] = useState(false);
  const toggle = () => {
    onExpand?.();
    LayoutAnimation.easeInEaseOut();
    setIsExpanded(!isExpanded);
  };
  return (
    <Touchable
      accessibilityRole="button"
      aria-expanded={isExpanded}
      onPress={toggle}
      style={styles.block}
      testID={INFO_CONTAINER_TEST_ID}
    >
      <Markdown typo={Typography.SystemMedium} color={color} textAlign="center" testID={MARK_DOWN_CONTAINER_TEST_ID}>
        {isExpanded ? data.expanded : data.collapsed}
      </Markdown>
    </Touchable>
  );
}

const styles = StyleSheet.create({ block: { minHeight: 44, justifyContent: 'center' } });
