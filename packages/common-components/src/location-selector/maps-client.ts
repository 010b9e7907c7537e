import { type ClientSettings, createHttpClient, type HttpClient } from '#/http-client/src/create-http-client';

let proxy: ClientSettings | undefined;

export function initMapsProxy(settings: ClientSettings): void {
  proxy = settings;
}

/** A client for one path of the maps proxy, such as "/google-maps-proxy". */
export function createClient(path: string): { client: HttpClient } {
  if (!proxy) throw new Error('The maps proxy should be initialized before access');
  return { client: createHttpClient({ ...proxy, baseUrl: `${proxy.baseUrl}${path}` }) };
}
