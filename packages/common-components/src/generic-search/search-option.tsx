import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ResultRow } from '../search/result-row';
import type { ItemView } from './generic-search-params';

export interface SearchOptionProps extends Pick<ItemView, 'title' | 'subtitle' | 'iconUrl'> {
  index: number;
  isSelected: boolean;
  onSelect: (index: number) => void;
}

export function SearchOption({ title, subtitle, iconUrl, index, isSelected, onSelect }: SearchOptionProps) {
  return (
    <ResultRow
      testID={`option+${title}`}
      accessibilityState={isSelected ? { selected: true } : undefined}
      style={styles.row}
      onPress={() => onSelect(index)}
    >
      {iconUrl?.includes('.svg') && <Svg source={{ uri: iconUrl }} style={styles.picture} />}
      <View flex={1}>
        <Text typo={Typography.BodyMobile}>{title}</Text>
        {!!subtitle && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {subtitle}
          </Text>
        )}
      </View>
      {isSelected && <Icon name="checkMint" />}
    </ResultRow>
  );
}

const styles = StyleSheet.create({ row: { gap: Spacing.inCard }, picture: { width: 48, height: 48 } });
