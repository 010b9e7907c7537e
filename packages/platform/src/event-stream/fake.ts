/*
 * Keeps every opened stream in a list instead of connecting, so that a test can look at its
 * address and headers, send it data, or break it off.
 */
import type { EventStream, EventStreamListeners } from './types';

interface FakeStream {
  url: string;
  headers: Record<string, string>;
  listeners: EventStreamListeners;
  isClosed: boolean;
}

export const fakeEventStream = {
  /** All that were opened, oldest first. */
  streams: [] as FakeStream[],
  /** To every open stream. */
  push(data: string): void {
    for (const { listeners } of openStreams()) listeners.message(data);
  },
  breakOff(): void {
    for (const stream of openStreams()) {
      // Closed before the listener hears of it, as the real one is. A stream that the listener
      // opens in reply isn't broken off too, since the loop runs over a filtered copy.
      stream.isClosed = true;
      stream.listeners.error();
    }
  },
};

export const eventStream: EventStream = {
  open(url, { headers }, listeners) {
    const stream = { url, headers, listeners, isClosed: false };
    fakeEventStream.streams.push(stream);
    return {
      close: () => {
        stream.isClosed = true;
      },
    };
  },
};

function openStreams(): FakeStream[] {
  return fakeEventStream.streams.filter(({ isClosed }) => !isClosed);
}
