import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { getFollowupAppointments } from '#/scheduler-v2/src/appointments/appointment-service';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import type { Appointment } from '#/wire/src/visits';
import { BookedFollowUps } from '../../care-plan-tab/booked-follow-ups';
import type { OnLoad } from '../../visit-banner/use-first-loads';
import { useNewestRun } from '../use-newest-run';

const log = createLogger('app/src/partner-home-tab/follow-up/follow-up-visits');

/** The active member's follow-up visits that are booked. */
export const FollowUpVisits = observer(function FollowUpVisits({ onLoad }: { onLoad: OnLoad }) {
  return <PatientVisits key={memberProvider.getPatientId()} onLoad={onLoad} />;
});

function PatientVisits({ onLoad }: { onLoad: OnLoad }) {
  const loads = useNewestRun();
  const [followUps, setFollowUps] = useState<Appointment[]>([]);
  const load = useCallback(async () => {
    const isNewest = loads.start();
    try {
      const booked = await getFollowupAppointments();
      if (isNewest()) setFollowUps(booked);
    } catch (error) {
      log.error('The follow-up visits were not loaded', error);
    }
  }, [loads]);
  useWhenSeen(() => onLoad(load()));
  return <BookedFollowUps followUps={followUps} tab="home_tab" onChange={() => void load()} />;
}
