import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigateToIntentChat } from '#/common-components/src/intent-search/intent-chats';
import { navigateToIntentSearch } from '#/common-components/src/intent-search/navigate-to-intent-search';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { formatDate } from '#/utils/src/dates/display-date';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { useHidesPastVisits } from '../../chats-tab/visits/private-visits';
import type { OnLoad } from '../../visit-banner/use-first-loads';
import { HomeTabCardWidget } from '../home-tab-card-widget';
import { useNewestRun } from '../use-newest-run';
import { callConcierge } from './call-concierge';
import { FollowUpContainer } from './follow-up-container';
import { type FollowUp, loadFollowUp } from './load-follow-up';

interface FormProps {
  /** A card with margins; otherwise a banner while the follow-up can be booked. */
  isHomeWidget?: boolean;
  onLoad?: OnLoad;
}

/** Reminds the active member of the next follow-up that is not booked yet. */
export const FollowUpWidget = observer(function FollowUpWidget({ isHomeWidget = true, onLoad }: FormProps) {
  const patientId = memberProvider.getPatientId();
  // The key keeps one member's follow-up from standing under another's name, even for a frame.
  return <PatientFollowUp key={patientId} {...{ patientId, isHomeWidget, onLoad }} />;
});

function PatientFollowUp({ patientId, isHomeWidget, onLoad }: FormProps & { patientId: string | undefined }) {
  const loads = useNewestRun();
  const [followUp, setFollowUp] = useState<FollowUp | 'loading'>();
  const lastHeight = useRef(0);
  const hasLoaded = useRef(false);

  const load = useCallback(async () => {
    const isNewest = loads.start();
    setFollowUp('loading');
    const loaded = await loadFollowUp(patientId);
    if (!isNewest()) return;
    hasLoaded.current = true;
    if (!loaded) lastHeight.current = 0;
    setFollowUp(loaded);
  }, [loads, patientId]);

  // The tab may open behind a popup, and so without the focus.
  useEffect(() => {
    const first = load();
    onLoad?.(first);
  }, [load, onLoad]);
  useIsFocusEffect({ onDidFocus: () => hasLoaded.current && load() });

  if (!followUp) return null;
  // It may have been booked meanwhile, so it is not offered; its room is kept, so that the cards below don't jump.
  if (followUp === 'loading') return <View key="room" style={{ height: lastHeight.current }} />;
  return (
    <View
      onLayout={({ nativeEvent }) => {
        lastHeight.current = nativeEvent.layout.height || lastHeight.current;
      }}
    >
      <Reminder {...{ followUp, isHomeWidget }} />
    </View>
  );
}

function Reminder({ followUp, isHomeWidget }: FormProps & { followUp: FollowUp }) {
  const content = Container.getInstance(Ids.Content);
  const { canSchedule, dueDate, intent } = followUp;
  // What a teenager's visits are about is their own.
  const isPrivate = useHidesPastVisits()(memberProvider.activeMember);
  const variables = { intake: isPrivate ? '' : (intent?.label ?? ''), date: formatDate(dueDate) };
  const press = () => handlePress(followUp);

  if (canSchedule && !isHomeWidget) {
    return (
      <FollowUpContainer
        text={content.getString('care.plan.followup.banner_with_intake', '', variables)}
        buttonTitle={content.getString('care.plan.followup.banner.schedule.button.title', 'Schedule')}
        onPress={press}
      />
    );
  }
  const [title, secondary] = canSchedule
    ? [
        content.getLongString('assistance.card.title.schedule', '', variables),
        content.getLongString('assistance.card.secondary.schedule', '', variables),
      ]
    : [
        content.getLongString('assistance.card.title.book', '', variables),
        content.getLongString('assistance.card.content.book', '', variables),
      ];
  return (
    <HomeTabCardWidget
      testID="follow_up_card"
      overrideTextLinks
      titleText={title}
      secondaryText={secondary}
      titleRightIcon={canSchedule ? undefined : 'phoneBlackLogo'}
      endIcon={canSchedule ? <Icon name="chevron" size={20} flipRTL color={Color.VensaBlue15} /> : undefined}
      backgroundColor={Color.BodyWidgetBG}
      styles={isHomeWidget ? undefined : styles.inCarePlan}
      onTitlePress={press}
      onSecondaryPress={press}
    />
  );
}

/** A child under three always has an intent: the one of all such visits. */
function handlePress({ canSchedule, dueDate, intent }: FollowUp): void {
  if (!canSchedule) callConcierge();
  else if (intent) navigateToIntentChat([intent]);
  else navigateToIntentSearch();

  const { SCHEDULE_FOLLOWUP_TAPPED, CALL_TO_SCHEDULE_FOLLOWUP_TAPPED } = ButtonPressTargets;
  void Container.getInstance(Ids.Analytics).trackButtonPress(
    canSchedule ? SCHEDULE_FOLLOWUP_TAPPED : CALL_TO_SCHEDULE_FOLLOWUP_TAPPED,
    {
      extra_parameter_name: 'intent',
      extra_parameter_value: intent?.id,
      second_extra_parameter_name: 'followUpDate',
      second_extra_parameter_value: dueDate.toISOString(),
    },
  );
}

const styles = StyleSheet.create({ inCarePlan: { marginTop: 20 } });
