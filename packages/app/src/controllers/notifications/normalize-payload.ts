import type { PushNotification } from '#/platform/src/push-notifications/types';

/** What a notification says, wherever its sender put it. */
export type Payload = Record<string, unknown>;

/** The app's own data counts before that of a local notification, and both before the sender's. */
export function normalizePayload({ data }: PushNotification): Payload {
  const payload = asRecord(data.drelmData) ?? asRecord(data.notificationLaunchData) ?? asRecord(data.data) ?? data;
  const message = typeof payload.payload === 'string' ? parse(payload.payload) : undefined;
  return message === undefined ? payload : { ...payload, message };
}

/** On Android all values of a push are texts. */
export function asRecord(value: unknown): Payload | undefined {
  const record = typeof value === 'string' ? parse(value) : value;
  return typeof record === 'object' && record !== null && !Array.isArray(record) ? { ...record } : undefined;
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
