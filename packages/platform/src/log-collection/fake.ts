import type { LogCollection, LogCollectionSettings, LogLevel } from './types';

interface Line {
  level: LogLevel;
  logger: string;
  message: string;
  data: unknown;
}

export const fakeLogCollection: { settings: LogCollectionSettings | undefined; lines: Line[] } = {
  settings: undefined,
  lines: [],
};

export const logCollection: LogCollection = {
  start: (settings) => {
    fakeLogCollection.settings = settings;
  },
  log: (level, logger, message, data) => {
    fakeLogCollection.lines.push({ level, logger, message, data });
  },
};
