/*
 * Chooses which data of the first offer to show, then draws either the carousel or the single
 * promotion, with a sticker above it where the place allows one. A press on the single promotion's
 * button is tracked first and then handed to the host. The analytics context depends on the
 * offer's source and on the flags that tell where the block stands.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { type ContextType, contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { Spacing } from '#/theme/src/spacing';
import type { ResultsCallToAction, ResultsOffer } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ZelkMdPromoCarousel } from './zelkmd-promo-carousel';
import { ZelkMdPromoContent } from './zelkmd-promo-content';

/** The `source` of an offer that follows the COVID-19 assessment. */
const AFTER_COVID_ASSESSMENT = 'tamsic.transition';

export interface ZelkMdPromoProps {
  ctaData: ResultsCallToAction;
  /**
   * When it is absent the single promotion gets no press handler, so nothing is tracked either.
   */
  onPressCta?: (offer: ResultsOffer) => void;
  /** It stands in the chat, in place of the input area. */
  isFooter?: boolean;
  /** It stands on a condition's pages. */
  isPtt?: boolean;
  inAssessmentResult?: boolean;
  hidePromoText?: boolean;
  disableButton?: boolean;
  /** The button can be pressed again after a press. */
  enableAfterCallback?: boolean;
}

/** Invites the member to go on with a clinician: one promotion, or a carousel of offers. Its host acts on the choice. */
export function ZelkMdPromo(props: ZelkMdPromoProps) {
  const { ctaData, onPressCta, isFooter, isPtt, hidePromoText, disableButton, enableAfterCallback } = props;
  // The first offer decides for the whole block: if it is missing or lacks data, not even the
  // carousel is drawn.
  const offer = ctaData.post_results_cta?.[0];
  // In the footer and on a condition's pages the sticker is dropped, and with it the wording that
  // belongs to it.
  const sticker = isFooter || isPtt ? undefined : offer?.sticker_data;
  // With a sticker the texts come from `promo_sticker_data` alone. There is no fallback to
  // `promo_data`, so a sticker without its own texts makes the block draw nothing.
  const promoData = sticker ? offer?.promo_sticker_data : offer?.promo_data;
  if (!offer || !promoData) return null;

  // Tracking comes before the callback, because the host may navigate away in it.
  const pressButton = () => {
    trackPress(offer, props);
    onPressCta?.(offer);
  };
  return (
    <View backgroundColor={Color.BackgroundChat} style={styles.block}>
      {sticker && <Sticker {...sticker} />}
      {ctaData.is_carousel ? (
        <ZelkMdPromoCarousel ctaData={ctaData} onPressCta={onPressCta} />
      ) : (
        <ZelkMdPromoContent
          {...{ promoData, hidePromoText, disableButton, enableAfterCallback }}
          onPressCta={onPressCta && pressButton}
        />
      )}
    </View>
  );
}

/**
 * The text gets two thirds of the row's width and the icon one third. The icon's box stays even
 * without an icon, so the text wraps the same either way.
 */
function Sticker({ text, icon }: NonNullable<ResultsOffer['sticker_data']>) {
  const color = hasWhiteChat(useTheme()) ? Color.TextGeneral : Color.TextOverChat;
  return (
    <View style={styles.sticker}>
      <View flex={2}>
        <Markdown typo={Typography.SystemMedium} color={color} strongColor={color}>
          {Container.getInstance(Ids.Content).formatStringEx(text)}
        </Markdown>
      </View>
      <View flex={1} alignItems="flex-end">
        {!!icon && <Icon name={icon} size={56} color={color} />}
      </View>
    </View>
  );
}

/**
 * For a COVID offer the shared analytics context is set before the two events go out. Neither
 * event is awaited, so the host's callback doesn't wait for them.
 */
function trackPress({ source }: ResultsOffer, place: ZelkMdPromoProps): void {
  const analytics = Container.getInstance(Ids.Analytics);
  const isCovid = source === AFTER_COVID_ASSESSMENT;
  if (isCovid) analytics.setContext(contextTypes.COVID);
  const context = contextOf(isCovid, place);
  void analytics.trackButtonPress(ButtonPressTargets.PROMOCARD, { context });
  void analytics.trackFunnelEvent(FunnelTargets.ZelkMD_PRESHARE_START, { context });
}

/**
 * The order of the checks is the precedence. A COVID source outranks every place: in an assessment
 * result it gives `COVID_RESULTS`, in the footer still `COVID`. For other sources the assessment
 * result comes before the footer, and the footer before `isPtt`; with no flag set the result is
 * `IRR`.
 */
function contextOf(isCovid: boolean, { inAssessmentResult, isFooter, isPtt }: ZelkMdPromoProps): ContextType {
  if (isCovid) return inAssessmentResult ? contextTypes.COVID_RESULTS : contextTypes.COVID;
  if (inAssessmentResult) return contextTypes.ASSESSMENT_RESULT;
  if (isFooter) return contextTypes.ZelkMD;
  return isPtt ? contextTypes.PTT : contextTypes.IRR;
}

const styles = StyleSheet.create({
  block: { gap: Spacing.betweenCards, paddingVertical: Spacing.inCard },
  sticker: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: Spacing.margin },
});
