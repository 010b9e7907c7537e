import { device } from '#/platform/src/device';
import { configuration } from '#/utils/src/configuration/configuration';
import { DrelmContentful } from './drelm-contentful';
import { readBundlePackage } from './seed';

/** The app's one store of content, filled with what was built into it until the content kept on the device is read. */
export const drelmContentful = new DrelmContentful({
  ...readBundlePackage(),
  gender: 'male',
  locale: device.locale,
  contentPrefix: configuration.get('ZELK_CONTENTFUL_PREFIX'),
});
