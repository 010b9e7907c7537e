import { buildConfiguration } from '#/platform/src/configuration';

/** The client's own lines would show a member's contexts in the console. */
const silent = { debug: () => {}, info: () => {}, warn: () => {}, error: () => {} };

export function clientOptions() {
  const address = buildConfiguration.ZELK_FLAGS_URL;
  return {
    logger: silent,
    withReasons: true,
    ...(address && { baseUri: address, streamUri: address, eventsUri: address }),
  };
}
