import EventSource from 'react-native-sse';
import type { EventStream } from './types';

export const eventStream: EventStream = {
  open(url, { headers }, listeners) {
    const source = new SingleConnection(url, { headers, timeoutBeforeConnection: 0, pollingInterval: 1 });
    const close = () => {
      source.removeAllEventListeners();
      source.close();
    };
    const fail = () => {
      close();
      listeners.error();
    };
    source.addEventListener('message', ({ data }) => listeners.message(data ?? ''));
    source.addEventListener('error', fail);
    source.addEventListener('close', fail);
    return { close };
  },
};

/** The library has no event for a stream that the server ends. It only opens it again, so that attempt is the signal. */
class SingleConnection extends EventSource {
  private wasOpened = false;

  override open(): void {
    if (this.wasOpened) this.close();
    else super.open();
    this.wasOpened = true;
  }
}
