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
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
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
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import type { ChatRecord } from '../store/chats/process-case';
import type { RootState } from '../store/root-reducer';
import { findLiveVisits, findNews, findUpcomingVisits, type UpcomingVisit } from './find-upcoming-visits';
import type { OnLoad } from './use-first-loads';

interface UpcomingVisitsProps {
  /** White, where the screen has a colour of its own. */
  ground?: ColorName;
  /** The screen reads the chats itself. */
  areChatsRead?: boolean;
  /** No more than others' visits that are due or under way. The active member's are in the banner or in the screen's list. */
  isOthersOnly?: boolean;
  onLoad?: OnLoad;
}

/**
 * What is booked, each with its day and time. A visit leads to where it can be moved, cancelled or joined. Before these stand
 * the visits under way of everybody but the active member, whose own is in the tabs' banner, and what is new in chats that
 * the tabs list on another profile.
 */
export const UpcomingVisits = observer(function UpcomingVisits({
  ground = Color.Gray100,
  areChatsRead = false,
  isOthersOnly = false,
  onLoad,
}: UpcomingVisitsProps) {
  const chats = useSelector(({ chatsNew }: RootState) => chatsNew.byId);
  const hidesPastVisits = useHidesPastVisits();
  useWhenSeen(() => {
    if (areChatsRead) return;
    const load = refreshChatList();
    onLoad?.(load);
  });
  const { activeMember, isActiveMainMember, mainMember } = memberProvider;
  const isOthers = ({ memberId = mainMember?.id }: ChatRecord) => !!activeMember && memberId !== activeMember.id;
  // Where nobody can switch profiles, a link may still have made a child the active member.
  const isFamilys = !isOthersOnly && (isActiveMainMember || !canSwitchProfiles());
  const all = Object.values(chats).filter((chat) => chat !== undefined);
  const others = all.filter(isOthers);
  const visits = findUpcomingVisits(
    isOthersOnly ? others : all,
    serviceNow(),
    isFamilys ? undefined : activeMember?.id,
  );
  const live = findLiveVisits(others);
  const isShown = (chat: ChatRecord) =>
    !hidesPastVisits(memberProvider.getMemberById(chat.memberId ?? '')) || !isPrivate(chat, serviceNow());
  const news = canSwitchProfiles() ? findNews(others.filter(isShown)) : [];
  if (!visits.length && !live.length && !news.length) return null;
  const content = Container.getInstance(Ids.Content);
  const newMessage = content.getString('home.new_message');
  return (
    <View testID="upcoming_visits" style={styles.visits}>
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

/** In the main edition the chat says when the visit is, and changes it. In a partner's that is the front desk's part. */
function openVisit({ chatId, caseId, memberId }: UpcomingVisit): void {
  if (Container.getInstance(Ids.Vezodadev).isZelk) NavService.navigate(Routes.AppChat, { chatId });
  else {
    NavService.navigate(Routes.ScheduleAppointmentV2, {
      caseId,
      chatId,
      memberId,
      referrer: 'home_tab',
      onDone: (visit) => NavService.navigate(Routes.AppChat, { chatId: visit.chatId ?? chatId }),
    });
  }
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
