import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface ExpandableFieldWithDisclaimerProps {
  label: string;
  /** Markdown. */
  disclaimer: string;
  stayExpanded?: boolean;
}

/** A field's label that can say why the field is there. */
export function ExpandableFieldWithDisclaimer({
  label,
  disclaimer,
  stayExpanded = false,
}: ExpandableFieldWithDisclaimerProps) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View style={styles.label}>
      <View style={styles.row}>
        <Text typo={Typography.SystemLabel}>{label}</Text>
        {!stayExpanded && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={Container.getInstance(Ids.Content).getString('common.more_info', 'More info')}
            accessibilityState={{ expanded: isExpanded }}
            hitSlop={12}
            onPress={() => setExpanded(!isExpanded)}
          >
            <Icon name="faq" size={20} color={Color.TextSecondary} />
          </Touchable>
        )}
      </View>
      {(isExpanded || stayExpanded) && (
        <Markdown typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {disclaimer}
        </Markdown>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { gap: Spacing.tight, marginBottom: Spacing.inGroup },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
});
