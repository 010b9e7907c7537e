import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { awaited } from '#/testing/src/settle';
import { type Settlement, settleOnce } from '#/utils/src/async/settle-once';

type Reply = unknown;

/** The app's network in the test's hand: which replies come, and when. */
export const network = {
  isDown: false,
  /** By path. Others are answered with an empty record. */
  replies: {} as Record<string, Reply>,
  requests: [] as string[],
  /** Paths that fail, while the others are answered. */
  refused: new Set<string>(),
  held: new Map<string, Settlement<void>>(),

  /** Keeps back the replies of a path until the returned function is called. */
  hold(path: string): () => void {
    const release = settleOnce<void>();
    network.held.set(path, release);
    return () => {
      network.held.delete(path);
      release.resolve();
    };
  },

  reset(replies: Record<string, Reply> = {}): void {
    for (const release of network.held.values()) release.resolve();
    Object.assign(network, { isDown: false, replies, requests: [], refused: new Set(), held: new Map() });
  },
};

// Clients take over the adapter when they are made.
axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const path = (config.url ?? '').replace(/\?.*/, '');
  network.requests.push(path);
  await network.held.get(path)?.promise;
  return awaited(async () => {
    if (network.isDown || network.refused.has(path)) throw new AxiosError('Network Error', 'ERR_NETWORK', config);
    return { data: network.replies[path] ?? {}, status: 200, statusText: '', headers: {}, config };
  });
};
