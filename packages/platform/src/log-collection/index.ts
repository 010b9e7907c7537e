import { buildConfiguration } from '#/platform/src/configuration';
import { createRecordSender } from '../collecting-service/create-record-sender';
import { LinesBeforeStart } from './lines-before-start';
import type { LogCollection, LogCollectionSettings, LogLine } from './types';

const { send } = createRecordSender(() => buildConfiguration.ZELK_LOGS_URL);
const early = new LinesBeforeStart();
let started: LogCollectionSettings | undefined;

export const logCollection: LogCollection = {
  start: (settings) => {
    started = settings;
    for (const line of early.take()) deliver(line, settings);
  },
  log: (level, logger, message, data) => {
    // biome-ignore lint/suspicious/noConsole: the developer reads the app's log in the browser's console.
    if (__DEV__) console[level](`[${logger}] ${message}`, ...(data === undefined ? [] : [data]));
    const line = { level, logger, message, data, at: Date.now() };
    if (started) deliver(line, started);
    else early.keep(line);
  },
};

function deliver(line: LogLine, { env, version, service }: LogCollectionSettings): void {
  send({ ...line, env, version, service });
}
