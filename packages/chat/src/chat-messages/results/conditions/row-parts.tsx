/*
 * Holds the pieces from which the rows of conditions are built, and the props that those rows
 * share. Each exported piece takes the condition and returns nothing when it doesn't apply, so a
 * row can place it unconditionally. Texts that come with the condition go before the app's own
 * strings, which are filled in with the condition's name where they need it.
 */
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { countOfPeople } from '../plm-string';
import type { ConditionItem } from '../result-card';
import { ActionText, AlertIcon, ChevronIcon, PlmDescription } from '../style';

/**
 * `contentContext` is passed along with the app's own strings when they are looked up; texts that
 * the condition brings are shown as they are.
 */
export interface ItemProps {
  itemData: ConditionItem;
  contentContext?: ContentContext;
}

export interface RowProps extends ItemProps {
  /** Its place in its own list, from 0. */
  itemIndex: number;
  /**
   * Receives the condition itself and not its index, as the ranked and the alpha rows are both
   * numbered from 0.
   */
  onPress?: (item: ConditionItem) => void;
  /**
   * Leaves out the line below an `AlphaResultItem`.
   */
  isLast?: boolean;
}

const content = () => Container.getInstance(Ids.Content);

/** How many people with the same answers had the condition. */
export function PeopleLine({ itemData: { plm, plmContent }, contentContext }: ItemProps) {
  const people = content().getString('IRRScreen.irrItem.plmDescription', undefined, undefined, contentContext);
  // Tests for a number and not for truth, so a `plm` of 0 still gets its line. The line is dropped
  // only when there is neither a ready text nor a number.
  if (!plmContent && typeof plm !== 'number') return null;
  // A ready `plmContent` replaces the whole line, number included. The fallback to an empty string
  // keeps the word "undefined" off the screen when the string is missing.
  return <PlmDescription>{plmContent || `${countOfPeople(plm)} ${people ?? ''}`}</PlmDescription>;
}

/**
 * Title and description fall back separately, so a condition may bring just one of them. `||`
 * treats an empty text like an absent one.
 */
export function SeriousNote({ itemData, contentContext }: ItemProps) {
  if (!itemData.isSevere) return null;
  const variables = { condition: itemData.name };
  return (
    <ExtraInfo
      isAlert
      title={itemData.seriousConditionTitle || content().getString('chat.results.title.seriouscondition')}
      description={
        itemData.seriousConditionDescription ||
        content().getString('IRRScreen.resultItem.emergencyCondition.description', undefined, variables, contentContext)
      }
    />
  );
}

/**
 * Follows the same fallbacks as `SeriousNote`. A condition can be both severe and dependent on
 * location, and `ResultItem` then shows the two notes one below the other.
 */
export function LocationNote({ itemData, contentContext }: ItemProps) {
  if (!itemData.isLocationDependent) return null;
  const variables = { condition: itemData.name };
  return (
    <ExtraInfo
      title={
        itemData.locationDependentConditionTitle ||
        content().getString('IRRScreen.resultItem.locationDependentCondition.title')
      }
      description={
        itemData.locationDependentConditionDescription ||
        content().getString(
          'IRRScreen.resultItem.locationDependentCondition.description',
          undefined,
          variables,
          contentContext,
        )
      }
    />
  );
}

/**
 * The only two looks are the alert and the location pin, chosen by `isAlert`. Another kind of note
 * would need an icon passed in, or it would get the pin. The alert icon has no label here because
 * the title beside it already says the same.
 */
function ExtraInfo({ isAlert, title, description }: { isAlert?: boolean; title?: string; description?: string }) {
  return (
    <View backgroundColor={isAlert ? Color.BackgroundAlert : Color.BackgroundLight} style={styles.note}>
      {isAlert ? <AlertIcon /> : <Icon name="mapLocation" size={18} color={Color.TextGeneral} />}
      <View flex={1}>
        <Text typo={Typography.InfoInfoBold}>{title}</Text>
        <Text typo={Typography.InfoInfo}>{description}</Text>
      </View>
    </View>
  );
}

/** What a press on an actionable condition does, in place of opening its pages. */
export function ActionRow({ itemData: { isActionable, actionText } }: ItemProps) {
  // Both the flag and a text are needed. The row has no press handler of its own: it lies inside
  // the card of `ResultItem`, whose `onPress` takes the press wherever it lands.
  if (!isActionable || !actionText) return null;
  return (
    <View style={styles.action}>
      <View height={1} backgroundColor={Color.GeneralPlaceholder} style={styles.line} />
      <View style={styles.actionRow}>
        <ActionText style={styles.actionText}>{actionText}</ActionText>
        <ChevronIcon color={Color.BrandPrimary} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: Spacing.inGroup, padding: Spacing.betweenCards, borderRadius: 6 },
  action: { paddingHorizontal: Spacing.margin },
  line: { opacity: 0.3 },
  actionRow: { minHeight: 70, flexDirection: 'row', alignItems: 'center' },
  actionText: { flex: 1, paddingStart: Spacing.margin },
});
