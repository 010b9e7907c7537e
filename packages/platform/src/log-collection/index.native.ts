import { buildConfiguration } from '#/platform/src/configuration';
import { LinesBeforeStart } from './lines-before-start';
import type { LogCollection, LogCollectionSettings, LogLine } from './types';

const early = new LinesBeforeStart();
let deliver: ((line: LogLine) => void) | undefined;

export const logCollection: LogCollection = {
  start: (settings) => {
    // Without a collection service the app runs all the same.
    connect(settings).catch(() => {});
  },
  log: (level, logger, message, data) => {
    // biome-ignore lint/suspicious/noConsole: the developer reads the app's log in the bundler's terminal.
    if (__DEV__) console[level](`[${logger}] ${message}`, ...(data === undefined ? [] : [data]));
    const line = { level, logger, message, data, at: Date.now() };
    if (deliver) deliver(line);
    else early.keep(line);
  },
};

async function connect({ token, env, version, service }: LogCollectionSettings): Promise<void> {
  const { CoreConfiguration, DdLogs, DdSdkReactNative, TrackingConsent } = await import('@datadog/mobile-react-native');
  const logsConfiguration = { customEndpoint: buildConfiguration.ZELK_LOGS_URL };
  await DdSdkReactNative.initialize(
    new CoreConfiguration(token, env, TrackingConsent.GRANTED, { version, service, logsConfiguration }),
  );
  deliver = ({ level, logger, message, data, at }) => {
    DdLogs[level](message, { logger, data, at }).catch(() => {});
  };
  early.take().forEach(deliver);
}
