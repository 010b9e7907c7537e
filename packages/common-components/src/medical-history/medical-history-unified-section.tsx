import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { RowItem } from './section-props';
import { Spinner } from './spinner';

interface UnifiedSectionProps {
  title: string;
  items: RowItem[];
  onAdd: () => void;
  onSelectNone: () => void;
  isEditable: boolean;
  /** The section holds a none item. */
  hasLoadedEmptyItem: boolean;
  isLast: boolean;
  isLoading: boolean;
}

/** One section as a compact row. Its items are removed in the search. */
export function MedicalHistoryUnifiedSection(props: UnifiedSectionProps) {
  const { title, items, onAdd, onSelectNone, isEditable, hasLoadedEmptyItem, isLast, isLoading } = props;
  const content = Container.getInstance(Ids.Content);
  const line = { borderBottomWidth: 1, borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  const isAnswered = items.length > 0 || hasLoadedEmptyItem;
  // A record may hold a none item beside later entries, which it must not hide.
  const none = { key: 'none', title: content.getString('medical.history.unified.none.chosen', 'None') };
  const shown = items.length > 0 ? items : [none];

  const renderControls = () => {
    if (isLoading) return <Spinner />;
    if (!isEditable) return null;
    if (isAnswered) {
      const label = `${content.getString('common.edit')}, ${title}`;
      return (
        <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.edit} onPress={() => onAdd()}>
          <Icon name="EditButtonBlack" size={20} />
        </Touchable>
      );
    }
    return (
      <View style={styles.pills}>
        <ZelkButton
          variant={ButtonVariant.Rounded}
          title={content.getString('medical.history.unified.add.button', '+Add')}
          onPress={onAdd}
        />
        <ZelkButton
          variant={ButtonVariant.Rounded}
          title={content.getString('medical.history.unified.none.button', 'None')}
          testID="medical-history-submit"
          onPress={onSelectNone}
        />
      </View>
    );
  };

  return (
    <View role="group" aria-label={title} style={[styles.section, !isLast && line]}>
      <View style={styles.head}>
        <Text typo={Typography.BodyMobileBold} role="heading" style={styles.title}>
          {title}
        </Text>
        {renderControls()}
      </View>
      {isAnswered && (
        <View style={styles.items}>
          {shown.map((item, index) => (
            <Text key={item.key} typo={Typography.BodyMobile} color={Color.TextSecondary} numberOfLines={1}>
              {index < shown.length - 1 ? `${item.title},` : item.title}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: Spacing.betweenCards },
  // With large letters the buttons stand below the title.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.inGroup, minHeight: 44 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: '35%' },
  edit: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.inGroup },
  items: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.tight },
});
