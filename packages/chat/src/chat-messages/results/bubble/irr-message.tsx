/*
 * Draws the results as one short card in the chat. The message's cards are narrowed to the kinds
 * that can be summed up, each is turned into a section, and the sections are stacked with a line
 * between them. A press anywhere hands the report built by `reportOf` to the message's
 * `onIRRPress`. A route with `shouldOpenIrr` takes the same path without a press, but only from
 * the newest results message and once for each chat engine. That once-only state lives in a set of
 * the module, so it outlasts any single bubble.
 */
import { Fragment, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParameters } from '#/decorators/src/use-route-parameters';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { ChatEngine } from '../../../chat-infra/chat-engine/chat-engine';
import type { BubbleProps } from '../../../chat-infra/messages/bubble-props';
import { ActionIds, UICanvasTypes, UIResultCardTypes } from '../../../constants';
import { PeopleLine } from '../conditions/row-parts';
import { displayText } from '../display-text';
import { reportOf } from '../irr-screen/irr-params';
import type { CardOf, ConditionItem, ResultCard } from '../result-card';
import {
  ActionText,
  AlertIcon,
  ChevronIcon,
  HRSeparator,
  ItemTitle,
  Likelihood,
  RaisedCard,
  rowStyles,
} from '../style';

/** The bubble names this many conditions, and counts the others. */
const NAMED = 2;

/**
 * A score card passes this filter though `drawSection` draws nothing for it. It still counts in
 * `kept.length`, so a conditions card beside a score card is drawn as one of several, with its
 * heading line.
 */
const SUMMARISED: ReadonlyArray<ResultCard['type']> = [
  UIResultCardTypes.CONDITIONS_CARD,
  UIResultCardTypes.SCORE_CARD,
  UIResultCardTypes.ASSESSMENT_RESULT,
  UIResultCardTypes.IMAGE,
];

/** The chats whose report has been opened for the link that led to them. */
const openedForLink = new WeakSet<ChatEngine>();

type IRRMessageProps = BubbleProps<typeof UICanvasTypes.RESULTS>;

/**
 * Looked up at each call and not when the module loads, so the container has to know the content
 * service only once something is drawn.
 */
const content = () => Container.getInstance(Ids.Content);

/** The results in short, which a press opens again. */
export function IRRMessage(props: IRRMessageProps) {
  const openReport = () => props.onIRRPress(reportOf(props));
  const { shouldOpenIrr } = useRouteParameters();
  // Each results message in the history mounts its own bubble with the same route parameter, so
  // every one of them can get here. The two checks let one of them through.
  const openForLink = useEvent(() => {
    const { chatEngine } = props.footerModel;
    // Searched from the end, because a chat can hold several results messages and the link is
    // answered with the latest.
    const newest = chatEngine.getMessages().findLast(({ type }) => type === UICanvasTypes.RESULTS);
    // Keyed by the engine object: a bubble that is unmounted and mounted again finds its chat in
    // the set and stays quiet, while a new engine may open its report once more. Being weak, the
    // set keeps no finished chat in memory.
    if (openedForLink.has(chatEngine) || newest?._id !== props._id) return;
    openedForLink.add(chatEngine);
    openReport();
  });
  // Runs on mount and again when the parameter changes, so a link that reaches a chat already on
  // screen opens the report too.
  useEffect(() => {
    if (shouldOpenIrr) openForLink();
  }, [shouldOpenIrr]);

  const kept = props.cards.filter(({ type }) => SUMMARISED.includes(type));
  // `drawSection` is called as a plain function, not used as a component, so that its `false` is
  // seen by `filter(Boolean)`. An element is truthy even when it renders nothing, and would leave
  // a stray separator and hide the fallback text.
  const sections = kept.map((card) => drawSection(card, kept.length === 1, props)).filter(Boolean);
  return (
    <RaisedCard testID="irr_message" activeOpacity={0.9} style={styles.bubble} onPress={openReport}>
      {sections.map((section, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: cards have no ids, and never change their order
        <Fragment key={index}>
          {index > 0 && <HRSeparator />}
          {section}
        </Fragment>
      ))}
      {/* An empty panel would not say what it opens. */}
      {sections.length === 0 && <ActionText style={styles.action}>{readMore()}</ActionText>}
    </RaisedCard>
  );
}

/**
 * Gives `false` for a card without a short form: a score card, or an image whose action is not
 * `COVID_INFO`.
 */
function drawSection(card: ResultCard, isSingle: boolean, message: IRRMessageProps) {
  if (card.type === UIResultCardTypes.CONDITIONS_CARD) {
    const { ctaContent, extraCardsContent, contentContext } = message;
    return (
      <ConditionsSection items={card.data.results} {...{ isSingle, ctaContent, extraCardsContent, contentContext }} />
    );
  }
  // TypeScript narrows `card` through this constant, which is why `card.data` fits `TamsicSection`
  // below. That holds only as long as `card` is not reassigned.
  const isTamsic =
    card.type === UIResultCardTypes.ASSESSMENT_RESULT ||
    (card.type === UIResultCardTypes.IMAGE && card.data.actionId === ActionIds.COVID_INFO);
  return isTamsic && <TamsicSection data={card.data} isSingle={isSingle} contentContext={message.contentContext} />;
}

interface ConditionsSectionProps extends Pick<IRRMessageProps, 'ctaContent' | 'extraCardsContent' | 'contentContext'> {
  items: ConditionItem[];
  isSingle: boolean;
}

function ConditionsSection({ items, isSingle, ctaContent, extraCardsContent, contentContext }: ConditionsSectionProps) {
  // Whatever comes after the named places is only counted: five items leave three here, and two or
  // fewer leave none, which turns the action text into "read more".
  const rest = items.slice(NAMED);
  // Warns of severe conditions that the bubble doesn't name, since the named ones carry their own
  // icon. With five items of which the third and the fifth are severe, and the fifth is alpha,
  // this gives 1. A `ctaContent` replaces the count of the others, so the warning that belongs to
  // that count goes with it.
  const alerts = ctaContent ? 0 : rest.filter(({ isSevere, isAlpha }) => isSevere && !isAlpha).length;
  const count = content().getString('irr.cards.conditions.possible_conditions', undefined, { num: items.length });
  // False when there is neither a heading nor a named row, as with a single card whose first two
  // items are alpha. The padding and the separator are then dropped, so no empty band stands above
  // the action text.
  const hasSummary = !isSingle || items.slice(0, NAMED).some(({ isAlpha }) => !isAlpha);
  return (
    <>
      <View style={hasSummary && styles.conditions}>
        {!isSingle && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary} numberOfLines={3}>
            {extraCardsContent || count}
          </Text>
        )}
        {items
          .slice(0, NAMED)
          .map(
            (itemData, itemIndex) =>
              !itemData.isAlpha && <IRRMessageItem key={itemData._id} {...{ itemData, itemIndex, contentContext }} />,
          )}
      </View>
      {hasSummary && <HRSeparator />}
      <ActionText color={Color.GeneralAction} style={styles.action}>
        {ctaContent || othersText(rest.length)}
        {alerts > 0 && (
          <Text typo={Typography.SystemMedium} color={Color.VensaTextError}>
            {` ${alertsText(alerts)}`}
          </Text>
        )}
      </ActionText>
      {Container.getInstance(Ids.BrandingManager).isPoweredByVisible() && (
        <>
          <HRSeparator />
          <Text typo={Typography.SystemLabel} color={Color.TextSecondary} align="center" style={styles.action}>
            {content().getString('chat.results.irr.provide_by_zelk')}
          </Text>
        </>
      )}
    </>
  );
}

interface IRRMessageItemProps {
  itemData: ConditionItem;
  itemIndex: number;
  contentContext?: ContentContext;
}

/**
 * The compact row has no room for the note of the full report, so the icon alone tells that a
 * condition is serious and needs a label for screen readers.
 */
function IRRMessageItem({ itemData, itemIndex, contentContext }: IRRMessageItemProps) {
  return (
    <View style={rowStyles.row}>
      <Likelihood prob={itemData.prob} itemIndex={itemIndex} />
      <View style={rowStyles.middle}>
        <View style={styles.name}>
          {itemData.isSevere && (
            <AlertIcon accessibilityLabel={content().getString('chat.results.title.seriouscondition')} />
          )}
          <ItemTitle>{itemData.name}</ItemTitle>
        </View>
        <PeopleLine itemData={itemData} contentContext={contentContext} />
      </View>
    </View>
  );
}

function othersText(numOfConditions: number): string | undefined {
  if (numOfConditions === 0) return readMore();
  return content().getString('IRRScreen.messageItem.action.otherCondition', undefined, { numOfConditions });
}

function readMore(): string | undefined {
  return content().getString('zelkfc.step_intro.provider_info.read_more.text');
}

/**
 * Called only for a count above zero. One has a string of its own, as the wording differs from the
 * plural.
 */
function alertsText(numOfAlerts: number): string | undefined {
  if (numOfAlerts === 1) return content().getString('IRRScreen.messageItem.action.alertCountOne');
  return content().getString('IRRScreen.messageItem.action.alertCount', undefined, { numOfAlerts });
}

interface TamsicSectionProps extends Pick<IRRMessageProps, 'contentContext'> {
  data: CardOf<'ASSESSMENT_RESULT' | 'IMAGE'>['data'];
  isSingle: boolean;
}

/**
 * Alone in the bubble, it has room for the description, larger type and a chevron. Among other
 * sections it shrinks to a subtitle and a one-line title.
 */
function TamsicSection({ data, isSingle, contentContext }: TamsicSectionProps) {
  return (
    <View testID="corona.result_message" style={[rowStyles.row, rowStyles.padded]}>
      <View style={[rowStyles.middle, { gap: isSingle ? 10 : 5 }]}>
        <Text typo={isSingle ? Typography.SystemRegular : Typography.SystemLabel} color={Color.TextSecondary}>
          {data.cardSubtitle ||
            content().getString(
              'irr.card.assessment_result.doctors_recommend',
              'Doctors recommendation',
              undefined,
              contentContext,
            )}
        </Text>
        <ItemTitle numberOfLines={1}>{displayText(data.cardTitle)}</ItemTitle>
        {isSingle && <Text numberOfLines={3}>{displayText(data.shortDescription)}</Text>}
      </View>
      {isSingle && <ChevronIcon />}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { flex: 1, marginTop: Spacing.margin, marginBottom: Spacing.inGroup },
  conditions: { gap: Spacing.inCard, paddingHorizontal: Spacing.inCard, paddingVertical: Spacing.margin },
  name: { flexDirection: 'row', alignItems: 'center', gap: Spacing.tight },
  action: { paddingHorizontal: Spacing.inCard, paddingVertical: Spacing.betweenCards },
});
