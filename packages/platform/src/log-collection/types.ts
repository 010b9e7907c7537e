export type LogLevel = 'debug' | 'info' | 'warn' | 'error';

export interface LogLine {
  level: LogLevel;
  logger: string;
  message: string;
  data: unknown;
  /** Milliseconds since 1970. */
  at: number;
}

export interface LogCollectionSettings {
  token: string;
  env: string;
  version: string;
  service: string;
}

export interface LogCollection {
  start(settings: LogCollectionSettings): void;
  /** Kept until the start and sent then, a bounded number of lines. */
  log(level: LogLevel, logger: string, message: string, data?: unknown): void;
}
