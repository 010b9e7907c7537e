import type { Status } from '../permissions/status';
import { createPositionError } from './create-position-error';
import type { DeviceLocation, Position, PositionError } from './types';

const NEW_YORK: Position = { coords: { latitude: 40.7128, longitude: -74.006 }, timestamp: 1_767_225_600_000 };

export const fakeLocation = {
  status: 'denied' as Status,
  /** What the person answers when asked. */
  answer: 'granted' as Status,
  requests: 0,
  position: NEW_YORK,
  /** Code with which finding the position fails. */
  failure: undefined as PositionError['code'] | undefined,
  reset() {
    Object.assign(fakeLocation, {
      status: 'denied',
      answer: 'granted',
      requests: 0,
      position: NEW_YORK,
      failure: undefined,
    });
  },
};

export const location: DeviceLocation = {
  check: async () => fakeLocation.status,
  async request() {
    fakeLocation.requests += 1;
    if (fakeLocation.status === 'denied') fakeLocation.status = fakeLocation.answer;
    return fakeLocation.status;
  },
  async getPosition() {
    const failure = fakeLocation.status === 'granted' ? fakeLocation.failure : 1;
    if (failure) throw createPositionError(failure, 'No position');
    return fakeLocation.position;
  },
};
