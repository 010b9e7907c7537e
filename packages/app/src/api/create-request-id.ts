import { random } from '#/platform/src/random';

const FROM_1582_TO_1970 = 12_219_292_800_000n;

/** A version 1 UUID: the time in steps of 100 nanoseconds since 1582, then random bits. */
export function createRequestId(): string {
  const time = ((BigInt(Date.now()) + FROM_1582_TO_1970) * 10_000n).toString(16).padStart(15, '0');
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}${random.uuid().slice(18)}`;
}
