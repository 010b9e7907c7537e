import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import {
  type FlowCancel,
  type FlowEnd,
  type FlowManagerContextType,
  FlowNames,
} from '#/utils/src/flow-manager/flow-manager-context';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('visit-registration/src/flow-stack/take-up-flow');

const FAILURES: Record<FlowNames, string> = {
  [FlowNames.INTAKE]: 'Error loading visit prep flow - retrying',
  [FlowNames.MEDICAL_HISTORY_SYNC_PREP]: 'Error loading medical history flow - retrying',
};

interface Flow {
  name: FlowNames;
  chatId: string;
  memberId: string | undefined;
  /** Tells the caller. False keeps the screens open: the last step can then be sent once more. */
  finish: FlowEnd;
  cancel: FlowCancel;
  /** Closes the flow's screens, which leads back to whatever opened them. */
  leave: () => void;
}

/** Finds the chat's flow or starts one, with one more try. Says whether there was one. */
export async function takeUpFlow(manager: FlowManagerContextType, flow: Flow): Promise<boolean> {
  let hasEnded = false;
  const end = (tell: () => unknown) => {
    if (hasEnded) return;
    hasEnded = true;
    try {
      tell();
    } finally {
      flow.leave();
    }
  };

  const onDone = oneRunAtATime(async (...results: Parameters<FlowEnd>) => {
    if (!hasEnded && (await flow.finish(...results)) !== false) end(() => undefined);
  });
  const activate = () =>
    manager.activate(flow.chatId, flow.name, onDone, (failed) => end(() => flow.cancel(failed)), flow.memberId);
  const { isExistingFlow } = await activate().catch((error) => {
    log.error(FAILURES[flow.name], error);
    return activate();
  });
  return isExistingFlow;
}
