export interface EventStreamListeners {
  message(data: string): void;
  /** The stream was refused, broke off, or was ended by the server. It is closed by then, and is not opened again. */
  error(): void;
}

export interface OpenEventStream {
  /** No listener is called afterwards. */
  close(): void;
}

/** Server-sent events, with request headers, which a browser's own client can't send. */
export interface EventStream {
  open(url: string, options: { headers: Record<string, string> }, listeners: EventStreamListeners): OpenEventStream;
}
