/*
 * Records what is sent to the event routing service, for tests to read. Each `create` notes its
 * key and returns the same client, so the records of several clients run together. A test sets
 * `failure` to make calls fail at once, or calls `report` for an error that comes later.
 */
import type { EventRouting, EventRoutingClient, EventRoutingError } from './types';

export const fakeEventRouting = {
  writeKeys: [] as string[],
  identities: [] as Array<{ userId: string | undefined; traits: Record<string, unknown> | undefined }>,
  events: [] as Array<{ event: string; properties: Record<string, unknown> | undefined }>,
  flushes: 0,
  /** Every track and identify throws it at once. */
  failure: undefined as Error | undefined,
  /** What the newest client's error handler hears. */
  report: (_error: EventRoutingError): void => {},
};

export const eventRouting: EventRouting = {
  create: (writeKey, onError) => {
    fakeEventRouting.report = onError;
    fakeEventRouting.writeKeys.push(writeKey);
    return client;
  },
};

const client: EventRoutingClient = {
  identify: (userId, traits) => {
    // Thrown right in the call, not as a rejected promise, and before anything is recorded.
    if (fakeEventRouting.failure) throw fakeEventRouting.failure;
    fakeEventRouting.identities.push({ userId, traits });
    return Promise.resolve();
  },
  track: (event, properties) => {
    if (fakeEventRouting.failure) throw fakeEventRouting.failure;
    fakeEventRouting.events.push({ event, properties });
    return Promise.resolve();
  },
  flush: async () => {
    fakeEventRouting.flushes += 1;
  },
};
