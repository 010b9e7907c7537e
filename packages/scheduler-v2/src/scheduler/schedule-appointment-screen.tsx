import { NavigationRouteContext } from '@react-navigation/core';
import CalendarX from 'lucide-react-native/icons/calendar-x';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useContext, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { PatientName } from '#/common-components/src/patient-name/patient-name';
import { Screen } from '#/common-components/src/screen/screen';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { AppointmentStatus } from '#/wire/src/visits';
import { useAccessibilityAutoFocus } from '#/zelkui/src/accessibility/use-accessibility-auto-focus';
import { Color } from '#/zelkui/src/color';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { ConfirmAppointment } from '../confirmation/confirm-appointment';
import { ConfirmScheduledAppointment } from '../confirmation/confirm-scheduled-appointment';
import { Filters } from '../filters/filters';
import { FiltersButton } from '../filters/filters-button';
import { NoSlotsAvailable } from '../filters/no-slots-available';
import { RegistrationProcess } from '../front-desk/registration-process';
import { DayPicker } from '../slots/day-picker';
import { TimeSlotPicker } from '../slots/time-slot-picker';
import { ScheduleAppointmentModelV2 } from './schedule-appointment-model';
import { SchedulerLoader } from './scheduler-loader';
import type { SchedulerParams } from './scheduler-params';

/** Books a visit, and is the front desk of one that is booked. */
export function ScheduleAppointmentV2() {
  const route = useContext(NavigationRouteContext);
  const params: SchedulerParams | undefined = route?.params;
  // A link may bring another visit to the screen that is open.
  const model = useMemo(() => new ScheduleAppointmentModelV2(params ?? {}, route?.key), [params, route?.key]);
  useEffect(() => {
    void model.init();
    return () => model.dispose();
  }, [model]);
  useHardwareBack(() => {
    model.handleBackPress();
    return true;
  });
  return (
    <Screen invert renderHeader={() => <SchedulerHeader model={model} />}>
      <Patient model={model} />
      <Content model={model} />
    </Screen>
  );
}

interface ModelProps {
  model: ScheduleAppointmentModelV2;
}

const SchedulerHeader = observer(function SchedulerHeader({ model }: ModelProps) {
  return (
    <Header
      invert
      typoOverride={Typography.WebBodyBold}
      showBack={!model.isLoading}
      onLeftIconPress={() => model.handleBackPress()}
      centerTitle={getTitle(model)}
    />
  );
});

/** Every page says so when somebody books for a child. */
const Patient = observer(function Patient({ model }: ModelProps) {
  return model.isLoading ? null : <PatientName align="center" memberId={model.memberId} />;
});

function getTitle(model: ScheduleAppointmentModelV2): string {
  const content = Container.getInstance(Ids.Content);
  const checkIn = () => content.getString('scheduler.v2.header.check.in', 'Check-in');
  switch (model.view) {
    case 'loading':
      return '';
    case 'filters':
      return content.getString('scheduler.v2.language.header', '');
    case 'opening visit':
    case 'visit':
      if (model.appointment?.status === AppointmentStatus.Fulfilled) return '';
      if (!model.isAppointmentFollowup) return checkIn();
      return content.getString('scheduler.v2.header.followup', 'Upcoming appointment');
    case 'confirm queue':
      return checkIn();
    case 'not found':
      return '';
    default:
      return content.getString('scheduler.v2.header.title', '');
  }
}

const Content = observer(function Content({ model }: ModelProps) {
  const { view, appointment, patient } = model;
  if (typeof view === 'object') return <FailedState onRetry={() => void view.retry()} />;
  switch (view) {
    case 'loading':
      return <SchedulerLoader />;
    case 'opening visit':
    case 'visit':
      return appointment && patient ? <RegistrationProcess {...{ model, appointment, patient }} /> : null;
    case 'not found':
      return <VisitNotFound onShowVisits={() => model.showVisits()} />;
    case 'free times':
      return <Scheduler model={model} />;
    case 'filters':
      return <Filters filters={model.times.filters} onSubmit={(filters) => model.handleApplyPressFilters(filters)} />;
    case 'confirm time':
      return <ConfirmScheduledAppointment model={model} />;
    case 'confirm queue':
      return <ConfirmAppointment model={model} />;
  }
});

function VisitNotFound({ onShowVisits }: { onShowVisits: () => void }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <EmptyState
      isAlert
      illustration={<Illustration icon={CalendarX} />}
      title={content.getString('visit.not_found.title')}
      message={content.getString('visit.not_found.info')}
      action={{ title: content.getString('visit.not_found.show_visits'), onPress: onShowVisits }}
    />
  );
}

const Scheduler = observer(function Scheduler({ model }: ModelProps) {
  const content = Container.getInstance(Ids.Content);
  const hasFilters = useLaunchdarklyBoolean('scheduler-language-preference', false);
  // What led here is gone from the screen: "Reschedule", for instance.
  const title = useAccessibilityAutoFocus();
  // From now on the visit's own view is opened from here.
  useEffect(() => {
    model.referrer = 'scheduler';
  }, [model]);
  useWhenSeen(() => void model.refreshSlots());

  const { filters, scheduledItems, selectedDay, selectedSlot } = model.times;
  const showFilters = hasFilters ? () => model.showFilters() : undefined;
  return (
    <>
      {selectedDay && scheduledItems.length > 0 ? (
        <TimeSlotPicker
          model={model}
          header={
            <View style={styles.page}>
              <View style={styles.titles}>
                <Text
                  ref={title}
                  typo={Typography.H2Mobile}
                  color={Color.SchedulerTitle}
                  align="center"
                  accessibilityRole="header"
                >
                  {content.getString('scheduler.v2.screen.title', 'Schedule your video visit')}
                </Text>
                <Text typo={Typography.InfoInfo} color={Color.TextSecondary} align="center">
                  {content.getString('scheduler.v2.screen.subtitle', 'Clinician visits are 30 minutes.')}
                </Text>
              </View>
              <SectionTitle>
                {content.getString('scheduler.v2.day.picker.header.title', 'Showing availability for')}
              </SectionTitle>
              <DayPicker
                scheduledItems={scheduledItems}
                selectedItem={selectedDay}
                onItemSelect={(day) => model.handleDayItemSelect(day)}
              />
              <SectionTitle end={showFilters && <FiltersButton filters={filters} onPress={showFilters} />}>
                {content.getString('scheduler.v2.slot.picker.header.title', 'Available providers')}
              </SectionTitle>
            </View>
          }
        />
      ) : (
        <NoSlotsAvailable filters={filters} onFiltersPress={showFilters} />
      )}
      <ScreenFooter>
        {selectedSlot && (
          <ZelkButton
            title={
              model.isRescheduling
                ? content.getString('scheduler.v2.reschedule.button.title', 'Reschedule')
                : content.getString('scheduler.v2.schedule.button.title', 'Schedule')
            }
            onPress={() => void model.handleOnSchedulePress()}
          />
        )}
        <ContactCareTeamFooterText />
      </ScreenFooter>
    </>
  );
});

function SectionTitle({ children, end }: { children: ReactNode; end?: ReactNode }) {
  const borderColor = colorFromTheme(useTheme(), Color.Gray80);
  return (
    <View style={[styles.sectionTitle, { borderColor }]}>
      <Text typo={Typography.BodyMobileBold} accessibilityRole="header" style={styles.fill}>
        {children}
      </Text>
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: Spacing.inCard, paddingHorizontal: Spacing.margin, paddingTop: Spacing.underHeader },
  titles: { gap: Spacing.inGroup },
  sectionTitle: { flexDirection: 'row', alignItems: 'center', minHeight: 44, borderBottomWidth: 1 },
});
