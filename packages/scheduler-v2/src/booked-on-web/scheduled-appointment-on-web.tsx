/*
 * Shows somebody who booked on the website their visit, then leads them into the intake chat.
 * Loading finds an active routine appointment and the intent named in the route, and the screen
 * shows progress, a retry or the welcome accordingly. Continuing first marks the onboarding as
 * done on the server and only then opens the chat, tied to the appointment or set to schedule a
 * visit on demand. Leaving by the header or the hardware button goes to the home tab without
 * ending the onboarding.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fetchIntent, type IntentRecord } from '#/common-components/src/clinical-search/intent-look-ups';
import { navigateToIntentChat } from '#/common-components/src/intent-search/intent-chats';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { NewestRun } from '#/utils/src/async/newest-run';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { inThisSession } from '#/utils/src/async/session-scope';
import { getCheckInTimeFrame } from '#/utils/src/dates/check-in-time-frame';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { isVideoOffered } from '#/utils/src/visits/video-offer';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { IntentType } from '#/wire/src/search';
import { type Appointment, AppointmentTypeCode, ResourceType } from '#/wire/src/visits';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { openLink } from '#/zelkui/src/links/link-handler';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { resourcesOf } from '../appointments/appointment-service';
import { APPOINTMENT_ACTIVE_STATUSES } from '../appointments/constants';
import { ClinicianInfo } from './clinician-info';

const log = createLogger('scheduler-v2/src/booked-on-web/scheduled-appointment-on-web');

interface WebBooking {
  /** Absent when the visit is no longer booked: the member is then seen by whoever is free next. */
  appointment: Appointment | undefined;
  /**
   * Null when the route names no intent. Welcome then shows no reason, and hands the chat a bare
   * intent with an empty label.
   */
  intent: IntentRecord | null;
}

/** Welcomes somebody who has booked a visit on the website, and ends their onboarding. */
function WebAppointment({ intentId = '' }: { intentId?: string }) {
  const { booking, load } = useBooking(intentId);
  // Does the same as the arrow in the header. Returning true tells React Native that the press is
  // dealt with, so its default way back does not run as well.
  useHardwareBack(() => {
    goHome();
    return true;
  });
  // The two text states and the loaded object exclude each other, so just one of the three bodies
  // is drawn. The bottom inset is off because the support footer adds it itself, which lets its
  // picture reach the edge of the screen.
  return (
    <Screen
      invert
      forceInsetBottom={false}
      backgroundColor={Color.GreyBackground}
      renderHeader={() => <Header invert showBack onLeftIconPress={goHome} />}
    >
      {booking === 'loading' && <Activity />}
      {booking === 'failed' && <FailedState onRetry={() => void load()} />}
      {typeof booking === 'object' && <Welcome {...{ booking, intentId }} />}
    </Screen>
  );
}

export const ScheduledAppointmentOnWeb = mapNavigationToProps(Routes.ScheduledAppointmentOnWeb, ['intentId'])(
  WebAppointment,
);

/**
 * Mounted only once the booking has loaded. A retry of the load unmounts it, and its button state
 * starts afresh.
 */
function Welcome({ booking: { appointment, intent }, intentId }: { booking: WebBooking; intentId: string }) {
  const [state, setState] = useState<'idle' | 'busy' | 'failed'>('idle');
  // The memo keeps one wrapped function across renders. Without it the render caused by the busy
  // state would make a new one that knows nothing of the run under way. It is remade only when the
  // booking or the intent id changes.
  const goOn = useMemo(
    () =>
      oneRunAtATime(async () => {
        // Taken before the request, to be compared after it. If the session has changed in the
        // meantime, the chat is not opened for the wrong one.
        const isSameSession = inThisSession();
        setState('busy');
        try {
          // Comes before the chat: if it fails, nothing is opened, the footer asks to try again
          // and the button works once more.
          await accountsService.postUserOnboarding(memberProvider.getPatientId() ?? '', true);
          if (isSameSession()) openIntake(appointment, intent ?? { id: intentId, label: '', type: IntentType.Intent });
          // Frees the button, also when the chat was not opened because the session had changed.
          setState('idle');
        } catch (error) {
          log.error('The onboarding of the website was not ended', error);
          setState('failed');
        }
      }),
    [appointment, intent, intentId],
  );
  const content = Container.getInstance(Ids.Content);
  // The clinician travels inside the appointment, among its contained resources. Without an
  // appointment this and the name are undefined, which picks the title for a visit on demand.
  const clinician = appointment?.contained?.find((resource) => resource?.resourceType === ResourceType.Practitioner);
  const name = clinician?.name?.[0]?.text;
  const start = parseDate(appointment?.start);
  // The pattern for dayjs comes from the content, so the form of the date can differ by language.
  const dateFormat = content.getString('scheduler.v2.scheduled_web.date');
  // The time frame is in milliseconds and is taken off the start: with a frame of 900,000, a visit
  // at 10:00 AM gives a check-in time of 09:45 AM.
  return (
    <>
      <Page>
        <Text typo={Typography.H1Mobile} align="center" accessibilityRole="header">
          {content.getString(`scheduler.v2.scheduled_web.${name ? 'title_scheduled' : 'title_demand'}`)}
        </Text>
        <ClinicianInfo
          clinicianName={name}
          clinicianPhoto={clinician?.photo?.[0]?.url}
          languageCodes={clinician?.communication?.[0]?.coding?.flatMap(({ code }) => code ?? [])}
          intentName={intent?.label}
          startDate={start ? dayjs(start).format(dateFormat) : ''}
          checkInTime={start ? dayjs(start.getTime() - getCheckInTimeFrame()).format('hh:mm A') : ''}
        />
      </Page>
      <ScreenFooter>
        {state === 'failed' && <AlertText align="center">{content.getString('common.tryagain')}</AlertText>}
        <ZelkButton
          title={content.getString('common.continue')}
          disabled={state === 'busy'}
          onPress={() => void goOn()}
        />
      </ScreenFooter>
      <Support />
    </>
  );
}

/**
 * The help line at the bottom. Its picture lies under the system's bottom inset, while the padding
 * keeps the text above it.
 */
function Support() {
  const { bottom } = useSafeAreaInsets();
  const content = Container.getInstance(Ids.Content);
  // The key type admits only the endings that exist under this prefix, so a misspelt part fails to
  // compile.
  const text = (part: KeyAfter<'accounts.onboarding.supportFooter.'>) =>
    content.getString(`accounts.onboarding.supportFooter.${part}`);
  // The address is a content text as well. When it is empty a press does nothing, and a link that
  // fails to open is only logged.
  const open = () => {
    const address = text('supportLink');
    if (address) openLink(address).catch((error) => log.warn('The support page did not open', error));
  };
  return (
    <ImageBackground
      source={require('../../assets/screen-background.png')}
      imageStyle={styles.picture}
      style={[styles.support, { paddingBottom: bottom + Spacing.inGroup }]}
    >
      <Text typo={Typography.InfoInfo}>{text('text')}</Text>
      <Touchable accessible accessibilityRole="link" style={styles.link} onPress={open}>
        <Text underline typo={Typography.InfoInfo} color={Color.FooterTextLink}>
          {text('link')}
        </Text>
      </Touchable>
    </ImageBackground>
  );
}

/**
 * Loads on mount and whenever the intent id changes, and hands out the same load for the retry
 * button.
 */
function useBooking(intentId: string) {
  const [booking, setBooking] = useState<WebBooking | 'loading' | 'failed'>('loading');
  // Made by the initializer of the state, so one instance serves all loads of this component and
  // can tell them apart.
  const [loads] = useState(() => new NewestRun());
  const load = useCallback(async () => {
    // Several loads can overlap, for instance after a change of intent. Each asks after its wait
    // whether it is still the newest, so a slow older answer does not overwrite a later one.
    const isNewest = loads.start();
    setBooking('loading');
    // The failure becomes a value here, so it passes the same check below as a result does, and
    // load itself does not reject.
    const loaded = await fetchBooking(intentId).catch((error): 'failed' => {
      log.error('Error checking scheduled appointment on web:', error);
      return 'failed';
    });
    if (isNewest()) setBooking(loaded);
  }, [loads, intentId]);
  // The cleanup runs on unmount and before a load for another intent, and drops what is still
  // under way.
  useEffect(() => {
    void load();
    return () => loads.drop();
  }, [load, loads]);
  return { booking, load };
}

/**
 * The two requests run one after the other, and if either fails the whole booking counts as
 * failed.
 */
async function fetchBooking(intentId: string): Promise<WebBooking> {
  log.info('Starting web onBoarding...');
  const patientId = memberProvider.getPatientId();
  // Only the statuses are narrowed, to booked and checked in; the empty lists leave the other
  // filters open.
  const appointments = await resourcesOf(
    getClientV1Api().getIntakeAppointments([], [], APPOINTMENT_ACTIVE_STATUSES, [], patientId),
  );
  // Takes the first match in the order of the reply, and looks only at the first coding of each
  // type.
  const appointment = appointments.find(
    ({ appointmentType }) => appointmentType?.coding?.[0]?.code === AppointmentTypeCode.Routine,
  );
  if (appointment) log.info('Web onboarding scheduled appointment found:', { appointmentId: appointment.id });
  return { appointment, intent: intentId ? await fetchIntent(intentId) : null };
}

/**
 * With an appointment the chat belongs to that visit. Without one it is told to schedule on
 * demand, and whether video can be offered.
 */
function openIntake(appointment: Appointment | undefined, intent: Parameters<typeof navigateToIntentChat>[0][0]): void {
  const visit = appointment
    ? { appointment_id: appointment.id }
    : { auto_schedule_on_demand: true, native_video_supported: isVideoOffered() };
  // The way back from the chat must not lead to a second one.
  goHome();
  navigateToIntentChat([intent], visit);
}

function goHome(): void {
  NavService.navigate(Routes.HomeTab);
}

const styles = StyleSheet.create({
  support: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: Spacing.tight,
    minHeight: 140,
    paddingHorizontal: Spacing.margin,
  },
  // In place of its own size.
  picture: { width: '100%', height: '100%' },
  link: { minHeight: 44, justifyContent: 'center' },
});
