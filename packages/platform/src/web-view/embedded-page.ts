import type { PageEvent, WebViewProps } from './types';

type Listeners = Pick<
  WebViewProps,
  'shouldLoad' | 'onLoadStart' | 'onLoad' | 'onLoadEnd' | 'onNavigationChange' | 'onMessage'
>;

/**
 * What a browser lets the app know of a page in a frame. The page of another origin can't be watched,
 * so it reports each of its addresses itself: `{ type: 'page-address', url }`.
 */
export class EmbeddedPage {
  private readonly visited: string[] = [];
  private isLoading = true;

  constructor(private readonly show: (address: string) => void) {}

  /** The frame has been sent to an address; the pages before it can be gone back to. */
  open(address: string, listeners: Listeners): void {
    this.visited.push(address);
    this.start(listeners);
  }

  /** The frame has loaded a page, whose address it doesn't tell. */
  end(listeners: Listeners): void {
    if (!this.isLoading) return;
    this.isLoading = false;
    const event = this.createEvent();
    listeners.onLoad?.(event);
    listeners.onLoadEnd?.(event);
    listeners.onNavigationChange?.(event);
  }

  receive({ data, origin }: { data: unknown; origin: string }, listeners: Listeners): void {
    const address = readAddress(data);
    // A page speaks for its own origin only: a foreign one could claim the address with which a login ends.
    if (address !== undefined && isOfOrigin(address, origin)) this.moveTo(address, listeners);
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
      this.open(address, listeners);
    }
    this.end(listeners);
  }

  private start(listeners: Listeners, isBackForward = false): void {
    this.isLoading = true;
    const event = this.createEvent(isBackForward);
    listeners.onLoadStart?.(event);
    listeners.onNavigationChange?.(event);
  }

  private get address(): string {
    return this.visited.at(-1) ?? 'about:blank';
  }

  private createEvent(isBackForward = false): PageEvent {
    return { url: this.address, loading: this.isLoading, canGoBack: this.visited.length > 1, isBackForward };
  }
}

function readAddress(data: unknown): string | undefined {
  if (typeof data !== 'object' || data === null || !('type' in data) || data.type !== 'page-address') return undefined;
  return 'url' in data && typeof data.url === 'string' ? data.url : undefined;
}

/** Sandboxed pages and addresses with an app's scheme all have the origin "null", which proves nothing. */
function isOfOrigin(address: string, origin: string): boolean {
  return origin !== 'null' && address.startsWith(`${origin}/`);
}
