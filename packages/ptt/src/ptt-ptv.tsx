/*
 * Loads the pages of one condition and lets the member leaf through them. The outer component owns
 * a PagerModel, starts its load and picks a waiting, failed or loaded screen by the model's
 * record. Once loaded, the same model goes to the pager, its pages and the footer, so they agree
 * on the current page. Both ways back, the header's button and the hardware's, first ask the model
 * to turn back.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { useScrollingOffers } from '#/common-components/src/zelkmd-promo/use-scrolling-offers';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useReportedBack } from '#/navigation/src/use-reported-back';
import { Routes } from '#/services/src/routes';
import type { PTTRecord } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { HEADER_HEIGHT } from '#/zelkui/src/expandable-header/header-bar';
import { Header } from '#/zelkui/src/header/header';
import { isConcealed } from './is-concealed';
import { ConditionOffers } from './pager/condition-offers';
import { ConditionPage } from './pager/condition-page';
import { FooterBarWrapper, footerColors } from './pager/footer-bar-wrapper';
import { PagerView } from './pager/pager-view';
import { PTTHeader } from './pager/ptt-header';
import { PagerModel } from './pager-model';
import type { PttParams } from './ptt-params';

/** Explains one condition in pages that lie side by side. */
function ConditionPager(params: PttParams) {
  // Made once for each mounted screen. Later params do not reach it, so another condition needs a
  // newly mounted screen.
  const [model] = useState(() => new PagerModel(params.conditionId, params.chatId));
  // The request is on its way while the empty screen is painted.
  useLayoutEffect(() => {
    void model.load();
    return () => model.dispose();
  }, [model]);
  useHardwareBack(model.turnBack);
  const leave = useReportedBack();
  // When the model has turned back a page, its true result stops the chain. Only when it had none
  // to turn does the screen close.
  const goBack = () => model.turnBack() || leave();

  const { record } = model;
  // A string is a state, "loading" or "failed"; anything else is the loaded record.
  if (typeof record !== 'string') return <LoadedPager {...{ model, record, params, goBack }} />;
  // The name heads the screen only after a failure. A concealed condition stays unnamed even then,
  // and while loading there is no title.
  const title = record === 'failed' && !isConcealed(params) ? params.condition : undefined;
  return (
    <Screen invert renderHeader={() => <Header invert showBack centerTitle={title} onLeftIconPress={goBack} />}>
      {record === 'failed' ? <FailedState onRetry={() => model.load()} /> : <Waiting />}
    </Screen>
  );
}

export const PTT_PTV = mapNavigationToProps(Routes.PttPtv, [
  ...(['chatId', 'conditionId', 'condition', 'allConditions', 'severities', 'isAlpha', 'isSevere'] as const),
  ...(['fromIRR', 'zelkmdPromoData', 'onPressZelkMdPromo', 'contentContext', 'variables'] as const),
])(observer(ConditionPager));

/** Pages that come at once are not preceded by a flash of the indicator. */
function Waiting() {
  const { shown, activity } = useActivity();
  // The indicator is asked for on mounting and withdrawn on unmounting, when the record or the
  // failure takes its place.
  useEffect(() => {
    activity.showActivity();
    return activity.hideActivity;
  }, [activity]);
  return shown && <Activity style={styles.clear} />;
}

interface LoadedPagerProps {
  model: PagerModel;
  record: PTTRecord;
  params: PttParams;
  goBack: () => void;
}

/**
 * useScrollingOffers is called inside the markup. As a hook it must run at every render, so no
 * early return or condition may come before it.
 */
function LoadedPager({ model, record, params, goBack }: LoadedPagerProps) {
  const { results: pages } = record;
  const title = isConcealed(params) ? '' : (record.headerTitle ?? '');
  // The unfolding panel needs both a description and a menu page. With either missing, the plain
  // header takes its place.
  const hasPanel = Boolean(record.headerDescription) && pages.some(({ type }) => type === 'menu');
  // A lone "ac_ptv" page has no footer, but a lone page of another kind does.
  const hasFooter = pages.length > 1 || pages[0]?.type !== 'ac_ptv';
  // The margin below takes the colour of whatever lies lowest: the footer if there is one,
  // otherwise this background, which depends on the promotion.
  const lowest = params.zelkmdPromoData ? Color.BackgroundChat : Color.BackgroundNotChat;

  return (
    <Screen invert testID="pager" bottomMarginColor={hasFooter ? footerColors().ground : lowest}>
      {hasPanel ? (
        <View style={styles.drawer}>
          <PTTHeader title={title} record={record} backPress={goBack} />
        </View>
      ) : (
        <Header invert showBack centerTitle={title} onLeftIconPress={goBack} />
      )}
      <View style={[styles.body, hasPanel && styles.underDrawer]}>
        <PagerView model={model}>
          {pages.map((page, index) => (
            <ConditionPage
              // biome-ignore lint/suspicious/noArrayIndexKey: A set may hold two pages of one kind, and never changes.
              key={`${page.type}:${index}`}
              {...{ model, record, page, index, params }}
            />
          ))}
        </PagerView>
        {!useScrollingOffers() && <ConditionOffers {...params} />}
        {hasFooter && <FooterBarWrapper model={model} />}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  // The header's panel unfolds over everything else.
  drawer: { ...StyleSheet.absoluteFill, zIndex: 1, overflow: 'hidden', pointerEvents: 'box-none' },
  body: { flex: 1 },
  underDrawer: { marginTop: HEADER_HEIGHT },
});
