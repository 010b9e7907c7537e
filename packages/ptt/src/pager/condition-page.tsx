import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shouldShowDisclaimer } from '#/common-components/src/footer-texts/conditions-disclaimer';
import { useScrollingOffers } from '#/common-components/src/zelkmd-promo/use-scrolling-offers';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { PTTPage, PTTRecord } from '#/wire/src/ptt';
import { hasDefaultLinkHandler } from '#/zelkui/src/links/link-handler';
import { swipeStyles } from '#/zelkui/src/style/swipe-styles';
import type { PagerModel } from '../pager-model';
import { AC_PTV } from '../pages/alpha/ac-ptv';
import { Menu } from '../pages/menu/menu';
import { Recovery } from '../pages/recovery/recovery';
import { Symptom } from '../pages/symptom/symptom';
import { Test } from '../pages/tests/test-page';
import { Treatment } from '../pages/treatment/treatment';
import type { PageValues, PttParams } from '../ptt-params';
import { ConditionOffers } from './condition-offers';
import { DISCLAIMER_KEY, Disclaimer } from './disclaimer';
import { NextCondition } from './next-condition';

interface ConditionPageProps {
  model: PagerModel;
  record: PTTRecord;
  page: PTTPage;
  index: number;
  params: PttParams;
}

/** What all kinds of page share: the scrolling, the margins, and what opens and closes the set. */
export const ConditionPage = observer(function ConditionPage(props: ConditionPageProps) {
  const { model, record, page, index, params } = props;
  const { chatId, allConditions, isAlpha, isSevere, contentContext, variables } = params;
  const isLast = index === record.results.length - 1;
  const hasDisclaimer = index === 0 && hasDefaultLinkHandler() && shouldShowDisclaimer();
  const values: PageValues = {
    ...{ chatId, allConditions, isAlpha, isSevere, contentContext, variables },
    conditionId: record.conditionId,
    plm: record.plm,
    pageTo: model.pageTo,
    nextType: index > 0 && (record.results[index + 1]?.type ?? false),
    followUpScheduled: model.followUpScheduled,
    scheduleFollowUp: model.scheduleFollowUp,
  };
  return (
    <View testID={`ptt.${page.type}`} style={styles.page}>
      <ScrollView testID="pttscroll" tabIndex={0} style={swipeStyles.page} contentContainerStyle={styles.scrolled}>
        {hasDisclaimer && <Disclaimer disclaimer={Container.getInstance(Ids.Content).getString(DISCLAIMER_KEY)} />}
        <View style={styles.content}>
          <PageOfKind page={page} values={values} />
          {isLast && <NextCondition {...params} />}
        </View>
        {useScrollingOffers() && <ConditionOffers {...params} />}
      </ScrollView>
    </View>
  );
});

function PageOfKind({ page, values }: { page: PTTPage; values: PageValues }) {
  switch (page.type) {
    case 'menu':
      return <Menu {...page} {...values} />;
    case 'symptom':
      return <Symptom {...page} {...values} />;
    case 'test':
      return <Test {...page} {...values} />;
    case 'treatment':
      return <Treatment {...page} {...values} />;
    case 'recovery':
      return <Recovery {...page} {...values} />;
    case 'ac_ptv':
      return <AC_PTV {...page} {...values} />;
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
