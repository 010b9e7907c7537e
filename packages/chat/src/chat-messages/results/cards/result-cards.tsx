/*
 * Draws the separate cards of a report, with one component for each kind of card. Each receives
 * its card already narrowed to the matching type, and a press handler from the caller, so nothing
 * here decides where a press leads. `Title` and `Description` give the centred cards the same
 * type, colour and line limits. The advice card differs most, as it changes its outer element when
 * there is no handler.
 */
import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { UIResultCardTypes } from '../../../constants';
import { displayText } from '../display-text';
import type { CardOf } from '../result-card';
import { ActionText, ChevronIcon, HRSeparator, ItemTitle, RaisedCard, rowStyles, useRaisedCard } from '../style';

/**
 * `Type` is a key of `UIResultCardTypes`, and `CardOf` picks the card that goes with it. A
 * component therefore compiles only if it reads fields that its own kind of card has.
 */
interface CardProps<Type extends keyof typeof UIResultCardTypes> {
  card: CardOf<Type>;
  /** Absent where a press leads nowhere. */
  onPress?: () => void;
}

/** One named condition. */
export function SingleConditionCard({ card: { data }, onPress }: CardProps<'SINGLE_CONDITION'>) {
  // The name goes through Markdown here, while `IconCard` prints its name as plain text, where
  // markup would show as characters.
  return (
    <RaisedCard testID="single.condition.card" style={[rowStyles.row, styles.padded]} onPress={onPress}>
      <View style={rowStyles.middle}>
        <Markdown testID="single.condition.card.mainText" typo={Typography.BodyMobile}>
          {data.name}
        </Markdown>
      </View>
      <ChevronIcon />
    </RaisedCard>
  );
}

/** A condition with its picture. */
export function IconCard({ card: { data }, onPress }: CardProps<'ICON'>) {
  // `!!` matters for an empty `cardIcon`: without it the empty string itself would become a child
  // of the card, and React Native accepts strings only inside a text element.
  return (
    <RaisedCard testID="icon.card" style={[rowStyles.row, styles.padded]} onPress={onPress}>
      {!!data.cardIcon && <Svg testID="results.icon_card" source={{ uri: data.cardIcon }} style={styles.icon} />}
      <View style={rowStyles.middle}>
        <ItemTitle testID="icon.card.title">{data.title}</ItemTitle>
        <Text testID="icon.card.mainText" typo={Typography.BodyMobile} color={Color.TextSecondary}>
          {data.name}
        </Text>
      </View>
      <ChevronIcon />
    </RaisedCard>
  );
}

/** The outcome of a COVID-19 assessment. */
export function AssessmentResultCard({ card: { data }, onPress }: CardProps<'ASSESSMENT_RESULT'>) {
  // The default covers an absent icon only, and keeps the word "undefined" out of the icon's test
  // ID. The title's test ID is built from the title's value, so it changes with the content.
  const { cardTitle, shortDescription, actionText, cardIcon = '' } = data;
  return (
    <RaisedCard testID="results.result_card" style={styles.centred} onPress={onPress}>
      <Title testID={`results.result_card_${cardTitle?.value}`}>{displayText(cardTitle)}</Title>
      <Description>{displayText(shortDescription)}</Description>
      <ActionText numberOfLines={1}>{actionText}</ActionText>
      <Icon testID={`results.result_card_${cardIcon}`} name={cardIcon} style={styles.foot} />
    </RaisedCard>
  );
}

/** The invitation to a COVID-19 assessment. */
export function AssessmentCTACard({ card, onPress }: CardProps<'ASSESSMENT_CTA'>) {
  const { cardTitle, shortDescription, cardIcon = '', ctaData } = card.data;
  // Either level may be absent, and the empty object then leaves both texts undefined. A ready
  // `buttonTextString` goes before `buttonText`, which has to pass through `displayText`.
  const { buttonTextString, buttonText } = ctaData?.promo_data ?? {};
  // Without a handler the card is disabled and its action text is left out, so it doesn't promise
  // a press that does nothing.
  return (
    <RaisedCard testID="results.assessment_card" style={styles.centred} disabled={!onPress} onPress={onPress}>
      <Title>{displayText(cardTitle)}</Title>
      <Description>{displayText(shortDescription)}</Description>
      {onPress && <ActionText>{buttonTextString || displayText(buttonText)}</ActionText>}
      <Icon name={cardIcon} style={styles.foot} />
    </RaisedCard>
  );
}

/** Advice. Where a press leads nowhere it is no button, so a screen reader can walk its paragraphs and links. */
export function TextWithCTACard({ card: { data }, onPress }: CardProps<'TEXT_WITH_CTA'>) {
  // Needed only for the plain view at the end, but a hook has to run on every render, whichever
  // branch is taken.
  const raised = useRaisedCard();
  // Built once and put into either wrapper, so the pressable and the plain card can't drift apart.
  const content = (
    <>
      <View style={styles.padded}>
        <Markdown testID="textWithCTA.mainText" typo={Typography.BodyMobile} useWebviewToOpenLinks>
          {data.text}
        </Markdown>
      </View>
      {data.isActionable && !!data.actionText && (
        <>
          <HRSeparator />
          <ActionText testID="textWithCTA.actionText" style={styles.padded}>
            {data.actionText}
          </ActionText>
        </>
      )}
    </>
  );
  return onPress ? <RaisedCard onPress={onPress}>{content}</RaisedCard> : <View style={raised}>{content}</View>;
}

/**
 * Texts stand at the top and the picture at the foot: the card has a minimum height and spreads
 * its two children apart. The texts sit in an inner view because the padding of `centred` must not
 * reach the picture, which runs to the card's edges.
 */
export function ImageCard({ card: { data }, onPress }: CardProps<'IMAGE'>) {
  return (
    <RaisedCard testID="results.image_card" style={styles.tall} onPress={onPress}>
      <View style={styles.centred}>
        <Title testID="results.image_card_title">{data.cardTitle}</Title>
        <Description testID="results.image_card_short_description">{data.shortDescription}</Description>
        <ActionText typo={Typography.SystemBold} numberOfLines={1}>
          {data.actionText}
        </ActionText>
      </View>
      <Svg testID="results.image_card_icon" source={{ uri: data.cardIcon }} aspectMode="fill" style={styles.picture} />
    </RaisedCard>
  );
}

/**
 * The caller's props are spread last, so they win over these defaults.
 */
function Title(props: TextProps) {
  return <ItemTitle typo={Typography.ItemTitle} align="center" {...props} />;
}

/**
 * Cuts the text after three lines unless the caller passes another limit.
 */
function Description(props: TextProps) {
  return <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center" numberOfLines={3} {...props} />;
}

/**
 * Of the 222 that `tall` guarantees, `picture` takes 96 and leaves 126 for the texts; longer texts
 * make the card grow. `picture` clips its content, since its rounded lower corners would otherwise
 * not show on the drawing.
 */
const styles = StyleSheet.create({
  padded: { padding: Spacing.inCard },
  centred: { alignItems: 'center', gap: Spacing.inGroup, padding: Spacing.margin },
  icon: { width: 60, height: 60 },
  foot: { height: 56, marginTop: Spacing.tight },
  tall: { minHeight: 222, justifyContent: 'space-between' },
  picture: { height: 96, overflow: 'hidden', borderBottomStartRadius: 6, borderBottomEndRadius: 6 },
});
