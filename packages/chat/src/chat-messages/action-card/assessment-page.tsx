import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConditionsDisclaimer, shouldShowDisclaimer } from '#/common-components/src/footer-texts/conditions-disclaimer';
import { Screen, type ScreenProps } from '#/common-components/src/screen/screen';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { ResultsCallToAction } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';

interface AssessmentPageProps extends Pick<ScreenProps, 'renderHeader' | 'testID'> {
  /** Markdown. */
  description: string | null | undefined;
  ctaData: ResultsCallToAction | undefined;
  /** Stand above the description. */
  children?: ReactNode;
}

/** What the result of every assessment has: the advice, the disclaimer, and the offer of the doctor service. */
export function AssessmentPage({ description, ctaData, children, ...screen }: AssessmentPageProps) {
  const disclaimer = Container.getInstance(Ids.Content).getLongString('ptt.conditions.disclaimer');
  return (
    <Screen invert backgroundColor={Color.BackgroundIrr} {...screen}>
      <ScrollView contentContainerStyle={styles.body}>
        {children}
        <View>
          <Markdown typo={Typography.BodyMobile}>{description}</Markdown>
          <ConditionsDisclaimer showSeparator showDisclaimer={shouldShowDisclaimer()} disclaimer={disclaimer} />
        </View>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { gap: Spacing.margin, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
});
