/*
 * Sends identities and events to one analytics sink, "routing", which all clients that are created
 * here share.
 */
import { analyticsSink } from '../collecting-service/analytics-sink';
import type { EventRouting } from './types';

const { send, flush } = analyticsSink('routing');

export const eventRouting: EventRouting = {
  create: () => ({
    identify: async (userId, traits) => send({ type: 'identify', userId, traits }),
    track: async (event, properties) => send({ type: 'track', event, properties }),
    flush,
  }),
};
