import type { PositionError } from './types';

export function createPositionError(code: PositionError['code'], message: string): PositionError & Error {
  return Object.assign(new Error(message), { code });
}
