/*
 * Runs the backend operation that an action names, on the identity client or the general one, and
 * reports back with the three action types that the caller supplied. The store hears the outcome
 * only while the session that made the call lasts; the event goes out in either case.
 */
import { api } from '#/drelmpy-http-api-client/src/api';
import { inThisSession } from '#/utils/src/async/session-scope';
import { Emitter } from '#/utils/src/events/events';
import { callApiNew, callFailure, callStart, callSuccess } from '../actions/api';
import { identity } from '../api/identity';
import type { Worker } from './worker';

/** Calls the backend for an action, and tells the outcome as an action and as an event of the same name. */
export const executeApiNew: Worker = (startListening) => {
  startListening({
    actionCreator: callApiNew,
    async effect({ type, states, fnName, args, source, ...fields }, { dispatch }) {
      const [start, success, failure] = states;
      // Taken before the wait, so that it stands for the session of the call and not for that of
      // the reply.
      const isSameSession = inThisSession();
      dispatch(callStart(start, fields));
      try {
        // A lone value 5 becomes operation(5), while [1, 2] becomes operation(1, 2); an operation
        // whose only argument is an array needs it nested.
        const result = await call(source === 'identity' ? identity : api, fnName, Array.isArray(args) ? args : [args]);
        if (isSameSession()) dispatch(callSuccess(success, result));
        Emitter.emit(success, fields.requestId);
      } catch (error) {
        if (isSameSession()) dispatch(callFailure(failure, error));
        Emitter.emit(failure, fields.requestId);
      }
    },
  });
};

async function call(client: object, name: string, args: unknown[]): Promise<unknown> {
  const operation: unknown = Reflect.get(client, name);
  if (typeof operation !== 'function') throw new Error(`No operation of the backend is called ${name}`);
  // Called without the client as its this, so an operation must not depend on it.
  return operation(...args);
}
