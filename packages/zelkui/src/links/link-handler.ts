export interface LinkOptions {
  /** Asks for the in-app web view instead of the system's browser or dialler. */
  useWebview?: boolean;
  linkContentType?: string;
}

export type LinkHandler = (link: string, options: LinkOptions) => Promise<unknown>;

let defaultHandler: LinkHandler | undefined;

/** The app decides once, at its start, how links open. */
export function setDefaultLinkHandler(handler: LinkHandler): void {
  defaultHandler = handler;
}

export function hasDefaultLinkHandler(): boolean {
  return defaultHandler !== undefined;
}

export async function openLink(link: string, options: LinkOptions = {}): Promise<unknown> {
  if (!defaultHandler) throw new Error('No link handler is installed');
  return defaultHandler(link, options);
}
