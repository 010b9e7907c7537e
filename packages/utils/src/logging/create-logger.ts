import { logCollection } from '#/platform/src/log-collection';
import type { LogLevel } from '#/platform/src/log-collection/types';
import { describeError } from './describe-error';

/** Plain values and records of them: never a token, code, password or health answer. */
interface Fields {
  [name: string]: string | number | boolean | null | undefined | Fields;
}

export interface Logger {
  debug(message: string, fields?: Fields): void;
  info(message: string, fields?: Fields): void;
  warn(message: string, error?: unknown, fields?: Fields): void;
  error(message: string, error?: unknown, fields?: Fields): void;
}

/** One a source file, named by its path: `createLogger('utils/src/locale/fetch-geo')`. */
export function createLogger(name: string): Logger {
  const plain = (level: LogLevel) => (message: string, fields?: Fields) =>
    logCollection.log(level, name, message, fields);
  const failure = (level: LogLevel) => (message: string, error?: unknown, fields?: Fields) =>
    logCollection.log(level, name, message, error === undefined ? fields : { ...fields, error: describeError(error) });
  return { debug: plain('debug'), info: plain('info'), warn: failure('warn'), error: failure('error') };
}
