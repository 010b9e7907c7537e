import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { PatientName } from '#/common-components/src/patient-name/patient-name';
import { Screen } from '#/common-components/src/screen/screen';
import { tellVisitIsCancelled } from '#/common-components/src/visit-modals/tell-visit-is-cancelled';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { ButtonCtaText } from '#/services/src/enumerations/button-cta-text';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { serviceNow } from '#/utils/src/dates/service-time';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { getVisitTime, readVisitStart } from '#/utils/src/visits/visit-time';
import type { CaseTimeslot } from '#/wire/src/visits';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { useOneTask } from '#/zelkui/src/decorators/use-one-task';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { HeaderButton } from '#/zelkui/src/header/header-button';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { answer } from './answer';
import { DayPicker } from './day-picker';
import { HoursPicker } from './hours-picker';
import { NoTimes } from './no-times';
import { ProviderTabs } from './provider-tabs';
import { cancelVisit, ProviderTab, ScheduleAppointmentModel } from './schedule-appointment-model';
import { askBeforeCancelling, askBeforeLeaving, offerRetry, tellTimeIsTaken, trackVisitPress } from './visit-popups';

interface ScheduleProps extends ComponentWithActivityProps {
  chatId?: string;
  startTime?: number;
  onDone?: (result?: unknown) => void;
  onCancel?: () => void;
}

/** The member picks a day and a time for a primary-care visit, or moves the one that is booked. */
const Schedule = observer(function Schedule(props: ScheduleProps) {
  const { chatId = '', startTime, onDone, onCancel } = props;
  const content = Container.getInstance(Ids.Content);
  const { memberId } = Container.getInstance(Ids.HomeButtonsProvider).getVisitOfChat(chatId);
  const leave = useLeaveOwnRoute();
  const { run, isRunning } = useOneTask(props);
  const model = useMemo(() => new ScheduleAppointmentModel(chatId, startTime || undefined), [chatId, startTime]);

  useEffect(() => {
    void model.load().then(() => {
      void Container.getInstance(Ids.Analytics).trackScreenView(ScreenViewTargets.PC_SCHEDULE_VISIT);
    });
    return () => model.dispose();
  }, [model]);
  useWhenSeen(() => void model.refresh());

  const finish = (result?: unknown) => {
    answer(() => onDone?.(result));
    leave();
  };

  // Another try is for the same time, also where it is gone from a list that was read again meanwhile.
  const confirm = async (time: CaseTimeslot) => {
    const outcome = await run(() => model.confirm(time));
    if (outcome === 'taken') tellTimeIsTaken(() => void model.load());
    if (outcome === 'failed') offerRetry(() => void confirm(time));
    if (outcome !== 'booked') return;
    trackVisitPress('SCHEDULER_CONFIRM', { ctaText: ButtonCtaText.SCHEDULE_THIS_TIME });
    finish(time.startTime);
  };

  const cancel = async () => {
    const isCancelled = await run(() => cancelVisit(chatId));
    if (isCancelled) {
      finish();
      tellVisitIsCancelled(startTime ? new Date(startTime * 1000) : undefined);
    }
    if (isCancelled === false) offerRetry(() => void cancel());
  };

  const goBack = () => {
    if (isRunning.current) return;
    trackVisitPress('SCHEDULER_HEADER_BACK');
    const close = () => {
      answer(onCancel);
      leave();
    };
    const start = readVisitStart(startTime);
    // A time that has passed can't be kept.
    askBeforeLeaving(getVisitTime(start, serviceNow()) === 'passed' ? undefined : start, close);
  };
  useHardwareBack(() => {
    goBack();
    return true;
  });

  return (
    <Screen
      invert
      testID="schedule_appointment"
      renderHeader={() => (
        <Header
          invert
          showBack
          denseCenter
          centerTitle={content.getString('scheduler.screen.header.title', 'Schedule your visit')}
          onLeftIconPress={goBack}
          renderRight={() =>
            !!startTime && (
              <HeaderButton
                typoOverride={Typography.WebHeaderButtons}
                numberOfLinesOverride={2}
                style={styles.cancel}
                onPress={() => askBeforeCancelling(() => void cancel())}
              >
                {content.getString('scheduler.screen.header.cancel.visit.button.text', 'Cancel chat')}
              </HeaderButton>
            )
          }
        />
      )}
    >
      <PatientName align="center" memberId={memberId} />
      {model.status === 'loading' && <Activity style={styles.clear} />}
      {model.status === 'failed' && <FailedState onRetry={() => model.load()} />}
      {model.status === 'loaded' && !model.hasTimes && <NoTimes tab={ProviderTab.NoProviders} />}
      {model.status === 'loaded' && model.hasTimes && <Times model={model} />}
      <ScreenFooter>
        {model.status === 'loaded' && model.hasTimes && (
          <ZelkButton
            title={content.getString('scheduler.screen.confirm.button', 'Schedule this time')}
            disabled={!model.selected}
            onPress={() => model.selected && void confirm(model.selected)}
          />
        )}
      </ScreenFooter>
    </Screen>
  );
});

const Times = observer(function Times({ model }: { model: ScheduleAppointmentModel }) {
  const { pcpName, tab, calendar } = model;
  const description = Container.getInstance(Ids.Content).getString(
    'scheduler.screen.header.description',
    'Pick a day and time that works for you. You will need a stable internet connection.',
  );
  return (
    <Page>
      <Text typo={Typography.BodyMobile} color={Color.VensaBlue15} align="center">
        {description}
      </Text>
      {pcpName && <ProviderTabs tab={tab} onChange={(chosen) => model.changeTab(chosen)} />}
      {calendar.days.length > 0 ? (
        // In a new week the days begin on another page.
        <View key={`${tab} ${calendar.days[0]?.date}`} style={styles.pickers}>
          <DayPicker days={calendar.days} shownDay={calendar.shownDay} onPress={(day) => model.showDay(day)} />
          <HoursPicker
            slots={calendar.days[calendar.shownDay]?.slots ?? []}
            selected={model.selected}
            onPress={(slot) => model.select(slot)}
          />
        </View>
      ) : (
        <NoTimes tab={tab} />
      )}
    </Page>
  );
});

export const ScheduleAppointment = mapNavigationToProps(Routes.ScheduleAppointment, [
  'chatId',
  'startTime',
  'onDone',
  'onCancel',
])(withActivity(Schedule));

const styles = StyleSheet.create({
  cancel: { minWidth: 110 },
  clear: { backgroundColor: 'transparent' },
  pickers: { gap: Spacing.underHeader },
});
