import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DrelmImage } from '#/common-components/src/drelm-image/drelm-image';
import { Screen } from '#/common-components/src/screen/screen';
import { ProfilePicker } from '#/me/src/profile-picker/profile-picker';
import { renderToast } from '#/me/src/profile-picker/render-toast';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { serviceNow } from '#/utils/src/dates/service-time';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { refreshChatList } from '../../routers/logged-in/refresh-chat-list';
import { useVisitBanner } from '../../visit-banner/use-visit-banner';
import { type RemoveChat, useRemovalNotice } from '../use-removal';
import { CARE_TEAM } from './care-team-chat-item';
import { ChatsSectionList } from './chats-section-list';
import { useHidesPastVisits } from './private-visits';
import { splitCasesByAppointmentStatus } from './split-cases';
import { VisitChatsModel } from './visit-chats-model';

/** The active member's chat with the care team, and their visits. Loaded anew whenever somebody turns to the tab. */
export const ChatsTabVisitIntake = observer(function ChatsTabVisitIntake() {
  const memberId = memberProvider.activeMember?.id;
  const model = useMemo(() => new VisitChatsModel(memberId), [memberId]);
  useWhenSeen(() => void model.load(), [model]);
  useWhenSeen(() => void refreshChatList());
  const { onRemove, notice } = useRemovalNotice(useCallback((chatId) => model.remove(chatId), [model]));

  const visitBanner = useVisitBanner();
  const { chats } = model;
  const isLoading = model.isLoading && !chats;
  return (
    <Screen
      invert
      testID="screen.chats.tab"
      backgroundColor={isPartner(getEdition()) ? Color.BackgroundGray : Color.Neutral_90}
      topMarginColor={visitBanner.stripColor}
      barStyle={visitBanner.stripColor ? undefined : 'dark-content'}
      forceInsetBottom={false}
      renderHeader={() => (
        <>
          {visitBanner.top}
          <Heading careTeamPics={model.careTeamPics} />
        </>
      )}
    >
      {chats && (
        // The list stays while it is read again, and so keeps its place and its expanded sections.
        <View key={model.memberId} style={styles.fill}>
          <Chats model={model} onRemove={onRemove} />
        </View>
      )}
      {isLoading && <Loader />}
      {!isLoading && !chats && <FailedState onRetry={() => model.load()} />}
      {!isLoading && visitBanner.bottom}
      {notice}
      {renderToast()}
    </Screen>
  );
});

function Heading({ careTeamPics }: { careTeamPics: string[] }) {
  const hasPicker = useLaunchdarklyBoolean('enable-peds-picker', false);
  const content = Container.getInstance(Ids.Content);
  if (hasPicker) {
    return (
      <View style={styles.heading}>
        <ProfilePicker titleContentfulKey="profile.picker.chat.placeholder.name" />
      </View>
    );
  }
  return (
    <View style={styles.heading}>
      <Text accessibilityRole="header" typo={Typography.H1Mobile} style={styles.fill}>
        {content.getString('visit.intake.chats.tab.section.title.care.team', 'Chats')}
      </Text>
      <View aria-hidden style={styles.faces}>
        {[...new Set(careTeamPics)].slice(0, 3).map((uri) => (
          <DrelmImage key={uri} source={{ uri }} style={styles.face} />
        ))}
      </View>
    </View>
  );
}

const Chats = observer(function Chats({ model, onRemove }: { model: VisitChatsModel; onRemove: RemoveChat }) {
  const checkCaseStatus = useLaunchdarklyBoolean('check-case-status-on-chats-tab', false);
  const hidesPastVisits = useHidesPastVisits();
  const hidePastVisits = hidesPastVisits(memberProvider.activeMember);

  const { chats, removedIds } = model;
  const visits = useMemo(() => {
    const kept = chats?.filter(({ _id, type }) => type !== CARE_TEAM && !(_id && removedIds.has(_id)));
    return splitCasesByAppointmentStatus(kept ?? [], { now: serviceNow(), checkCaseStatus, hidePastVisits });
  }, [chats, removedIds, checkCaseStatus, hidePastVisits]);
  const careTeamChat = chats?.find(({ type }) => type === CARE_TEAM);
  return <ChatsSectionList careTeamChat={careTeamChat} visits={visits} onRemove={onRemove} />;
});

function Loader() {
  const label = Container.getInstance(Ids.Content).getString('common.loading', 'Loading');
  return (
    <View accessible role="progressbar" aria-label={label} style={[StyleSheet.absoluteFill, styles.centred]}>
      <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
    </View>
  );
}

const getEdition = () => Container.getInstance(Ids.Vezodadev).getPartnerType();

const styles = StyleSheet.create({
  fill: { flex: 1 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.underHeader,
    paddingBottom: Spacing.betweenCards,
  },
  faces: { flexDirection: 'row', gap: Spacing.tight },
  face: { width: 32, height: 32, borderRadius: 16 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  loader: { width: 120, height: 120 },
});
