import type { Status } from '../permissions/status';

export interface Position {
  coords: { latitude: number; longitude: number };
  /** Milliseconds. */
  timestamp: number;
}

/** 1: permission denied, 2: position unavailable, 3: time-out. */
export interface PositionError {
  code: 1 | 2 | 3;
  message: string;
}

export interface DeviceLocation {
  check(): Promise<Status>;
  request(): Promise<Status>;
  /** Rejects with a `PositionError`. */
  getPosition(options: { highAccuracy: boolean; timeout: number }): Promise<Position>;
}
