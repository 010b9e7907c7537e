/*
 * Draws the report of an interview as a screen with a header, a scrolling column of cards and a
 * promotion. Route parameters become the props of Report, which hands them whole to the header and
 * to Cards. Cards creates one ReportActions, asks it for each card's press handler and finds the
 * component to draw in CardTypeMap. The promotion reports its height back to Report, which adjusts
 * the space at the bottom. The first render shows just the first card, and later ones add the rest
 * and the disclaimer.
 */
import { NavigationRouteContext } from '@react-navigation/core';
import { type ComponentType, Fragment, memo, useContext, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { shouldShowDisclaimer } from '#/common-components/src/footer-texts/conditions-disclaimer';
import { Screen } from '#/common-components/src/screen/screen';
import { useScrollingOffers } from '#/common-components/src/zelkmd-promo/use-scrolling-offers';
import { ZelkMdPromoInScreen } from '#/common-components/src/zelkmd-promo/zelkmd-promo-in-screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useIsFirstRender } from '#/decorators/src/use-is-first-render';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { hasDefaultLinkHandler, openLink } from '#/zelkui/src/links/link-handler';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { UIResultCardTypes } from '../../../constants';
import { resolveAppString } from '../../question/question-options';
import {
  AssessmentCTACard,
  AssessmentResultCard,
  IconCard,
  ImageCard,
  SingleConditionCard,
  TextWithCTACard,
} from '../cards/result-cards';
import { ConditionsCard, ScreenHeader } from '../conditions/conditions-card';
import type { ConditionItem, ResultCard } from '../result-card';
import { CARDS_WIDTH, HRSeparator } from '../style';
import type { IrrParams } from './irr-params';
import { ReportActions } from './report-actions';

const log = createLogger('chat/src/chat-messages/results/irr-screen/irr-screen');

/** The promotion lies over the end of the page, which keeps at least this much free for it. */
const ROOM_FOR_PROMOTION = 150;

function Report(report: IrrParams) {
  const { ctaData } = report;
  // Stays 0 until the promotion reports a height. Until then neither the bottom safe area nor the
  // hairline above the promotion is shown.
  const [promoHeight, setPromoHeight] = useState(0);
  // Known from the data before the promotion has been measured, so its room can be kept free from
  // the start.
  const hasOffers = Boolean(ctaData?.post_results_cta?.length);
  const isScrolling = useScrollingOffers();
  // One element for two places: at the end of the scrolling content, or fixed over the bottom of
  // the screen. Only one of them is used at a time.
  const offers = <ZelkMdPromoInScreen ctaData={ctaData} onVisible={setPromoHeight} />;

  // Padding is needed only while the promotion lies over the page; inside the scroll view it takes
  // up its own room. A height of 90 still gives a padding of 150, and a height of 220 gives 220,
  // so the last card can be scrolled clear of it.
  return (
    <Screen
      testID="irr_screen"
      invert
      barStyle="dark-content"
      backgroundColor={Color.BackgroundIrr}
      topMarginColor={Color.BackgroundNotChat}
      bottomMarginColor={Color.BackgroundChat}
      showBottomSafeArea={promoHeight > 0}
      renderHeader={({ onBackPress }) => <ReportHeader {...report} onBackPress={onBackPress} />}
    >
      <HRSeparator />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={
          hasOffers && !isScrolling && { paddingBottom: Math.max(ROOM_FOR_PROMOTION, promoHeight) }
        }
      >
        <View style={styles.page}>
          {/* Newer results can take the place of these while the report is open. */}
          <Cards key={report._id} report={report} />
        </View>
        {isScrolling && offers}
      </ScrollView>
      {!isScrolling && (
        <View style={styles.promotion}>
          {promoHeight > 0 && <View height={StyleSheet.hairlineWidth} backgroundColor={Color.GeneralSubtle} />}
          {offers}
        </View>
      )}
    </Screen>
  );
}

function ReportHeader({ irrTitle, contentContext, onBackPress }: IrrParams & { onBackPress: () => void }) {
  const content = Container.getInstance(Ids.Content);
  // Without a link handler the disclaimer could not be opened, so its subtitle is then left out
  // too.
  const hasDisclaimer = hasDefaultLinkHandler() && shouldShowDisclaimer();
  // An empty address leaves the subtitle in place but gives the header no press handler.
  const url = hasDisclaimer ? content.getString('irr.header.disclaimer.url') : undefined;
  return (
    <Header
      invert
      showBack
      showShadow={false}
      leftIconTestID="back_from_irr_screen"
      accessibilityLabelLeftBtn={content.getString('common.close')}
      onLeftIconPress={onBackPress}
      centerTitle={resolveAppString(irrTitle || { type: 'appString', value: 'IRRScreen.screenTitle' }, contentContext)}
      centerSubTitle={hasDisclaimer ? content.getString('irr.header.disclaimer') : undefined}
      onCenterSectionPress={url ? () => openDisclaimerUrl(url) : undefined}
    />
  );
}

function openDisclaimerUrl(url: string): void {
  const analytics = Container.getInstance(Ids.Analytics);
  // The context is set first, so that it is in place when the press is tracked.
  analytics.setContext(contextTypes.IRR);
  void analytics.trackButtonPress(ButtonPressTargets.HOW_ZELK_WORKS);
  // The link does not wait for analytics. A failure to open is logged here, as nothing further up
  // handles the promise.
  openLink(url, { useWebview: true }).catch((error) =>
    log.error('The page on how results come about did not open', error),
  );
}

/**
 * Report passes on its own props object, which stays the same when only its state changes. memo
 * therefore spares the cards a redraw each time the promotion reports a height.
 */
const Cards = memo(function Cards({ report }: { report: IrrParams }) {
  const { cards, irrDisclaimer, contentContext, alphaConditionsTitle } = report;
  // Identifies this very entry in the navigation, so that the actions can tell later whether this
  // report is still open.
  const routeKey = useContext(NavigationRouteContext)?.key ?? '';
  // Created once per mount, because the guard against parallel calls lives in the instance: a new
  // one on each render would let a second press start a second call. It keeps the report it was
  // given first, which is why Cards is keyed by the message id and mounts anew for newer results.
  const [actions] = useState(() => new ReportActions(report, routeKey));
  const isFirstRender = useIsFirstRender();
  // With five cards, the first render draws one and later renders all five, so the screen can open
  // before the whole list is built. An empty list draws nothing in either case.
  return (
    <View style={styles.column}>
      {(isFirstRender ? cards.slice(0, 1) : cards).map((card, index) => {
        // The index is the place in cards, whether or not each card is drawn: with a score in the
        // second place, the ids run 0, 2. It also serves as key, so the first card is kept when
        // the rest appear.
        const testID = `chat.iRRScreen.cardComponent.${index}.touchable`;
        const onPress = actions.onCardAction(card);
        // A type without a component gives undefined, and then the heading is left out along with
        // the card.
        const drawn = drawCard(card.type, { card, contentContext, alphaConditionsTitle, onPress });
        return (
          drawn && (
            <Fragment key={testID}>
              <ScreenHeader>{resolveAppString(card.title, contentContext)}</ScreenHeader>
              <View testID={testID} style={!card.title && styles.untitled}>
                {drawn}
              </View>
            </Fragment>
          )
        );
      })}
      {!!irrDisclaimer && !isFirstRender && (
        <View style={styles.disclaimer}>
          <Markdown typo={Typography.FinePrint} color={Color.TextSecondary} textAlign="center">
            {irrDisclaimer}
          </Markdown>
        </View>
      )}
    </View>
  );
});

/**
 * Maps each type constant to its own card shape, so that a component in CardTypeMap is checked
 * against the card it will receive.
 */
type CardsByType = { [Card in ResultCard as Card['type']]: Card };

/**
 * The item is optional because only a card of several conditions has one to name; the others call
 * onPress without it.
 */
interface ReportCardProps<Card> extends Pick<IrrParams, 'contentContext' | 'alphaConditionsTitle'> {
  card: Card;
  onPress?: (item?: ConditionItem) => void;
}

/** What the report draws of each card. Scores are shown in the chat only. */
export const CardTypeMap: { [Type in keyof CardsByType]?: ComponentType<ReportCardProps<CardsByType[Type]>> } = {
  [UIResultCardTypes.CONDITIONS_CARD]: ConditionsCard,
  [UIResultCardTypes.SINGLE_CONDITION]: SingleConditionCard,
  [UIResultCardTypes.ASSESSMENT_RESULT]: AssessmentResultCard,
  [UIResultCardTypes.ASSESSMENT_CTA]: AssessmentCTACard,
  [UIResultCardTypes.TEXT_WITH_CTA]: TextWithCTACard,
  [UIResultCardTypes.IMAGE]: ImageCard,
  [UIResultCardTypes.ICON]: IconCard,
};

/**
 * The type parameter ties the component to props of the same card type. With a plain union,
 * TypeScript could not tell that the two belong together.
 */
function drawCard<Type extends keyof CardsByType>(type: Type, props: ReportCardProps<CardsByType[Type]>) {
  const Card: ComponentType<ReportCardProps<CardsByType[Type]>> | undefined = CardTypeMap[type];
  return Card && <Card {...props} />;
}

/** The report of an interview: what it may be, and what to do about it. */
export const IRRScreen = mapNavigationToProps(Routes.IRR, [
  'cards',
  'chatId',
  '_id',
  'onAnswer',
  'onClearFooter',
  'onPressZelkMdPromo',
  'irrTitle',
  'irrDisclaimer',
  'ctaData',
  'plm',
  'variables',
  'contentContext',
  'alphaConditionsTitle',
])(Report);

/**
 * The promotion is positioned absolutely and takes no space in the layout, hence the padding set
 * in Report. The column fills the width up to CARDS_WIDTH and is centred by the page beyond that.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: Spacing.inCard, paddingTop: Spacing.tight },
  column: { width: '100%', maxWidth: CARDS_WIDTH, gap: Spacing.betweenCards, paddingBottom: Spacing.betweenSections },
  untitled: { marginTop: Spacing.margin },
  disclaimer: { marginTop: Spacing.betweenCards },
  promotion: { position: 'absolute', bottom: 0, width: '100%' },
});
