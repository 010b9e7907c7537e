import type { PageEvent, WebViewProps } from './types';

type Listeners = Pick<
  WebViewProps,
  'shouldLoad' | 'onLoadStart' | 'onLoad' | 'onLoadEnd' | 'onNavigationChange' | 'onMessage'
>;

interface PageReport {
  url: string;
  /** The page that led there, as far as it let itself be named. */
  referrer?: string;
}

const UNKNOWN = 'about:blank';

/**
 * What a browser lets the app know of a page in a frame. The page of another origin can't be watched,
 * so it reports each of its addresses itself: `{ type: 'page-address', url, referrer }`. Of a page that doesn't, the app
 * hears as "about:blank".
 */
export class EmbeddedPage {
  private readonly visited: string[] = [];
  private isLoading = true;
  private hasReported = false;

  constructor(
    private readonly appOrigin: string,
    private readonly show: (address: string) => void,
  ) {}

  /** The frame has been sent to an address; the pages before it can be gone back to. */
  open(address: string, listeners: Listeners): void {
    this.visited.push(address);
    this.start(listeners);
  }

  /** The frame has loaded a page, whose address it doesn't tell. */
  end(listeners: Listeners): void {
    if (!this.hasReported) this.passUnknown(listeners);
    this.hasReported = false;
  }

  receive({ data, origin }: { data: unknown; origin: string }, listeners: Listeners): void {
    const report = readReport(data);
    // A page speaks for its own origin only: a foreign one could claim the address with which a login ends.
    if (report && isOfOrigin(report.url, origin)) {
      // A page that goes on before it has loaded is noticed by nobody but the next one.
      if (!this.isLoading && !this.isExpected(report)) this.passUnknown(listeners);
      this.hasReported = true;
      this.moveTo(report.url, listeners);
    }
    // A page that doesn't report its address must not pass for the one that did before it.
    else if (typeof data === 'string') {
      const isReporter = new URL(this.address).origin === origin;
      listeners.onMessage?.({ data, url: isReporter ? this.address : origin });
    }
  }

  goBack(listeners: Listeners): void {
    if (this.visited.length === 1) return;
    this.visited.pop();
    this.show(this.address);
    this.start(listeners, true);
  }

  reload(listeners: Listeners): void {
    this.show(this.address);
    this.start(listeners);
  }

  private moveTo(address: string, listeners: Listeners): void {
    if (listeners.shouldLoad?.(address) === false) {
      // The page is there already, so the frame has to return to the former one.
      this.show(this.address);
      return;
    }
    if (address !== this.address) {
      // Another address than the one that was asked for is a redirect, which leaves no step in the history.
      if (this.isLoading) this.visited.pop();
      // The browser's own Back leads to a page of before, and no step leads from there to the later ones.
      const step = this.visited.indexOf(address);
      if (step !== -1) this.visited.length = step;
      this.open(address, listeners);
    }
    if (this.isLoading) this.finish(this.createEvent(), listeners);
  }

  /** Whether the page before this one is known. Back at its first page, the frame names the app itself. */
  private isExpected({ url, referrer = '' }: PageReport): boolean {
    const known = [new URL(this.address).origin, this.appOrigin];
    return url === this.address || known.some((origin) => isOfOrigin(referrer, origin));
  }

  private passUnknown(listeners: Listeners): void {
    const event = { ...this.createEvent(), url: UNKNOWN };
    listeners.onLoadStart?.({ ...event, loading: true });
    this.finish(event, listeners);
  }

  private finish(event: PageEvent, listeners: Listeners): void {
    this.isLoading = false;
    const ended = { ...event, loading: false };
    listeners.onLoad?.(ended);
    listeners.onLoadEnd?.(ended);
    listeners.onNavigationChange?.(ended);
  }

  private start(listeners: Listeners, isBackForward = false): void {
    this.isLoading = true;
    const event = this.createEvent(isBackForward);
    listeners.onLoadStart?.(event);
    listeners.onNavigationChange?.(event);
  }

  private get address(): string {
    return this.visited.at(-1) ?? UNKNOWN;
  }

  private createEvent(isBackForward = false): PageEvent {
    return { url: this.address, loading: this.isLoading, canGoBack: this.visited.length > 1, isBackForward };
  }
}

function readReport(data: unknown): PageReport | undefined {
  if (typeof data !== 'object' || data === null || !('type' in data) || data.type !== 'page-address') return undefined;
  if (!('url' in data) || typeof data.url !== 'string') return undefined;
  return { url: data.url, referrer: 'referrer' in data ? String(data.referrer) : undefined };
}

/** Sandboxed pages and addresses with an app's scheme all have the origin "null", which proves nothing. */
function isOfOrigin(address: string, origin: string): boolean {
  return origin !== 'null' && address.startsWith(`${origin}/`);
}
