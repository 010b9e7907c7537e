import { clientOptions } from './client-options';
import { createFlagClient } from './create-flag-client';

export const featureFlagClient = createFlagClient(async (mobileKey, context, timeout) => {
  const { createClient } = await import('@launchdarkly/js-client-sdk');
  globalThis.fetch = refusesWithoutFlags(globalThis.fetch);
  const client = createClient(mobileKey, context, { ...clientOptions(), streaming: true, fetchGoals: false });
  return {
    reader: client,
    started: client.start({ timeout }),
    identify: (next) => client.identify(next, { sheddable: true }),
  };
});

/** Where the client asks for all flags at once. */
const ALL_FLAGS = '/sdk/evalx/';

/**
 * An answer that holds no flags, `null` for instance, makes the client throw where nobody can catch it, and wait for
 * ever. It takes no other way to fetch than the page's, so there such an answer becomes a failed one; then it asks again.
 */
function refusesWithoutFlags(fetch: typeof globalThis.fetch): typeof globalThis.fetch {
  return async (request, options) => {
    const response = await fetch(request, options);
    if (!response.ok || !String(request).includes(ALL_FLAGS)) return response;
    const flags: unknown = await response
      .clone()
      .json()
      .catch(() => undefined);
    return flags && typeof flags === 'object' ? response : new Response(null, { status: 502 });
  };
}
