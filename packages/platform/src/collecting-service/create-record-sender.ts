const PAUSE = 1000;

export interface RecordSender {
  send(record: object): void;
  /** Sends at once what waits, and ends when it has arrived or was lost. */
  flush(): Promise<void>;
}

/**
 * Where a vendor's client doesn't run or isn't included: posts records to a collecting service as a JSON list, each
 * within a moment of its making. Without an address nothing is kept or sent. A batch that fails is lost: no member
 * waits for it.
 */
export function createRecordSender(getAddress: () => string | undefined): RecordSender {
  let waiting: object[] = [];

  const flush = async () => {
    const address = getAddress();
    const body = JSON.stringify(waiting);
    const isEmpty = !waiting.length;
    waiting = [];
    if (!address || isEmpty) return;
    await fetch(address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).catch(() => {});
  };

  return {
    send: (record) => {
      if (!getAddress()) return;
      if (!waiting.length) setTimeout(flush, PAUSE);
      waiting.push(record);
    },
    flush,
  };
}
