import type { AnalyticsProperties } from '#/services/src/contracts/analytics';

export interface LoggerPayload {
  /** The event's own parameters with the default ones. */
  defaultPayload: AnalyticsProperties;
  /** What the events of a session share. */
  basicPayload: AnalyticsProperties;
}

/** One service that receives analytics. It picks what it takes and gives it its own form. */
export interface Logger {
  logEvent?(name: string, payload: LoggerPayload): Promise<void>;
  setUserIdentity?(id: string | null, traits?: AnalyticsProperties): Promise<void>;
}

/** Hands each event to every logger. None waits for another, and none keeps another from its event by failing. */
export class EventLogger {
  private readonly loggers: Logger[] = [];

  /** Returns the logger's place in the list. */
  addLogger(logger: Logger): number {
    return this.loggers.push(logger) - 1;
  }

  async logEvent(name: string, payload: LoggerPayload): Promise<void> {
    await Promise.all(this.loggers.map(async (logger) => logger.logEvent?.(name, payload)));
  }

  async setUserIdentity(id: string | null, traits?: AnalyticsProperties): Promise<void> {
    await Promise.all(this.loggers.map(async (logger) => logger.setUserIdentity?.(id, traits)));
  }
}
