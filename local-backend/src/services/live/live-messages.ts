import { clock } from '../../core/clock';
import { seeded } from '../../core/seeded';

export interface LiveMessage {
  /** Microseconds since 1970, unlike for any two messages. A client asks for what came after the newest that it has. */
  token: number;
  channel: string;
  message: unknown;
  publishedAt: number;
}

/** In milliseconds. */
const KEPT_FOR = 20 * 60 * 1000;

const messages = seeded<LiveMessage[]>(() => []);
const waiting = new Set<() => void>();
const followers = new Set<(message: LiveMessage) => void>();
let newest = 0;

/** Kept for a while also where nobody listens: who was away for a moment gets it on return. */
export function pushLiveMessage(channel: string, message: unknown): void {
  const published = { token: nextToken(), channel, message, publishedAt: clock.now() };
  messages.current.push(published);
  for (const wake of [...waiting]) wake();
  for (const follow of followers) follow(published);
}

/** For an app in the same process, which holds no request open. */
export function followLiveMessages(follow: (message: LiveMessage) => void): void {
  followers.add(follow);
}

/** Time goes on over a reset, so that clients which stay connected miss nothing. */
export function nextToken(): number {
  newest = Math.max(newest + 1, Date.now() * 1000);
  return newest;
}

/** What came on the channels after the token; waits for something to come, and ends empty-handed with the request or in time. */
export async function messagesAfter(
  token: number,
  channels: string[],
  request: AbortSignal,
  longestWait: number,
): Promise<LiveMessage[]> {
  const end = AbortSignal.any([request, endsAfter(longestWait)]);
  const isKept = ({ publishedAt }: LiveMessage) => clock.now() - publishedAt < KEPT_FOR;
  const isNews = (message: LiveMessage) => message.token > token && channels.includes(message.channel);
  for (;;) {
    const found = messages.current.filter((message) => isNews(message) && isKept(message));
    if (found.length || end.aborted) return found;
    await new Promise<void>((resolve) => {
      const wake = () => {
        waiting.delete(wake);
        end.removeEventListener('abort', wake);
        resolve();
      };
      waiting.add(wake);
      end.addEventListener('abort', wake);
    });
  }
}

/** The timer holds it. Node collects an `AbortSignal.timeout` that only `AbortSignal.any` knows, and it never ends. */
function endsAfter(milliseconds: number): AbortSignal {
  const end = new AbortController();
  setTimeout(() => end.abort(), milliseconds).unref();
  return end.signal;
}
