import { useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { OthersVisits } from '../../visit-banner/others-visits';
import { EmptyChatList } from '../empty-chat-list';
import { startNewChat } from '../select-chat';
import type { RemoveChat } from '../use-removal';
import type { VisitChat } from '../visit-chat';
import { CareTeamChatItem } from './care-team-chat-item';
import type { ChatWithStatus, SplitCases } from './split-cases';
import { VisitIntakeChatsItem } from './visit-intake-chats-item';
import { VisitIntakeEmptyChatList } from './visit-intake-empty-chat-list';

interface ChatsSectionListProps {
  careTeamChat: VisitChat | undefined;
  visits: SplitCases;
  onRemove: RemoveChat;
}

interface Section {
  key: 'upcoming' | 'previous';
  title: string;
  data: ChatWithStatus[];
  /** How many rows it has before the cut. */
  total: number;
  /** Says that visits were hidden. */
  hasNote: boolean;
}

const ROW_LIMITS = { upcoming: 3, previous: 5 };

/** The care team's chat, then the upcoming and the previous visits, each cut short until the member asks for more. */
export function ChatsSectionList({ careTeamChat, visits, onRemove }: ChatsSectionListProps) {
  const content = Container.getInstance(Ids.Content);
  const [limits, setLimits] = useState(ROW_LIMITS);

  const section = (key: Section['key'], title: string, chats: ChatWithStatus[], hasNote = false): Section => ({
    key,
    title,
    data: chats.slice(0, limits[key]),
    total: chats.length,
    hasNote,
  });
  const { futureAppointments: upcoming, pastOrNoAppointments: previous, anyChatsFiltered } = visits;
  const sections = [
    section('upcoming', content.getString('visit.intake.chats.tab.header.future', 'Upcoming'), upcoming),
    section(
      'previous',
      content.getString('visit.intake.chats.tab.header.past', 'Previous'),
      previous,
      anyChatsFiltered,
    ),
  ].filter(({ data, hasNote }) => data.length > 0 || hasNote);

  return (
    <SectionList<ChatWithStatus, Section>
      sections={sections}
      keyExtractor={({ _id, appointments }) => _id ?? `follow-up-${appointments[0]?.id}`}
      ListHeaderComponent={
        <View style={styles.top}>
          <OthersVisits isDueOnly />
          <CareTeamChatItem chat={careTeamChat} />
        </View>
      }
      ListEmptyComponent={NoVisits}
      renderSectionHeader={({ section }) => <SectionHeader section={section} isFirst={section === sections[0]} />}
      renderItem={({ item }) => <VisitIntakeChatsItem chat={item} onRemove={onRemove} />}
      ItemSeparatorComponent={Separator}
      renderSectionFooter={({ section: { key, total } }) => (
        <SectionFooter
          hasMore={limits[key] === ROW_LIMITS[key] && total > limits[key]}
          onShowMore={() => setLimits({ ...limits, [key]: Number.POSITIVE_INFINITY })}
        />
      )}
      // Twice what the cut list holds, so that the rows behind "Show more" are drawn with the press and not when idle.
      initialNumToRender={24}
      windowSize={7}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

function SectionHeader({ section, isFirst }: { section: Section; isFirst: boolean }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={isFirst ? styles.firstHeader : styles.header}>
      {isFirst && (
        <Text accessibilityRole="header" typo={Typography.H3Mobile} style={styles.heading}>
          {content.getString('visit.intake.chats.tab.section.title.visits', 'Visits')}
        </Text>
      )}
      <View backgroundColor={getEditionLook().visitsBar} style={styles.bar}>
        <Text typo={Typography.BodyMobileBold} color={Color.BackgroundNotChat}>
          {section.title}
        </Text>
      </View>
      {section.hasNote && (
        <View backgroundColor={Color.BackgroundNotChat} style={styles.note}>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {content.getString('visit.intake.chats.tab.past-visits.hide.text')}
          </Text>
        </View>
      )}
    </View>
  );
}

function SectionFooter({ hasMore, onShowMore }: { hasMore: boolean; onShowMore: () => void }) {
  const title = Container.getInstance(Ids.Content).getString('visit.intake.chats.tab.show.more', 'Show more');
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={[styles.footer, hasMore && styles.footerWithButton]}>
      {hasMore && <ZelkButton variant={ButtonVariant.Outlined} title={title} onPress={onShowMore} />}
    </View>
  );
}

function NoVisits() {
  return isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()) ? (
    <VisitIntakeEmptyChatList />
  ) : (
    <EmptyChatList onPressStartChat={startNewChat} />
  );
}

const Separator = () => <View backgroundColor={Color.GeneralSubtle} height={1} />;

const RADIUS = 8;

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: Spacing.margin, paddingBottom: Spacing.underHeader },
  top: { gap: Spacing.betweenCards },
  firstHeader: { paddingTop: Spacing.betweenSections },
  header: { paddingTop: Spacing.betweenCards },
  heading: { marginBottom: Spacing.betweenCards },
  bar: {
    paddingHorizontal: Spacing.inCard,
    paddingVertical: Spacing.inGroup,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
  },
  note: { padding: Spacing.inCard, paddingBottom: Spacing.inGroup },
  footer: { minHeight: RADIUS, borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  footerWithButton: { padding: Spacing.inCard, paddingTop: Spacing.tight },
});
