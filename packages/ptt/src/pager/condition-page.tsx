import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shouldShowDisclaimer } from '#/common-components/src/footer-texts/conditions-disclaimer';
import { useScrollingOffers } from '#/common-components/src/zelkmd-promo/use-scrolling-offers';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { PTTPage } from '#/wire/src/ptt';
import { hasDefaultLinkHandler } from '#/zelkui/src/links/link-handler';
import { swipeStyles } from '#/zelkui/src/style/swipe-styles';
import { AC_PTV } from '../pages/alpha/ac-ptv';
import { Menu } from '../pages/menu/menu';
import { Recovery } from '../pages/recovery/recovery';
import { Symptom } from '../pages/symptom/symptom';
import { Test } from '../pages/tests/test-page';
import { Treatment } from '../pages/treatment/treatment';
import type { PttParams } from '../ptt-params';
import { ConditionOffers } from './condition-offers';
import { DISCLAIMER_KEY, Disclaimer } from './disclaimer';
import { NextCondition } from './next-condition';

interface ConditionPageProps {
  page: PTTPage;
  params: PttParams;
  pageTo: (index: number) => void;
  isFirst: boolean;
  isLast: boolean;
}

/** What all kinds of page share: the scrolling, the margins, and what opens and closes the set. */
export const ConditionPage = memo(function ConditionPage(props: ConditionPageProps) {
  const { page, params, isFirst, isLast } = props;
  const hasDisclaimer = isFirst && hasDefaultLinkHandler() && shouldShowDisclaimer();
  return (
    <View testID={`ptt.${page.type}`} style={styles.page}>
      <ScrollView testID="pttscroll" tabIndex={0} style={swipeStyles.page} contentContainerStyle={styles.scrolled}>
        {hasDisclaimer && <Disclaimer disclaimer={Container.getInstance(Ids.Content).getString(DISCLAIMER_KEY)} />}
        <View style={styles.content}>
          <PageOfKind {...props} />
          {isLast && <NextCondition {...params} />}
        </View>
        {useScrollingOffers() && <ConditionOffers {...params} />}
      </ScrollView>
    </View>
  );
});

function PageOfKind({ page, pageTo, params: { isAlpha, isSevere } }: ConditionPageProps) {
  switch (page.type) {
    case 'menu':
      return <Menu {...page} pageTo={pageTo} />;
    case 'symptom':
      return <Symptom {...page} />;
    case 'test':
      return <Test {...page} {...{ isAlpha, isSevere }} />;
    case 'treatment':
      return <Treatment {...page} />;
    case 'recovery':
      return <Recovery {...page} />;
    case 'ac_ptv':
      return <AC_PTV {...page} {...{ isAlpha, isSevere }} />;
    default:
      // A newer kind keeps its place, because the menu names pages by their index.
      return null;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scrolled: { flexGrow: 1 },
  content: {
    gap: Spacing.betweenSections,
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.underHeader,
    paddingBottom: Spacing.betweenSections,
  },
});
