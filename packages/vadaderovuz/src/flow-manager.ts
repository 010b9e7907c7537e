import type { AxiosResponse } from 'axios';
import { createService } from '#/http-client/src/create-service';
import { defineClient } from '#/http-client/src/define-client';
import { get, patch, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { FlowRecord } from '#/wire/src/visits';
import { markAsNative } from './mark-as-native';

const log = createLogger('vadaderovuz/src/flow-manager');
const client = defineClient('flow manager client', (api) => {
  markAsNative(api);
  api.interceptors.response.use(undefined, (error) => {
    log.error('The flow manager failed', error);
    throw error;
  });
});

export const initFlowManagerClient = client.init;

/** Preparations that a member goes through step by step; a flow's parent is the chat that owns it. */
export const flowManager = createService(
  {
    /** Nothing when the chat has no such flow. */
    getFlowByParent: (parent: string, flow = 'intake') =>
      get(path`/flow/${flow}/parent/${parent}`, {
        validateStatus: (status) => status < 300 || status === 404,
        read: (answer: AxiosResponse<FlowRecord>) => (answer.status === 404 ? undefined : readFlow(answer)),
      }),

    startFlow: (parent: string, flow = 'intake') => post(path`/flow/${flow}`, { parent }, { read: readFlow }),

    /** `steps` names what is done now. */
    updateFlowById: (flowId: string, steps: Record<string, true>, flow = 'intake') =>
      patch(path`/flow/${flow}/${flowId}`, { steps }, { read: readFlow }),
  },
  client.getApi,
);

/** An empty record names no next step, and would pass for a flow that is done. */
function readFlow({ data }: AxiosResponse<FlowRecord>): FlowRecord {
  if (!data?.id) throw new Error('The answer holds no flow');
  return data;
}
