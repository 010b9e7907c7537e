/**
 * The pages that a web view has been to since it began. A result that stands in an address is worth no more than the
 * pages that led there: any page can send the view to any address.
 */
export class PageTrail {
  private readonly start: string;
  private hasBegun = false;
  private isAtTrusted = false;
  /** Whether a page of others has been shown. */
  hasStrayed = false;

  constructor(
    start: string,
    private readonly isTrusted: (host: string) => boolean,
  ) {
    this.start = hrefOf(start);
  }

  /** Call it with every address that the view reports. */
  arriveAt(address: string): void {
    const host = URL.canParse(address) ? new URL(address).host : '';
    // Until its first page has begun to load, a view may report the empty one that it was made with.
    if (!host && !this.hasBegun) return;
    this.hasBegun = true;
    // Behind an address without a host stands a page that nobody answers for, or one that did not report itself.
    this.isAtTrusted = !!host && this.isTrusted(host);
    if (!this.isAtTrusted) this.hasStrayed = true;
  }

  /**
   * What a result in the address is worth, at which the view has arrived. A trusted address that a page of others may have
   * led to is spoilt: it takes a new start. One of others means nothing, and neither does that with which the view began.
   */
  judge(address: string): 'counts' | 'spoilt' | 'means nothing' {
    if (!this.isAtTrusted || hrefOf(address) === this.start) return 'means nothing';
    return this.hasStrayed ? 'spoilt' : 'counts';
  }
}

function hrefOf(address: string): string {
  return URL.canParse(address) ? new URL(address).href : address;
}
