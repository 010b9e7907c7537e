import type { LogLine } from './types';

const LIMIT = 200;

/** The log collection starts late in the app's start; what was logged until then waits here. The oldest lines go first. */
export class LinesBeforeStart {
  private lines: LogLine[] = [];

  keep(line: LogLine): void {
    this.lines.push(line);
    if (this.lines.length > LIMIT) this.lines.shift();
  }

  take(): LogLine[] {
    const { lines } = this;
    this.lines = [];
    return lines;
  }
}
