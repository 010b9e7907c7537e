import { useEffect } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { alerts } from '#/platform/src/alerts';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { ld } from '#/utils/src/feature-flags/ld';
import { FlowNames } from '#/utils/src/flow-manager/flow-manager-context';
import type { FlowParams } from '#/utils/src/flow-manager/stage-routes';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { useFlowStart } from '../flow-stack/use-flow-start';
import { Waiting } from '../kit/waiting';

/** Starts the identity check. A flag can put a fixed result in its place, for tests. */
function GovernmentIdScreen(params: FlowParams) {
  const override = ld.useLaunchdarklyString('persona-override', 'personaResult');
  if (override === 'pass' || override === 'fail') return <FixedResult {...params} result={override} />;
  return <Check {...params} />;
}

export const GovernmentId = mapNavigationToProps(ROUTES.GOVERNMENT_ID, ['chatId', 'memberId', 'onDone', 'onCancel'])(
  GovernmentIdScreen,
);

function Check(params: FlowParams) {
  const { state, goOn } = useFlowStart({
    name: FlowNames.MEDICAL_HISTORY_SYNC_PREP,
    params,
    // A flow whose last step needed nothing ends without a value.
    finish: async (value = true, personaResult) => {
      await params.onDone?.(value, personaResult);
    },
    waitsWhenNew: false,
  });
  return state === 'failed' ? <FailedState onRetry={goOn} /> : <Waiting />;
}

function FixedResult({ result, onDone }: FlowParams & { result: 'pass' | 'fail' }) {
  const leave = useLeaveOwnRoute();
  const end = useEvent(async () => {
    alerts.alert(`skipping persona with: ${result}`);
    try {
      await (result === 'pass' ? onDone?.(true) : onDone?.(true, false));
    } finally {
      leave();
    }
  });
  useEffect(() => void end(), []);
  return <Waiting />;
}
