import { getHeaders } from '#/app/src/api/get-headers';
import { createHttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { serveOnFreePort } from '../../../local-backend/src/serve-on-free-port';
import type { Figure } from '../figure';
import { ratio } from '../ratio';

const REQUESTS = 20;

/** What the common headers add to a request. */
export const requestHeaders: Figure = {
  name: 'a request with its headers',
  aim: '1.2',
  async measure() {
    const backend = await serveOnFreePort();
    configuration.set('ZELK_LAMBDAS_URL', `${backend.url}/lambdas`);
    Container.registerProvider(Ids.Vezodadev, () => new Vezodadev(), { lifetime: 'singleton' });
    provideService(Ids.Analytics, { shouldOverrideGeo: async () => false });
    // The store's first state needs it.
    provideContent();
    await import('#/app/src/store/store');

    const client = createHttpClient({});
    const clientWithHeaders = createHttpClient({ getHeaders });
    const address = `${backend.url}/main/gosv`;
    const inARow = (work: () => Promise<unknown>) => async () => {
      for (let done = 0; done < REQUESTS; done += 1) await work();
    };
    const bare = inARow(() => client.get(address));
    const whole = await ratio(
      inARow(() => clientWithHeaders.get(address)),
      bare,
    );
    const gathering = await ratio(inARow(getHeaders), bare);
    backend.close();
    return `${whole} times a bare request; gathering them takes ${gathering}, sending and reading them the rest`;
  },
};

if (require.main === module) void requestHeaders.measure().then(console.log);
