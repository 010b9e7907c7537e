/*
 * Draws a ranked condition as a card of its own, putting together the likelihood, the name and the
 * shared parts of a row. The parts decide for themselves whether they have anything to show, so
 * all of them are placed here without conditions.
 */
import { memo } from 'react';
import { View } from '#/zelkui/src/view/view';
import { ChevronIcon, ItemTitle, Likelihood, RaisedCard, rowStyles } from '../style';
import { ActionRow, LocationNote, PeopleLine, type RowProps, SeriousNote } from './row-parts';

/** One of the likely conditions on the report. */
export const ResultItem = memo(function ResultItem({ itemIndex, onPress, ...item }: RowProps) {
  // An actionable condition gets no chevron beside its name, because `ActionRow` brings its own at
  // the foot of the card.
  const { name, prob, isActionable } = item.itemData;
  return (
    <RaisedCard testID={`resultItem-${itemIndex}`} onPress={() => onPress?.(item.itemData)}>
      <View style={rowStyles.padded}>
        <View style={rowStyles.row}>
          <Likelihood prob={prob} itemIndex={itemIndex} />
          <View style={rowStyles.middle}>
            <ItemTitle>{name}</ItemTitle>
            <PeopleLine {...item} />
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
