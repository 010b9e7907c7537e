/** No entry or removal takes this long. */
const PATIENCE = 1500;

interface Wait {
  promise: Promise<void>;
  resolve: () => void;
}

/**
 * The canvas waits for a row to come in or to leave. A row outside the list's window, or on a hidden tab, is not drawn
 * and never says so; the chat must go on without it.
 */
export class RowWaits {
  private readonly running = new Map<string, { resolve: () => void; timer: ReturnType<typeof setTimeout> }>();
  private isClosed = false;

  start(runtimeId: string): Wait {
    this.running.get(runtimeId)?.resolve();
    let resolve = () => {};
    if (this.isClosed) return { promise: Promise.resolve(), resolve };
    const promise = new Promise<void>((end) => {
      const timer = setTimeout(() => resolve(), PATIENCE);
      resolve = () => {
        clearTimeout(timer);
        if (this.running.get(runtimeId)?.timer === timer) this.running.delete(runtimeId);
        end();
      };
      this.running.set(runtimeId, { resolve, timer });
    });
    return { promise, resolve };
  }

  leaveToRow(runtimeId: string): void {
    clearTimeout(this.running.get(runtimeId)?.timer);
  }

  endAll(): void {
    for (const { resolve } of [...this.running.values()]) resolve();
  }

  close(): void {
    this.isClosed = true;
    this.endAll();
  }
}
