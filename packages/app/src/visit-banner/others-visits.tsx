import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { displayVisitTime } from '#/utils/src/dates/display-date';
import { serviceNow } from '#/utils/src/dates/service-time';
import { canSwitchProfiles } from '#/utils/src/members/can-switch-profiles';
import { forPatient } from '#/utils/src/members/for-child';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useVisitTime } from '#/utils/src/visits/use-visit-time';
import { describeVisitTime } from '#/utils/src/visits/visit-time';
import { Card } from '#/zelkui/src/card/card';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';
import { inOneLine } from '../chats-tab/visit-chat';
import { isPrivate, useHidesPastVisits } from '../chats-tab/visits/private-visits';
import type { ChatRecord } from '../store/chats/process-case';
import type { RootState } from '../store/root-reducer';
import { findLiveVisits, findNews, findUpcomingVisits, type UpcomingVisit } from './find-upcoming-visits';

interface OthersVisitsProps {
  /** White, where the screen has a colour of its own. */
  ground?: ColorName;
  /** Leaves out what is still to come, also for the account holder. */
  isDueOnly?: boolean;
}

/**
 * At partners the tabs know the active member alone. These cards tell of everybody else: the visits under way, what a
 * clinician has written, and what is booked.
 */
export const OthersVisits = observer(function OthersVisits({
  ground = Color.Gray100,
  isDueOnly = false,
}: OthersVisitsProps) {
  const chats = useSelector(({ chatsNew }: RootState) => chatsNew.byId);
  const hidesPastVisits = useHidesPastVisits();
  if (Container.getInstance(Ids.Vezodadev).isZelk) return null;
  const { activeMember, isActiveMainMember, knownMembers } = memberProvider;
  const ownId = knownMembers.find(({ is_main_member }) => is_main_member)?.id;
  // Without a connection nobody has become active yet, and the tabs are the account holder's.
  const activeId = activeMember?.id ?? ownId;
  const others = Object.values(chats)
    .filter((chat) => chat !== undefined)
    .filter(({ memberId = ownId }) => !!activeId && memberId !== activeId);
  // Where nobody can switch profiles, a link may still have made a child the active member.
  const isFamilys = !isDueOnly && (isActiveMainMember || !canSwitchProfiles());
  const visits = findUpcomingVisits(others, serviceNow(), !isFamilys);
  const live = findLiveVisits(others);
  const isShown = (chat: ChatRecord) =>
    !hidesPastVisits(knownMembers.find(({ id }) => id === chat.memberId)) || !isPrivate(chat, serviceNow());
  const news = canSwitchProfiles() ? findNews(others.filter(isShown)) : [];
  if (!visits.length && !live.length && !news.length) return null;
  const content = Container.getInstance(Ids.Content);
  const newMessage = content.getString('home.new_message');
  return (
    <View testID="others_visits" style={styles.visits}>
      {[...new Set([...live, ...news])].map((chat) => (
        <VisitCard
          key={`other ${chat._id}`}
          icon={news.includes(chat) ? MessageCircle : undefined}
          title={live.includes(chat) ? content.getString('visit.in.progress.title') : newMessage}
          details={inOneLine(
            forPatient(chat.memberId, [activeMember?.id]),
            live.includes(chat) ? news.includes(chat) && newMessage : chat.title,
          )}
          ground={ground}
          onPress={() => NavService.navigate(Routes.AppChat, { chatId: chat._id })}
        />
      ))}
      {visits.map((visit) => (
        <BookedVisit key={visit.chatId} visit={visit} ground={ground} />
      ))}
    </View>
  );
});

const BookedVisit = observer(function BookedVisit({ visit, ground }: { visit: UpcomingVisit; ground: ColorName }) {
  const time = useVisitTime(visit.start);
  return (
    <VisitCard
      title={describeVisitTime(visit.start, time)}
      details={inOneLine(
        forPatient(visit.memberId, [memberProvider.activeMember?.id]),
        time === 'ahead' ? undefined : displayVisitTime(visit.start),
      )}
      ground={ground}
      onPress={() => openVisit(visit)}
    />
  );
});

interface VisitCardProps {
  icon?: typeof CalendarCheck;
  title: string | undefined;
  details: string | undefined;
  ground: ColorName;
  onPress: () => void;
}

function VisitCard({ icon = CalendarCheck, title, details, ground, onPress }: VisitCardProps) {
  const theme = useTheme();
  return (
    <Card style={[styles.card, { backgroundColor: colorFromTheme(theme, ground) }]} onPress={onPress}>
      <VectorIcon drawing={icon} stroke={colorFromTheme(theme, Color.TextGeneral)} />
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold}>{title}</Text>
        {!!details && <Text typo={Typography.InfoInfo}>{details}</Text>}
      </View>
      <Icon name="chevron" orientation="right" flipRTL color={Color.TextGeneral} size={22} />
    </Card>
  );
}

function openVisit({ chatId, caseId, memberId }: UpcomingVisit): void {
  NavService.navigate(Routes.ScheduleAppointmentV2, {
    caseId,
    chatId,
    memberId,
    referrer: 'home_tab',
    onDone: (visit) => NavService.navigate(Routes.AppChat, { chatId: visit.chatId ?? chatId }),
  });
}

const styles = StyleSheet.create({
  visits: { gap: Spacing.inGroup },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    paddingVertical: Spacing.betweenCards,
  },
  texts: { flex: 1 },
});
