/*
 * Lays out the partners' home tab as one scrolling column and decides by feature flags which
 * sections stand in it. The visit banner, the visits, the follow-up and the chat list report their
 * first loads to one shared gate, and everything below the top row stays hidden until that gate
 * has settled. The content cards are read once here and handed to the sections that show them.
 * Declining the invitation to add a child opens a tooltip at the picker in the top row, and
 * closing the tooltip removes the invitation, so the state of both is kept here.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { getActiveOrFirstMemberName } from '#/me/src/profile-picker/member-texts';
import { renderToast } from '#/me/src/profile-picker/render-toast';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean, useLaunchdarklyJSON } from '#/utils/src/feature-flags/use-flag';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { getLogo } from '#/zelkui/src/icon/get-logo';
import { Icon } from '#/zelkui/src/icon/icon';
import { LateContent } from '#/zelkui/src/late-content/late-content';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ContentCardsMode, getCardsForScreen } from '../content-cards/content-card';
import { ContentCards } from '../content-cards/content-cards';
import { NotifierSection } from '../content-cards/notifier/notifier-section';
import { useEnhanceContentCards } from '../content-cards/use-enhance-content-cards';
import { OnPressHandler } from '../debug/on-press-handler';
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import { OthersVisits } from '../visit-banner/others-visits';
import { useFirstLoads } from '../visit-banner/use-first-loads';
import { useVisitBanner } from '../visit-banner/use-visit-banner';
import { AccessQorbLink } from './access-qorb-link';
import { BookVideoVisit } from './book-video-visit/book-video-visit';
import { ConciergeBookingCard } from './follow-up/concierge-booking-card';
import { FollowUpVisits } from './follow-up/follow-up-visits';
import { FollowUpWidget } from './follow-up/follow-up-widget';
import { PEDIATRIC_CARE_FLAG, PediatricCare, PediatricCareTooltip } from './pediatric-care';
import { refreshCardsAfterFocus, stopRefreshingCards } from './refresh-cards-after-focus';
import { showPopupBeforeIntentSearch, startIntakeChat } from './start-intake';

const NO_REFRESH = { everyNSeconds: 0, stopAfterNSeconds: 0 };

/** The home tab of the partners' editions: one column of sections, each behind its flag and loading for itself. */
export const HomeTab2024 = observer(function HomeTab2024() {
  const content = Container.getInstance(Ids.Content);
  // The edition gives three flags their default: unless a flag says otherwise, the picker, the
  // follow-up and the video visit are on for a partner's edition and off for others.
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const hasPicker = useLaunchdarklyBoolean('enable-peds-picker', isPartner(edition));
  const hasFollowUp = useLaunchdarklyBoolean('follow-up-due-date-on-home-tab', isPartner(edition));
  const hasVideoVisit = useLaunchdarklyBoolean('enable-home-tab-book-video-visit', isPartner(edition));
  const hasResources = useLaunchdarklyBoolean('enable-additional-resources-formatting', true);
  const hasInvitation = useLaunchdarklyBoolean(PEDIATRIC_CARE_FLAG, false);
  const { cards } = useEnhanceContentCards();
  // For a dependent the section is left out together with its header, even when there are cards.
  const hasRecommended =
    memberProvider.isActiveMainMember && getCardsForScreen(cards, ContentCardsMode.HOME_TAB).length > 0;
  useCardRefresh();
  // `onLoad` is passed on to the sections that take part in the first load, and `isSettled` tells
  // when they may be shown.
  const [isSettled, onLoad] = useFirstLoads();
  const visitBanner = useVisitBanner(onLoad);
  useWhenSeen(() => onLoad(refreshChatList()));
  // The measured height serves as the id of the late content, so a changed height counts as new
  // content. Rounding keeps tiny differences from doing so: 120.2 and 120.4 both give "120".
  const [visitsHeight, setVisitsHeight] = useState(0);

  const column = useRef<ScrollView>(null);
  // Holds only while the tab is mounted. That the invitation stays away later is the work of the
  // marker that `PediatricCare` stores.
  const [mayInvite, setMayInvite] = useState(true);
  const [isTooltipOpen, setTooltipOpen] = useState(false);
  // Runs when the invitation is declined. `isTooltipOpen` keeps the value of this render even
  // after the setter, so the second check still means "was closed until now", and the column
  // scrolls only on opening.
  const toggleTooltip = () => {
    setTooltipOpen(!isTooltipOpen);
    // The picker that it points at may have scrolled out of sight.
    if (hasPicker && !isTooltipOpen) column.current?.scrollTo({ y: 0 });
  };
  // Both change together: the invitation stays in its place while the tooltip is open, so the
  // column doesn't shift under the reader before the hint is confirmed.
  const closeTooltip = () => {
    setTooltipOpen(false);
    setMayInvite(false);
  };

  // Until the first loads settle, the sections are hidden by style and not left out. They have to
  // be mounted to start their loads; without them the gate would wait for reports that never come.
  // The concierge card has two possible places, and `hasResources` picks exactly one: under its
  // own header near the end, or without one above the invitation.
  return (
    <Screen
      invert
      testID="screen.home.tab"
      backgroundColor={Color.CoolGray}
      topMarginColor={visitBanner.stripColor}
      barStyle={visitBanner.stripColor ? undefined : 'dark-content'}
      showBottomSafeArea={false}
    >
      {visitBanner.top}
      <ScrollView ref={column} showsVerticalScrollIndicator={false}>
        <NotifierSection cards={cards} />
        <View style={styles.topRow}>
          <OnPressHandler>
            <View backgroundColor={getEditionLook().markGround} style={styles.logo}>
              <Icon testID="debuginfo" name={getLogo('ZelkLogoNotifier')} size={40} />
            </View>
          </OnPressHandler>
          {hasPicker ? <PediatricCareTooltip isTooltipOpen={isTooltipOpen} onPress={closeTooltip} /> : <Greeting />}
        </View>
        <View style={!isSettled && styles.hidden}>
          <LateContent id={String(visitsHeight)}>
            <View onLayout={({ nativeEvent }) => setVisitsHeight(Math.round(nativeEvent.layout.height))}>
              <View style={styles.visits}>
                <OthersVisits />
                <FollowUpVisits onLoad={onLoad} />
              </View>
              {hasFollowUp && <FollowUpWidget onLoad={onLoad} />}
            </View>
          </LateContent>
          {hasVideoVisit && <BookVideoVisit onPress={bookVisit} />}
          {!hasResources && <ConciergeBookingCard />}
          {hasInvitation && mayInvite && <PediatricCare onSecondaryButtonPress={toggleTooltip} />}
          {hasRecommended && (
            <View style={styles.recommended}>
              <SectionHeader title={content.getString('home.tab.header.recommended', 'Recommended for you')} />
              <ContentCards isV2 cards={cards} mode={ContentCardsMode.HOME} numItems={1} />
            </View>
          )}
          {hasResources && (
            <>
              <SectionHeader title={content.getString('additional.resources.title', 'Additional resources')} />
              <ConciergeBookingCard />
            </>
          )}
          <AccessQorbLink />
        </View>
      </ScrollView>
      {renderToast()}
    </Screen>
  );
});

/** The refresh goes on while another tab is in front, and ends with this one. */
function useCardRefresh(): void {
  const settings = useLaunchdarklyJSON('enable-refresh-content-cards-on-homepage-focus', NO_REFRESH);
  useWhenSeen(() => Container.getInstance(Ids.Appboy).refreshContentCards());
  // The settings are compared by their JSON text, because an object with the same content but a
  // new identity would otherwise count as a change and set the effect up again.
  useIsFocusEffect({ onDidFocus: () => refreshCardsAfterFocus(settings), dependencies: [JSON.stringify(settings)] });
  // The effect does nothing on mount; it returns the stop function as its cleanup. With no
  // dependencies, that runs when the tab unmounts and not when it merely loses the focus.
  useEffect(() => stopRefreshingCards, []);
}

/**
 * Stands outside the component, so the card gets the same function on every render. The intake is
 * handed over as a callback and starts only when the pop-up step calls it.
 */
function bookVisit(): void {
  showPopupBeforeIntentSearch(() => startIntakeChat('home_tab'));
}

/**
 * Needs an observer of its own: the tab's observer doesn't track what a child reads while
 * rendering, so the name would go stale after a switch of member.
 */
const Greeting = observer(function Greeting() {
  const name = getActiveOrFirstMemberName(memberProvider);
  return (
    <Text accessibilityRole="header" typo={Typography.WebH4} color={Color.PrimaryBlue} style={styles.greeting}>
      {Container.getInstance(Ids.Content).getString('profile.picker.home.placeholder.name', undefined, { name })}
    </Text>
  );
});

/**
 * The header role lets a screen reader jump from section to section.
 */
function SectionHeader({ title }: { title: string }) {
  return (
    <Text accessibilityRole="header" typo={Typography.H3Mobile} style={styles.header}>
      {title}
    </Text>
  );
}

/**
 * The logo's radius of 20 is half of its 40-point icon, which makes the ground behind it a circle.
 */
const styles = StyleSheet.create({
  // Above all cards, which its tooltip covers.
  topRow: { zIndex: 2, flexDirection: 'row', alignItems: 'center', gap: Spacing.tight, marginHorizontal: 16 },
  logo: { borderRadius: 20 },
  hidden: { display: 'none' },
  visits: { gap: Spacing.inGroup, marginTop: 8, marginHorizontal: 16 },
  greeting: { flex: 1, marginStart: Spacing.inGroup, fontSize: 22 },
  recommended: { minHeight: 435, marginVertical: 16 },
  header: { maxWidth: 280, marginTop: 16, marginHorizontal: 16 },
});
