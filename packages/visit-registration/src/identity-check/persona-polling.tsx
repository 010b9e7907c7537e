/*
 * Polls for the verdict while the screen has focus and turns it into the next move of whichever
 * flow it stands in. In the registration a pass completes two stages and a failure opens the
 * support screen. In the medical history flow a pass opens the lookup with the verified details,
 * and a failure ends the flow.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES as SYNC, PRE_VISIT_PREP_ROUTES as VISIT } from '#/services/src/routes';
import { NewestRun } from '#/utils/src/async/newest-run';
import { expectVerdict } from '#/utils/src/flow-manager/due-verdict';
import { FlowNames, useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { openStage } from '#/utils/src/flow-manager/open-stage';
import { toPatientDetails } from '#/utils/src/flow-manager/stage-views';
import type { IdentityVerification } from '#/wire/src/accounts';
import { useIsHistorySync } from '../flow-stack/use-is-history-sync';
import { useSubmission } from '../kit/use-submission';
import { Waiting } from '../kit/waiting';
import { pollVerification } from './poll-verification';

/** Waits for the vendor's verdict, which follows a while after the member has shown everything. */
function PollingScreen({ sandbox }: { sandbox?: boolean }) {
  const flow = useFlowManager();
  const isHistorySync = useIsHistorySync();
  const isFocused = useIsFocused();
  // Kept in state so that one instance lasts as long as the screen: the polling effect and the
  // cleanup on unmount must share it.
  const [sequences] = useState(() => new NewestRun());
  const [, submit] = useSubmission();

  const passInRegistration = async () => {
    await flow.completeStage('government-id');
    await flow.completeStage('selfie');
    await flow.nextStage();
  };

  // Opens the lookup directly instead of asking for the next stage, since the verified details
  // have to go along. The tracking call is not awaited and does not hold this up.
  const passInHistorySync = async (verification: IdentityVerification) => {
    await flow.completeStage('government-id');
    void Container.getInstance(Ids.Analytics).track(EventTemplateNames.IDENTITY_CONFIRMED, {
      reference_id: Container.getInstance(Ids.UserProvider).userId,
      status: 'completed',
      check_type: 'government_id',
      step_name: 'med_history',
    });
    openStage(SYNC.EPIC_LOOKUP, toPatientDetails(verification));
  };

  // There is no failure screen in this flow: its stages are completed and the caller gets
  // `onDone(true, false)`.
  const failInHistorySync = async () => {
    await flow.completeAllStages(FlowNames.MEDICAL_HISTORY_SYNC_PREP);
    await flow.onDone(true, false);
  };

  // Going through `useEvent` keeps this out of the effect's dependencies, so a render does not
  // restart the polling. An undefined `passed` means failed or undecided.
  const act = useEvent((passed: IdentityVerification | undefined) => {
    expectVerdict(flow.getChatId(), false);
    if (isHistorySync) void submit(() => (passed ? passInHistorySync(passed) : failInHistorySync()));
    else if (passed) void submit(passInRegistration);
    else openStage(VISIT.PERSONA_FAILURE);
  });

  useEffect(() => {
    if (!isFocused) return;
    // Every return of focus begins a new run with its own four questions. A late answer to an
    // older run is then dropped, so two runs cannot both act.
    const isNewest = sequences.start();
    const onVerdict = (passed: IdentityVerification | undefined) => {
      if (isNewest()) act(passed);
    };
    // Losing focus clears the pending timer only. An answer already under way still counts unless
    // a newer run has begun or the screen is gone.
    return pollVerification({ chatId: flow.getChatId(), sandbox, onVerdict }).stop;
  }, [isFocused, flow, sandbox, sequences]);

  // Whoever has closed the flow is not led back into it.
  useEffect(() => () => sequences.drop(), [sequences]);

  return <Waiting />;
}

export const PersonaPolling = mapNavigationToProps(
  [VISIT.PERSONA_POLLING, SYNC.PERSONA_POLLING],
  ['sandbox'],
)(PollingScreen);
