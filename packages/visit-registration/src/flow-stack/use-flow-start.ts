import { NavigationContext, NavigationRouteContext } from '@react-navigation/core';
import { useContext, useEffect, useState } from 'react';
import { isRouteOpen, leaveOwnStack } from '#/navigation/src/leave-own-route';
import { listenToReturn } from '#/navigation/src/listen-to-return';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { type FlowEnd, type FlowNames, useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import type { FlowParams } from '#/utils/src/flow-manager/stage-routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { takeUpFlow } from './take-up-flow';

const log = createLogger('visit-registration/src/flow-stack/use-flow-start');

interface FlowStart {
  /** "ready" once the member is to press the button that opens the first step. */
  state: 'busy' | 'ready' | 'failed';
  /** Also tries again what failed. */
  goOn: () => Promise<void>;
}

interface FlowToStart {
  name: FlowNames;
  params: FlowParams;
  finish: FlowEnd;
  /** Whether a flow that was just started waits for the member. One that existed goes on by itself. */
  waitsWhenNew: boolean;
}

/** For the first screen of a flow's stack. */
export function useFlowStart({ name, params, finish, waitsWhenNew }: FlowToStart): FlowStart {
  const manager = useFlowManager();
  const navigation = useContext(NavigationContext);
  const routeKey = useContext(NavigationRouteContext)?.key;
  const [state, setState] = useState<FlowStart['state']>('busy');

  const load = async () => {
    setState('busy');
    try {
      const isExisting = await takeUpFlow(manager, {
        name,
        chatId: params.chatId ?? '',
        memberId: params.memberId,
        finish,
        cancel: (hasFailed) => params.onCancel?.(hasFailed),
        leave: () => leaveOwnStack(routeKey),
      });
      if (!routeKey || !isRouteOpen(routeKey)) return;
      if (isExisting || !waitsWhenNew) await manager.nextStage();
      else setState('ready');
    } catch (error) {
      log.error('The flow was not loaded', error);
      setState('failed');
    }
  };

  const loadAtFirst = useEvent(load);
  useEffect(() => void loadAtFirst(), []);

  // Back from a step the member goes on by hand.
  useEffect(() => navigation && listenToReturn(navigation, () => setState('ready')), [navigation]);

  // By now the flow exists. Read anew, it also ends where every step is done but the caller could not be told.
  return { state, goOn: load };
}
