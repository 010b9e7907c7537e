/*
 * Fetches the results of the member's assessment and shows them as gauges, a claim, a plan and a
 * disclaimer above a button that leads on. One hook loads the results once per mount and reports
 * them as loading, failed or loaded, which decides what the screen draws. The plan arrives as a
 * single text and is split before it is drawn. The button either hands control back to the opener
 * through onDone or opens the link that came with the results.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { BhResults as Results } from '#/wire/src/questionnaires';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { QuestionFrame, SubmitButton } from '../questions/question-frame';
import { QuestionnaireHeader } from '../screen/questionnaire-header';
import { showNotice } from '../utils/popups';
import { Gauges, ScoresDisclaimer } from './gauges';
import { parsePlanMarkdown } from './parse-plan-markdown';

const log = createLogger('questionnaires/src/bh-results/bh-results');

/** At 0 the header would draw no bar at all. */
const EMPTY_BAR = 0.0001;

function ResultsScreen({ onDone }: { onDone: () => void }) {
  // "failed" matches neither branch below, so after a failure only the header remains under the
  // notice, and its close button still works.
  const results = useResults();
  const leave = useLeaveOwnRoute();

  return (
    <Screen invert renderHeader={() => <QuestionnaireHeader progress={EMPTY_BAR} onClose={leave} />}>
      {results === 'loading' && <Activity />}
      {typeof results === 'object' && <ResultsPage results={results} onDone={onDone} />}
    </Screen>
  );
}

/** The screen of "bh_results": what the member's last assessment of mood and worries came to, and what follows. */
export const BhResults = mapNavigationToProps(Routes.BhResults, ['onDone'])(ResultsScreen);

function useResults() {
  const [results, setResults] = useState<Results | 'loading' | 'failed'>('loading');
  useEffect(() => {
    // The flag guards only the notice. If the request fails after the screen was left, a notice
    // would still pop up over another screen, and closing it would pull the member away to the
    // home tab.
    let isShown = true;
    const load = async () => {
      const loaded = await api.getBhResults();
      // Throwing here sends an incomplete answer down the same path as a failed request. Beyond
      // this point scores and content are certain to be there, while ranges, claim, plan and link
      // may be missing and are dealt with where they are used.
      if (!loaded?.scores || !loaded.content) throw new Error('The results are incomplete');
      setResults(loaded);
    };
    load().catch((error) => {
      log.error('Failed to load bh results', error);
      setResults('failed');
      // The way home hangs on the closing of the notice, so the member can read it first.
      if (isShown) showNotice({ onClosed: () => NavService.navigate(Routes.HomeTab) });
    });
    return () => {
      isShown = false;
    };
  }, []);
  return results;
}

function ResultsPage({ results, onDone }: { results: Results; onDone: () => void }) {
  const { scores, ranges, content, treatmentEligibility, redirectUrl } = results;
  // Eligible for treatment with a link gives onDone; not eligible with a link opens it; without a
  // link it is onDone in either case. The tracking is not awaited, so it cannot delay the step.
  const goOn = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.BH_RESULTS_CONTINUE_BUTTON, {
      context: ScreenViewTargets.BH_RESULTS,
    });
    // Without a page to go on to, only the chat can lead further: closing the results would open them again.
    if (treatmentEligibility || !redirectUrl) return onDone();
    // A link that fails to open is only logged. The results stay on screen and the button can be
    // pressed again.
    openDeeplinkInCurrentEnv(redirectUrl).catch((error) => log.error('A link did not open', error));
  };
  // The card with the gauges depends on the score and the maximum of phq9. Testing for a number
  // instead of a truthy value keeps a score of 0 visible.
  return (
    <QuestionFrame footer={<SubmitButton onPress={goOn} />}>
      {typeof scores.phq9 === 'number' && typeof ranges?.phq9?.max === 'number' && (
        <View backgroundColor={Color.SurfaceDim} style={styles.card}>
          <Gauges {...results} />
        </View>
      )}
      {content.claim && <PercentageClaim percentage={content.claim.number} claim={content.claim.text} />}
      <BhPlan markDownString={content.plan ?? ''} />
      <ScoresDisclaimer text={content.terms} />
    </QuestionFrame>
  );
}

/**
 * The percentage is a ready-made string and is drawn as it comes. Its circle has a fixed height
 * but only a minimum width, so a longer figure widens it instead of being squeezed.
 */
function PercentageClaim({ percentage, claim }: { percentage: string; claim: string }) {
  return (
    <View style={styles.claim}>
      <View backgroundColor={Color.SurfaceDim} style={styles.circle}>
        <Text typo={Typography.BodyMobileBold}>{percentage}</Text>
      </View>
      <Text typo={Typography.BodyMobile} style={styles.words}>
        {claim}
      </Text>
    </View>
  );
}

function BhPlan({ markDownString }: { markDownString: string }) {
  // "Plan\n-Walk\n-Sleep\nBye" gives the title "Plan\n", the bullets "Walk" and "Sleep" and the
  // footer "Bye". The title keeps its line breaks and a bullet any space after its dash, hence the
  // trimming below. Lines after the first run of bullets all go to the footer, even if they begin
  // with a dash.
  const { title, bullets, footer } = parsePlanMarkdown(markDownString);
  return (
    <View style={styles.plan}>
      {title.trim() !== '' && (
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {title.trim()}
        </Text>
      )}
      {bullets.map((bullet) => (
        <View key={bullet} style={styles.bullet}>
          <View backgroundColor={Color.BrandPrimary} style={styles.dot} />
          <Text typo={Typography.BodyMobile} style={styles.words}>
            {bullet.trim()}
          </Text>
        </View>
      ))}
      {footer !== '' && <Text typo={Typography.BodyMobile}>{footer}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.inGroup, marginTop: Spacing.betweenFields, padding: Spacing.inCard, borderRadius: 8 },
  claim: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenFields },
  circle: { minWidth: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
  plan: { gap: Spacing.inGroup },
  bullet: { flexDirection: 'row', gap: Spacing.betweenCards },
  dot: { width: 8, height: 8, borderRadius: 4, marginTop: Spacing.inGroup },
});
