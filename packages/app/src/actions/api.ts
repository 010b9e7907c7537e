import { CALL_API_NEW } from '../store/action-types';
import { defineAction } from '../store/define-action';

export interface ApiCall {
  /** Types of the actions that follow: start, success, failure. */
  states: readonly [start: string, success: string, failure: string];
  /** Name of the client's operation. */
  fnName: string;
  /** A single value that is no list counts as one argument. */
  args?: unknown;
  /** The main backend when it is not the identity service. */
  source?: 'identity';
  /** Comes back as the last argument of the event that tells the outcome. */
  requestId?: string;
  /** This and any further field go along in the start action, for the reducers. */
  payload?: unknown;
  [field: string]: unknown;
}

/** Has a worker call the backend. */
export const callApiNew = defineAction(CALL_API_NEW, (call: ApiCall) => ({ ...call, args: call.args ?? [] }));

export const callStart = <Fields extends object>(type: string, fields: Fields) => ({ ...fields, type });

export const callSuccess = (type: string, result: unknown) => ({ type, result });

export const callFailure = (type: string, error: unknown) => ({ type, error });
