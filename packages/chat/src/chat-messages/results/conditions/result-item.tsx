import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';
import { ChevronIcon, ItemTitle, Likelihood, RaisedCard, rowStyles, shareColor, toPercent } from '../style';
import { ActionRow, LocationNote, PeopleLine, type RowProps, SeriousNote } from './row-parts';

/** One of the likely conditions on the report. */
export const ResultItem = memo(function ResultItem({ itemIndex, onPress, ...item }: RowProps) {
  const { name, prob, isActionable } = item.itemData;
  const backgroundColor = shareColor(useTheme(), itemIndex);
  return (
    <RaisedCard testID={`resultItem-${itemIndex}`} onPress={() => onPress?.(item.itemData)}>
      <View style={rowStyles.padded}>
        <View style={rowStyles.row}>
          <Likelihood prob={prob} itemIndex={itemIndex} />
          <View style={rowStyles.middle}>
            <ItemTitle>{name}</ItemTitle>
            <PeopleLine {...item} />
            <View backgroundColor={Color.BackgroundIrr} style={[styles.bar, styles.track]}>
              <View width={`${toPercent(prob)}%`} style={[styles.bar, { backgroundColor }]} />
            </View>
          </View>
          {!isActionable && <ChevronIcon />}
        </View>
        <SeriousNote {...item} />
        <LocationNote {...item} />
      </View>
      <ActionRow {...item} />
    </RaisedCard>
  );
});

const styles = StyleSheet.create({
  track: { marginTop: Spacing.inGroup, overflow: 'hidden' },
  bar: { height: 6, minWidth: 6, borderRadius: 3 },
});
