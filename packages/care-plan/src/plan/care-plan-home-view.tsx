/*
 * Shows the plan of the chat's case, or a notice in its place, and keeps it fresh while it is on
 * show. The outer view waits for a case and picks the model; the inner one loads through that
 * model and redraws from its observable error, data and status. An error replaces the whole plan,
 * whereas a status other than active only adds a banner above it. The visit booked in the chat
 * comes in from outside the model and decides what the follow-up line above the cards says.
 * Leaving the view flushes the tasks still waiting to be sent.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ChatHeaderTabStatus } from '#/common-components/src/health-chat/chat-route-params';
import { PatientName } from '#/common-components/src/patient-name/patient-name';
import { Screen } from '#/common-components/src/screen/screen';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { displayVisitTime } from '#/utils/src/dates/display-date';
import { useVisitTime } from '#/utils/src/visits/use-visit-time';
import { describeVisitTime, readVisitStart } from '#/utils/src/visits/visit-time';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ErrorIcon } from '#/zelkui/src/vector-icons/error-icon';
import { useStores } from '../stores-context';
import type { CarePlanErrorState, CarePlanHomeModelDefaultImplementation } from './care-plan-model';
import { PlanLink } from './plan-card';
import { CarePlanFlatList } from './section-list';

/** What the view needs to know of the chat's tabs. */
interface ChatTabs {
  /** Empty until the chat has started. */
  caseId: string;
  /**
   * Compared with the care plan tab to tell whether the member is looking at the plan.
   */
  status: ChatHeaderTabStatus;
  /** Grows each time the clinician changes the plan. */
  carePlanUpdates: number;
  /**
   * Runs from the button of the notice that replaces the plan.
   */
  switchToChatTab: () => void;
}

/** The visit that is booked in the chat. */
interface ChatVisit {
  /** The patient. */
  memberId: string | undefined;
  /** Seconds since 1970; 0 without a visit. */
  scheduledAppointment: number;
  /**
   * Starts choosing a time; offered when the booked visit has passed or when a follow-up is due
   * and nothing is booked.
   */
  choose: () => void;
}

interface CarePlanHomeViewProps {
  tabs: ChatTabs;
  visit: ChatVisit;
}

/** The care plan beside the conversation: that of the chat's own medical case. */
export const CarePlanHomeView = observer(function CarePlanHomeView({ tabs, visit }: CarePlanHomeViewProps) {
  // The case id doubles as the key of the content, so another case remounts it: its effects are
  // cleaned up, which flushes the former model, and start afresh for the new one.
  const { caseId, status, carePlanUpdates, switchToChatTab } = tabs;
  const { carePlanHomeModel } = useStores();
  return (
    <Screen invert forceInsetTop={false}>
      {caseId !== '' && (
        <CarePlanHomeContent
          key={caseId}
          model={carePlanHomeModel(caseId)}
          visit={visit}
          isSelected={status === ChatHeaderTabStatus.CARE_PLAN}
          updates={carePlanUpdates}
          onBackToChat={switchToChatTab}
        />
      )}
    </Screen>
  );
});

interface CarePlanHomeContentProps {
  model: CarePlanHomeModelDefaultImplementation;
  visit: ChatVisit;
  isSelected: boolean;
  /**
   * Its value is not read. A change reruns the loading effect, which fetches if the plan is
   * selected or has no data yet.
   */
  updates: number;
  onBackToChat: () => void;
}

const CarePlanHomeContent = observer(function CarePlanHomeContent({
  model,
  visit,
  isSelected,
  updates,
  onBackToChat,
}: CarePlanHomeContentProps) {
  // Read during render inside an observer, so a change to one of these draws the view again.
  const { error, data, status, followUpDate } = model;
  // Whoever turns to the plan or is reading it gets the newest one. Until then the first one is made ready.
  // biome-ignore lint/correctness/useExhaustiveDependencies: an update is a reason to load, whatever its number
  useEffect(() => {
    // With the tab unselected and data present, an update loads nothing; the fetch then happens on
    // turning to the tab. A call during a running load is fine, as the model notes it and loads
    // once more afterwards.
    if (isSelected || !model.data) void model.fetchData();
  }, [model, isSelected, updates]);
  // Kept apart from the loading effect on purpose. Its cleanup runs on unmount or for another
  // model; joined with the effect above, each tab switch or update would also end the time for
  // undoing.
  useEffect(() => () => model.completions.flush(), [model]);

  // A reload behind a readable plan stays silent. The indicator is for a first load or for a retry
  // while a notice shows, because the model keeps its old error until a reply is taken.
  const isWaiting = model.isLoading && (!!error || !data);
  const { shown: isBusy, activity } = useActivity();
  useEffect(() => {
    if (isWaiting) activity.showActivity();
    else activity.hideActivity();
  }, [isWaiting, activity]);

  // Checked before the data: after a newer plan proved unreadable, the model may still hold the
  // sections of the former one.
  if (error) {
    return (
      <>
        <CarePlanError error={error} onButtonPress={onBackToChat} />
        {isBusy && <Activity />}
      </>
    );
  }
  // The status is undefined during a load, so the banner disappears then and returns if the reply
  // is still not active.
  return (
    <>
      {status && status !== 'active' && <CarePlanStatusBanner />}
      {data && (
        <CarePlanFlatList
          sections={data}
          model={model}
          header={<PlanTop followUpDate={followUpDate} visit={visit} />}
        />
      )}
      {isBusy && <Activity />}
    </>
  );
});

/** Stands in place of the plan. */
function CarePlanError({ error, onButtonPress }: { error: CarePlanErrorState; onButtonPress: () => void }) {
  // A failure gets the error picture; a plan that is merely not ready gets the neutral one.
  const { title = '', body = '', isFailure } = error;
  const buttonText = Container.getInstance(Ids.Content).getString('carePlan.care_plan_tab.back_to_chat', '');
  return (
    <EmptyState
      isAlert
      illustration={isFailure ? <ErrorIcon /> : <Icon name="taskInfoIllu" />}
      title={title}
      message={body}
      action={{ title: buttonText, onPress: onButtonPress }}
    />
  );
}

/** The clinician is changing the plan that still shows below. */
function CarePlanStatusBanner() {
  const content = Container.getInstance(Ids.Content);
  return (
    <View role="status" style={[styles.banner, { backgroundColor: colorFromTheme(useTheme(), Color.BackgroundAlert) }]}>
      <Text typo={Typography.WebH6} align="center">
        {content.getString('carePlan.care_plan_tab.updating_your_plan')}
      </Text>
      <Text typo={Typography.WebInfo} align="center">
        {content.getString('carePlan.care_plan_tab.message_when_done')}
      </Text>
    </View>
  );
}

/** A light band behind the first cards, and what is known of the next follow-up. */
function PlanTop({ followUpDate, visit }: { followUpDate: number | undefined; visit: ChatVisit }) {
  // The band is positioned absolutely and comes first among its siblings, so it takes no room and
  // the name and follow-up are painted over it.
  const backgroundColor = colorFromTheme(useTheme(), Color.BackgroundLight);
  return (
    <View>
      <View style={[styles.band, { backgroundColor }]} />
      <PatientName memberId={visit.memberId} />
      <FollowUpText followUpDate={followUpDate} visit={visit} />
    </View>
  );
}

/** Only a visit that is booked is the next one. Until then the plan says when one is due, and offers to book it. */
const FollowUpText = observer(function FollowUpText({ followUpDate = 0, visit }: ComponentProps<typeof PlanTop>) {
  const content = Container.getInstance(Ids.Content);
  const { scheduledAppointment, choose } = visit;
  const start = readVisitStart(scheduledAppointment);
  // Called before the returns below, and also without a visit, because hooks must run in the same
  // order on each render.
  const time = useVisitTime(start);
  // A booked visit whose time has passed is described as such, with a link to choose another. It
  // takes precedence over the plan's own due date.
  if (start && time === 'passed') {
    return (
      <View style={[styles.followUp, styles.due]}>
        <Text typo={Typography.WebInfo} style={styles.dueText}>
          {describeVisitTime(start, time)}
        </Text>
        <PlanLink text={content.getString('visit.time.choose')} onPress={choose} />
      </View>
    );
  }
  if (start) {
    // Marked accessible as a whole, so a screen reader speaks the label and the time as one
    // element. The leading space in the second text separates the two.
    return (
      <View accessible style={styles.followUp}>
        <Text typo={Typography.WebInfo}>{content.getString('carePlan.follow_up')}</Text>
        <Text typo={Typography.WebInfoBold}>{` ${displayVisitTime(start)}`}</Text>
      </View>
    );
  }
  // A missing date defaults to 0, so both mean that nothing is due. For a date on 5 March the text
  // below gets "Mar 05".
  if (followUpDate <= 0) return null;
  return (
    <View style={[styles.followUp, styles.due]}>
      <Text typo={Typography.WebInfo} style={styles.dueText}>
        {content.getString('carePlan.follow_up_due', undefined, {
          date: dayjs(followUpDate).format('MMM DD'),
        })}
      </Text>
      <PlanLink text={content.getString('carePlan.follow_up_book')} onPress={choose} />
    </View>
  );
});

/**
 * Order matters where styles are combined: due comes after followUp in the arrays, so its bottom
 * margin of 0 replaces the group spacing.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: Spacing.tight, padding: Spacing.inCard },
  band: { position: 'absolute', top: -Spacing.underHeader, start: 0, end: 0, height: 185 },
  followUp: { flexDirection: 'row', marginHorizontal: Spacing.margin, marginBottom: Spacing.inGroup },
  due: { alignItems: 'center', marginBottom: 0 },
  dueText: { flex: 1 },
});
