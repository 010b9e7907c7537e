import { files } from '#/platform/src/files';
import { keyValueStore } from '#/platform/src/key-value-store';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type ContentBundle, isContentBundle } from './content-bundle';
import { seed } from './seed';

const log = createLogger('app/src/utils/contentful/stored-bundle');
const FILE = `${files.documentsFolder}/contentful-bundle.json`;
/** Ends in a blank, and installed apps hold it so. */
const SEED_INSTALL_ID = 'drelm/AsyncStorage/PREVIOUS_SEED_BUNDLE_INSTALL_ID ';

/** The content kept on the device. The seed replaces it when it is damaged, and when the app brings a new one. */
export async function readBundle(): Promise<ContentBundle> {
  try {
    if ((await keyValueStore.getItem(SEED_INSTALL_ID)) === seed.installId && (await files.exists(FILE))) {
      const bundle: unknown = JSON.parse(await files.readText(FILE));
      if (isContentBundle(bundle)) return bundle;
    }
  } catch (error) {
    log.warn('The content on the device is damaged', error);
  }
  try {
    await saveBundle(seed);
    await keyValueStore.setItem(SEED_INSTALL_ID, seed.installId);
  } catch (error) {
    log.error('The content could not be kept on the device', error);
  }
  return seed;
}

/** By way of a second file, so that no reader finds half a bundle. */
export async function saveBundle(bundle: ContentBundle): Promise<void> {
  await files.writeText(`${FILE}.tmp`, JSON.stringify(bundle));
  await files.move(`${FILE}.tmp`, FILE);
}
