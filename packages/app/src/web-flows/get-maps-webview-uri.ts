import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Environment } from '#/utils/src/configuration/environment';
import { addQueryParamToUrl } from '#/utils/src/links/add-query-param-to-url';
import { getVersion } from '#/utils/src/version/version';

/** The map of places that test for COVID. Empty where the content names none. */
export async function getMapsWebviewUri(source = 'menu'): Promise<string> {
  const isProduction = Container.getInstance(Ids.Vezodadev).getEnvironment() === Environment.PRODUCTION;
  const code = `corona.labs_${source}.url${isProduction ? '' : '.staging'}`;
  const address = Container.getInstance(Ids.Content).getField({
    type: 'config',
    code,
    name: 'textValue',
    defaultValue: '',
  });
  if (!address) return address;
  const facts = {
    userId: Container.getInstance(Ids.UserProvider).userId,
    appProvider: 'zelk',
    appVersion: getVersion(),
    deviceId: await device.uniqueId(),
  };
  return Object.entries(facts).reduce((url, [name, value]) => addQueryParamToUrl(url, name, value), address);
}
