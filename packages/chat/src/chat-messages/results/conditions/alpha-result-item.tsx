/*
 * Draws a row of the list of alpha conditions: a name, a subtitle where the condition is
 * sensitive, and the serious note where it is severe. The rows share one raised surface drawn by
 * the parent, so each draws its own dividing line except the last.
 */
import { View } from 'react-native';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { ChevronIcon, HRSeparator, ItemTitle, PlmDescription, rowStyles } from '../style';
import { type RowProps, SeriousNote } from './row-parts';

/** A condition that is listed apart, without a likelihood. */
export function AlphaResultItem({ itemIndex, onPress, isLast, ...item }: RowProps) {
  // `item` is what remains for `SeriousNote`: the condition and the content context.
  const { name, isSensitive, sensitiveConditionSubtitle } = item.itemData;
  return (
    <Touchable
      testID={`alphaResultItem-${itemIndex}`}
      accessibilityRole="button"
      onPress={() => onPress?.(item.itemData)}
    >
      <View style={rowStyles.padded}>
        <View style={rowStyles.row}>
          <View style={rowStyles.middle}>
            <ItemTitle>{name}</ItemTitle>
            {isSensitive && <PlmDescription numberOfLines={undefined}>{sensitiveConditionSubtitle}</PlmDescription>}
          </View>
          <ChevronIcon />
        </View>
        <SeriousNote {...item} />
      </View>
      {!isLast && <HRSeparator />}
    </Touchable>
  );
}
