/*
 * Draws conditions and scores straight into the chat; a card of another type leaves an empty
 * fragment. ResultsMessage makes one press handler, which travels through the conditions card to
 * its rows and comes back with the pressed item to open the condition's pages. The conditions card
 * splits its results by whether they have a prob and gives each group its own bordered panel. It
 * also reports to analytics that its subtitle was seen.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { BhResultsPlain } from '#/questionnaires/src/bh-results/bh-results-plain';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { getTextAbout } from '#/utils/src/members/get-peds-key-if-needed';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../../chat-infra/messages/bubble-props';
import { type UICanvasTypes, UIResultCardTypes } from '../../../constants';
import { AlphaResultItem } from '../conditions/alpha-result-item';
import type { ConditionsCardProps } from '../conditions/conditions-card';
import { ActionRow, LocationNote, PeopleLine, type RowProps, SeriousNote } from '../conditions/row-parts';
import { openConditionPages } from '../open-condition-pages';
import type { ConditionItem } from '../result-card';
import { ChevronIcon, HRSeparator, ItemTitle, Likelihood, rowStyles, useRaisedCard } from '../style';

/** Results that stand in the chat itself, without an animation or a report. */
export function ResultsMessage(props: BubbleProps<typeof UICanvasTypes.INTAKE_RESULTS>) {
  // ctaData is renamed because the condition pages expect the offers under the name
  // zelkmdPromoData.
  const { cards, chatId, member_id, plm, ctaData: zelkmdPromoData, onPressZelkMdPromo, contentContext } = props;
  // Called once here and not beside the score card, since a hook may not run inside a loop or a
  // condition.
  const raised = useRaisedCard();
  // No report lies below these pages: their promotion must close one screen only.
  const onPress = (item: ConditionItem) =>
    openConditionPages(item, {
      ...{ chatId, plm, zelkmdPromoData, onPressZelkMdPromo, contentContext, variables: props.variables },
      fromIRR: false,
    });
  return (
    <View style={styles.cards}>
      {cards.map((card, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: cards have no ids, and never change their order
        <Fragment key={index}>
          {card.type === UIResultCardTypes.CONDITIONS_CARD && (
            <ConditionsCardPlain {...{ card, contentContext, onPress }} memberId={member_id} />
          )}
          {card.type === UIResultCardTypes.SCORE_CARD && (
            <View style={[raised, rowStyles.padded]}>
              <BhResultsPlain cardData={card.data} />
            </View>
          )}
        </Fragment>
      ))}
    </View>
  );
}

/**
 * memberId is taken out for the heading alone. What remains in row, such as onPress and
 * contentContext, is passed on to each condition.
 */
const ConditionsCardPlain = observer(function ConditionsCardPlain({
  card,
  memberId,
  ...row
}: ConditionsCardProps & { memberId: string | undefined }) {
  const content = Container.getInstance(Ids.Content);
  const subtitle = content.getString(
    'people.with.similar.symptoms.diagnosed',
    "Here's how people with similar symptoms were diagnosed:",
  );
  // Depends on the text alone, so a redraw does not count as another view, while a changed
  // subtitle is reported again. The report runs in the background and holds up nothing.
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackDisclaimerView(DisclaimerTargets.MY_RESULTS, subtitle);
  }, [subtitle]);

  // Both groups share this, with the row component as a parameter. itemIndex starts from 0 in each
  // group, and isLast refers to the group too: of three items the one with index 2 is last and can
  // omit its separator.
  const list = (items: ConditionItem[], Row: typeof ResultItemPlain) => (
    <Panel>
      {items.map((itemData, itemIndex) => (
        <Row key={itemData._id} {...row} {...{ itemData, itemIndex }} isLast={itemIndex === items.length - 1} />
      ))}
    </Panel>
  );
  // The presence of prob decides, not the isAlpha flag; a zero counts as absent. filter keeps the
  // order: if only the second of three conditions lacks a prob, the first and third are listed
  // above and the second below, under the alpha title.
  const ranked = card.data.results.filter(({ prob }) => prob);
  const alpha = card.data.results.filter(({ prob }) => !prob);
  // The comparisons with 0 matter: a bare length of 0 would itself be drawn, and React Native
  // fails on text outside a Text element. The hook in the style is reached on every render, so the
  // order of hooks holds.
  return (
    <View style={[useRaisedCard(), rowStyles.padded]}>
      <View style={styles.titles}>
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {getTextAbout(memberId, 'chat.results.title', 'Review your results')}
        </Text>
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {subtitle}
        </Text>
      </View>
      {ranked.length > 0 && list(ranked, ResultItemPlain)}
      {alpha.length > 0 && (
        <>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {card.data.alphaTitle}
          </Text>
          {list(alpha, AlphaResultItem)}
        </>
      )}
    </View>
  );
});

/**
 * The border colour depends on the theme and so is added at render time; the style sheet is made
 * once, when the module loads.
 */
function Panel({ children }: PropsWithChildren) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralBorder);
  return <View style={[styles.panel, { borderColor }]}>{children}</View>;
}

/**
 * The named props are used up by the row itself. The rest, with itemData in it, goes to each part,
 * which decides from the item what to show.
 */
function ResultItemPlain({ itemIndex, onPress, isLast, ...item }: RowProps) {
  const showsPeople = useLaunchdarklyBoolean('enable-results-plm-number', false);
  const { name, prob, isActionable } = item.itemData;
  // The whole row is one press target, notes included. It hands over the complete item, because
  // the condition pages need its id, name and the lists of all conditions.
  return (
    <Touchable testID={`resultItem-${itemIndex}`} accessibilityRole="button" onPress={() => onPress?.(item.itemData)}>
      <View style={rowStyles.padded}>
        <View style={rowStyles.row}>
          <View style={rowStyles.middle}>
            <ItemTitle>{name}</ItemTitle>
            {showsPeople && <PeopleLine {...item} />}
          </View>
          <Likelihood prob={prob} itemIndex={itemIndex} />
          {!isActionable && <ChevronIcon />}
        </View>
        <SeriousNote {...item} />
        <LocationNote {...item} />
      </View>
      <ActionRow {...item} />
      {!isLast && <HRSeparator />}
    </Touchable>
  );
}

/**
 * Static layout only. The raised look of the cards and the padding of rows come from the shared
 * styles.
 */
const styles = StyleSheet.create({
  cards: { flex: 1, gap: Spacing.betweenCards, marginTop: Spacing.margin, marginBottom: Spacing.inGroup },
  titles: { gap: Spacing.tight },
  panel: { borderWidth: 1, borderRadius: 6 },
});
