import { resetAtLogout } from '#/utils/src/async/session-scope';

/** A link taken apart. Handlers share it, so nobody can change it. */
export interface ParsedUrl {
  /** In lower case and with its colon: "https:". */
  readonly protocol: string;
  readonly host: string;
  readonly hostname: string;
  readonly pathname: string;
  /** Of a key that stands there more than once, the first value. */
  readonly query: Readonly<Record<string, string | undefined>>;
}

const parsed = new Map<string, ParsedUrl | undefined>();

// Links may carry a sign-in code.
resetAtLogout(() => parsed.clear());

/** Every handler asks, so each link is taken apart once. Nothing for a text that is no link. */
export function cachedParseUrl(url: string): ParsedUrl | undefined {
  if (!parsed.has(url)) parsed.set(url, parse(url));
  return parsed.get(url);
}

function parse(text: string): ParsedUrl | undefined {
  if (!URL.canParse(text)) return undefined;
  const { protocol, host, hostname, pathname, searchParams } = new URL(text);
  const query = Object.freeze(Object.fromEntries([...searchParams].reverse()));
  return Object.freeze({ protocol, host, hostname, pathname, query });
}
