import { type ClientSettings, createHttpClient, type HttpClient } from './create-http-client';

/** A service's one client, which start-up creates. A second `init` gives the existing client and changes nothing. */
export function defineClient(name: string, prepare?: (client: HttpClient) => void) {
  let client: HttpClient | undefined;
  return {
    init(settings: ClientSettings): HttpClient {
      client ??= createHttpClient(settings, prepare);
      return client;
    },
    getApi(): HttpClient {
      if (!client) throw new Error(`${name} should be initialized before access`);
      return client;
    },
  };
}
