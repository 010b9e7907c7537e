import { NavigationRouteContext } from '@react-navigation/core';
import { useContext, useRef, useState } from 'react';
import { isRouteOpen } from '#/navigation/src/leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { showErrorWithBottomSheet } from './show-error-with-bottom-sheet';

const log = createLogger('visit-registration/src/kit/use-submission');

/**
 * Whether the screen is sending, and the way to send. A press during a submission does nothing; a failed one keeps the
 * screen as it is and says so, unless the member has left meanwhile. The log tells of it as `failure`.
 */
export function useSubmission(
  failure = 'A step was not completed',
  explain = explainFailure,
): [isBusy: boolean, submit: (task: () => Promise<unknown>) => Promise<void>] {
  const [isBusy, setBusy] = useState(false);
  const isRunning = useRef(false);
  const routeKey = useContext(NavigationRouteContext)?.key;
  const submit = async (task: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await task();
    } catch (error) {
      log.error(failure, error);
      if (!routeKey || isRouteOpen(routeKey)) explain();
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  };
  return [isBusy, submit];
}

function explainFailure(): void {
  const content = Container.getInstance(Ids.Content);
  showErrorWithBottomSheet(
    content.getString('visit.intake.server_error.body'),
    content.getString('visit.intake.server_error.support'),
  );
}
