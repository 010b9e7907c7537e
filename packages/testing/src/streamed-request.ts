/** Node has no XMLHttpRequest, over which phones follow a stream. */
export class StreamedRequest {
  static readonly LOADING = 3;
  static readonly DONE = 4;
  /**
   * Every request is added when it is sent and none is removed here, so the list grows across
   * tests in one file.
   */
  static readonly sent: StreamedRequest[] = [];
  readyState = 0;
  status = 0;
  responseText = '';
  onprogress = () => {};
  onreadystatechange = () => {};
  onerror = () => {};
  private url = '';
  private readonly headers: Record<string, string> = {};
  private readonly ending = new AbortController();

  open(_method: string, url: string) {
    this.url = url;
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }

  abort() {
    this.ending.abort();
  }

  /**
   * An HTTP error status still ends in DONE; `onerror` is for a fetch that rejects, as it does
   * when aborted while pending.
   */
  async send() {
    StreamedRequest.sent.push(this);
    try {
      const response = await fetch(this.url, { headers: this.headers, signal: this.ending.signal });
      this.status = response.status;
      this.readyState = StreamedRequest.LOADING;
      const decoder = new TextDecoder();
      // The text is extended before the handlers run, so they see all that has arrived. A reply
      // without a body goes straight to DONE.
      for await (const part of response.body ?? []) {
        this.responseText += decoder.decode(part);
        this.onreadystatechange();
        this.onprogress();
      }
      this.readyState = StreamedRequest.DONE;
      this.onreadystatechange();
    } catch {
      this.onerror();
    }
  }
}
