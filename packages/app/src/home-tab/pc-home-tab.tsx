/*
 * Puts the home tab together: greeting, symptom search, care options and content cards, with the
 * banner and popups for visits. The care options come from a `PcHomeModel`, which loads them when
 * the tab mounts and is observed here; chats, payer and language come from the store. `PcHomeTab`
 * only reacts to focus, `Home` draws, and `VisitPopups` draws nothing but runs the checks for live
 * and booked visits. Those checks have to run before the focus handler resets the notification
 * mark that they depend on.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { HomeButtons } from '#/common-components/src/home-buttons/home-buttons';
import { StickyModel } from '#/common-components/src/sticky/sticky-model';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { configuration } from '#/utils/src/configuration/configuration';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { getLogo, type LogoName } from '#/zelkui/src/icon/get-logo';
import { Icon } from '#/zelkui/src/icon/icon';
import { useIsLow } from '#/zelkui/src/page/use-is-low';
import { ContentCardsMode } from '../content-cards/content-card';
import { ContentCards } from '../content-cards/content-cards';
import { useContentCards } from '../content-cards/use-content-cards';
import { OnPressHandler } from '../debug/on-press-handler';
import { getChats3 } from '../store/chats/chats-selectors';
import { setIsOpenFromNotification } from '../store/foreground-flags';
import { dispatch } from '../store/store-holder';
import { familyModeActivated, getPayerAlias, getUCOnlyFlag, locale } from '../store/user/user-selectors';
import { useVisitBanner } from '../visit-banner/use-visit-banner';
import { ButtonsLoader } from './buttons-loader';
import { NotifierSection } from './notifier-section';
import { PcHomeModel } from './pc-home-model';
import { useScheduledVisit } from './use-scheduled-visit';
import { useVisitInProgress } from './use-visit-in-progress';
import { ZidiruSearch } from './zidiru-search';
import { ZidiruStyledScreen } from './zidiru-styled-screen';

/** The main edition's home: a greeting, the symptom search, the ways to care and the member's cards. */
export function PcHomeTab() {
  useIsFocusEffect({ onDidFocus });
  return <Home />;
}

/** Apart from the tab, which the navigation draws anew at every change of its own. */
const Home = observer(function Home() {
  // The initializer runs once per mount, so redraws keep the same model and its loads.
  const [model] = useState(() => new PcHomeModel());
  const isFamilyModeActivated = useSelector(familyModeActivated);
  const payerAlias = useSelector(getPayerAlias);
  const hasUCOnlyFlag = useSelector(getUCOnlyFlag);
  const language = useSelector(locale);
  const { cards } = useContentCards();

  // Opening starts the requests. Disposing at unmount drops the current run, so that it is no
  // longer the newest one.
  useEffect(() => {
    model.open();
    return () => model.dispose();
  }, [model]);
  // While the first load is still under way this does nothing, so the homepage isn't asked for
  // twice.
  useWhenSeen(() => model.refresh());

  // Has to be read during the render, as that is how the observer learns to redraw when the care
  // options change.
  const { buttons } = model;
  const visitBanner = useVisitBanner();
  const isLow = useIsLow();
  // Built once and placed in one of two spots: above the scroll view, where it stays put, or
  // inside it on a low screen, where it would otherwise take room from the care options.
  const head = (
    <>
      <NotifierSection isPcHomeTab renderRightSide={renderNotifierRightSide} />
      <ZidiruSearch {...{ payerAlias, hasUCOnlyFlag }} />
    </>
  );
  return (
    <ZidiruStyledScreen testID="screen.home.tab" stripColor={visitBanner.stripColor}>
      {visitBanner.top}
      <VisitPopups hasHomepage={model.hasHomepage} />
      {!isLow && head}
      {/* Its parts are drawn anew only for other data, or for the texts of another language. */}
      <ScrollView key={language} contentContainerStyle={styles.column}>
        {isLow && head}
        {buttons === 'loading' && <ButtonsLoader />}
        {buttons === 'failed' && <FailedState onRetry={() => model.load()} />}
        {Array.isArray(buttons) && <HomeButtons buttonsData={buttons} isFamilyModeActivated={isFamilyModeActivated} />}
        <ContentCards cards={cards} mode={ContentCardsMode.HOME} />
      </ScrollView>
    </ZidiruStyledScreen>
  );
});

/**
 * A child of the tab, so that a change of the chats doesn't draw the tab anew, and so that its first check runs before
 * the tab's focus clears the mark of a notification.
 */
function VisitPopups({ hasHomepage }: { hasHomepage: boolean }) {
  // The check for a live visit gets the chats at once, even those of the last run. The one for
  // booked visits gets undefined until the homepage has been read, so it can't act on an outdated
  // booking.
  const chats = useSelector(getChats3);
  useVisitInProgress(chats);
  useScheduledVisit(hasHomepage ? chats : undefined);
  return null;
}

/**
 * Runs at each focus of the tab, not just the first. Clearing the mark lets later returns offer a
 * visit again, and the sticky banner closes because the home tab shows visits in its own way.
 */
function onDidFocus(): void {
  dispatch(setIsOpenFromNotification(false));
  StickyModel.close();
  const appboy = Container.getInstance(Ids.Appboy);
  appboy.setCustomUserAttribute('viewscreen_home_tab', true);
  appboy.refreshContentCards();
}

/**
 * Without the debug setting the greeting gets nothing on its right side; with it, the logo becomes
 * the way into the debug handler.
 */
function renderNotifierRightSide(logoName: LogoName) {
  if (!configuration.isTrue('ZELK_FEATURES_DEBUG_INFO')) return null;
  return (
    <OnPressHandler>
      <Icon name={getLogo(logoName)} size={32} testID="debuginfo" accessibilityLabel="ReduRivore Logo" />
    </OnPressHandler>
  );
}

/**
 * `flexGrow` stretches the content to the full height of the scroll view when there is little to
 * show, and still lets longer content scroll.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, paddingBottom: Spacing.betweenSections },
});
