import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { ConditionsDisclaimer, shouldShowDisclaimer } from '#/common-components/src/footer-texts/conditions-disclaimer';
import { Screen } from '#/common-components/src/screen/screen';
import { useScrollingOffers } from '#/common-components/src/zelkmd-promo/use-scrolling-offers';
import { ZelkMdPromoInScreen } from '#/common-components/src/zelkmd-promo/zelkmd-promo-in-screen';
import { Container } from '#/services/src/container';
import type { ContentImage } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { ResultsCallToAction } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Svg } from '#/zelkui/src/svg/svg';
import { Typography } from '#/zelkui/src/typography';

interface AssessmentPageProps {
  title: string;
  /** Lies behind the header, and gives the page its ground. */
  headerImage?: ContentImage;
  /** Markdown. */
  description: string;
  ctaData: ResultsCallToAction | undefined;
  /** The report lies between this screen and the chat, and has shown the promotion's sticker already. */
  fromIRR?: boolean;
  testID: string;
  /** Stand above the description. */
  children?: ReactNode;
}

/** What the result of every assessment has: the advice, the disclaimer, and the offer of the doctor service. */
export function AssessmentPage(props: AssessmentPageProps) {
  const { title, headerImage, description, ctaData, fromIRR, testID, children } = props;
  const theme = useTheme();
  const { top } = useSafeAreaInsets();
  const [promoHeight, setPromoHeight] = useState(0);
  const backgroundColor = headerImage?.backgroundColor ?? colorFromTheme(theme, Color.BackgroundIrr);
  const isScrolling = useScrollingOffers();
  const offers = (
    <ZelkMdPromoInScreen
      inAssessmentResult
      ctaData={ctaData}
      isPtt={fromIRR}
      isPTTFromIRR={fromIRR}
      onVisible={setPromoHeight}
    />
  );
  const disclaimer = Container.getInstance(Ids.Content).getLongString('ptt.conditions.disclaimer');
  return (
    <Screen
      invert
      testID={testID}
      backgroundColor={Color.BackgroundIrr}
      bottomMarginColor={Color.BackgroundChat}
      barStyle="dark-content"
      forceInsetTop={false}
      showBottomSafeArea={promoHeight > 0}
      renderHeader={({ onBackPress }) => (
        <View style={[styles.header, { paddingTop: top, backgroundColor }]}>
          <View style={headerImage && { aspectRatio: headerImage.width / headerImage.height || undefined }}>
            {headerImage && <Svg source={{ uri: headerImage.url }} style={StyleSheet.absoluteFill} />}
            <Header
              invert
              showBack
              backgroundColor={headerImage ? 'transparent' : backgroundColor}
              centerTitle={title}
              onLeftIconPress={onBackPress}
            />
          </View>
        </View>
      )}
    >
      <ScrollView tabIndex={0} style={{ backgroundColor }}>
        <View style={styles.body}>
          {children}
          <View>
            <Markdown typo={Typography.BodyMobile}>{description}</Markdown>
            <ConditionsDisclaimer showSeparator showDisclaimer={shouldShowDisclaimer()} disclaimer={disclaimer} />
          </View>
        </View>
        {isScrolling && offers}
      </ScrollView>
      {!isScrolling && offers}
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  body: {
    gap: Spacing.margin,
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.underHeader,
    paddingBottom: Spacing.betweenSections,
  },
});
