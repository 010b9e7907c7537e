import CalendarCheck from 'lucide-react-native/icons/calendar-check';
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
import { childName, forChild } from '#/utils/src/members/for-child';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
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
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import type { RootState } from '../store/root-reducer';
import { findLiveVisits, findUpcomingVisits, type UpcomingVisit } from './find-upcoming-visits';
import type { OnLoad } from './use-first-loads';

interface UpcomingVisitsProps {
  /** White, where the screen has a colour of its own. */
  ground?: ColorName;
  onLoad?: OnLoad;
}

/**
 * What is booked, each with its day and time. A visit leads to where it can be moved, cancelled or joined. Before these stand
 * the children's visits that are under way: the tabs' banner tells of the active member's alone.
 */
export const UpcomingVisits = observer(function UpcomingVisits({
  ground = Color.Gray100,
  onLoad,
}: UpcomingVisitsProps) {
  const chats = useSelector(({ chatsNew }: RootState) => chatsNew.byId);
  const { isZelk } = Container.getInstance(Ids.Vezodadev);
  // The main edition's tabs read the chats anyway.
  useIsFocusEffect({
    onDidFocus() {
      const load = isZelk ? undefined : refreshChatList();
      if (load) onLoad?.(load);
    },
  });
  const { activeMember, isActiveMainMember } = memberProvider;
  const visits = findUpcomingVisits(
    Object.values(chats),
    serviceNow(),
    isActiveMainMember ? undefined : activeMember?.id,
  );
  const childrens = isActiveMainMember
    ? findLiveVisits(Object.values(chats)).filter(({ memberId }) => childName(memberId))
    : [];
  if (!visits.length && !childrens.length) return null;
  return (
    <View testID="upcoming_visits" style={styles.visits}>
      {childrens.map(({ _id: chatId = '', memberId }) => (
        <VisitCard
          key={`live ${chatId}`}
          title={Container.getInstance(Ids.Content).getString('visit.in.progress.title')}
          details={forChild(memberId)}
          ground={ground}
          onPress={() => NavService.navigate(Routes.AppChat, { chatId })}
        />
      ))}
      {visits.map((visit) => (
        <BookedVisit key={visit.chatId} visit={visit} ground={ground} />
      ))}
    </View>
  );
});

function BookedVisit({ visit, ground }: { visit: UpcomingVisit; ground: ColorName }) {
  const time = useVisitTime(visit.start);
  return (
    <VisitCard
      title={describeVisitTime(visit.start, time)}
      details={inOneLine(forChild(visit.memberId), time === 'ahead' ? undefined : displayVisitTime(visit.start))}
      ground={ground}
      onPress={() => openVisit(visit)}
    />
  );
}

interface VisitCardProps {
  title: string | undefined;
  details: string | undefined;
  ground: ColorName;
  onPress: () => void;
}

function VisitCard({ title, details, ground, onPress }: VisitCardProps) {
  const theme = useTheme();
  return (
    <Card style={[styles.card, { backgroundColor: colorFromTheme(theme, ground) }]} onPress={onPress}>
      <VectorIcon drawing={CalendarCheck} stroke={colorFromTheme(theme, Color.TextGeneral)} />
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
