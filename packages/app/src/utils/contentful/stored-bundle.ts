import { files } from '#/platform/src/files';
import { keyValueStore } from '#/platform/src/key-value-store';
import { configuration } from '#/utils/src/configuration/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';
import { mergeRecords } from './apply-changes';
import { type ContentBundle, isContentBundle } from './content-bundle';
import { readBundlePackage } from './seed';
import { seedId } from './seed-id';

const log = createLogger('app/src/utils/contentful/stored-bundle');
const FILE = `${files.documentsFolder}/contentful-bundle.json`;
/** Ends in a blank, and installed apps hold it so. */
const SEED_INSTALL_ID = 'drelm/AsyncStorage/PREVIOUS_SEED_BUNDLE_INSTALL_ID ';

/** Names the content that the app brings along and the service that renews it: another one refuses its token. */
function getInstallId(): string {
  const service = ['ZELK_CONTENTFUL_HOST', 'ZELK_CONTENTFUL_SPACE', 'ZELK_CONTENTFUL_PREVIEW_HOST'];
  return [seedId, ...service.map((key) => configuration.get(key))].join(' ');
}

/**
 * The content kept on the device. What a new version of the app brings along takes the place of older words, and has all
 * content fetched anew, as has a change of the content service; until that succeeds, the app keeps the rest of what it had.
 */
export async function readBundle(beforeSeed?: Promise<unknown>): Promise<{ bundle: ContentBundle; isNew?: boolean }> {
  const kept = await readKept();
  const seedBefore = await keyValueStore.getItem(SEED_INSTALL_ID).catch(() => null);
  if (kept && seedBefore === getInstallId()) return { bundle: kept };
  if (!kept) await beforeSeed;
  const brought = await readAssetPackage();
  if (!brought) return { bundle: kept ?? readBundlePackage() };
  if (!kept) return { bundle: brought, isNew: true };
  const [entries, assets] = [mergeRecords(kept.entries, brought.entries), mergeRecords(kept.assets, brought.assets)];
  return { bundle: { entries, assets }, isNew: true };
}

/** What this version has brought along isn't read again at the next start. */
export async function keepNewBundle(bundle: ContentBundle): Promise<void> {
  try {
    await saveBundle(bundle);
    await keyValueStore.setItem(SEED_INSTALL_ID, getInstallId());
  } catch (error) {
    log.error('The content could not be kept on the device', error);
  }
}

/** All content that the app brings along. A browser fetches it over the network; when that fails, the next start tries again. */
export async function readAssetPackage(): Promise<ContentBundle | undefined> {
  try {
    return await (await import('./complete-seed')).completeSeed();
  } catch (error) {
    log.warn("can't get file for path", error);
    return undefined;
  }
}

async function readKept(): Promise<ContentBundle | undefined> {
  try {
    const bundle: unknown = (await files.exists(FILE)) ? JSON.parse(await files.readText(FILE)) : undefined;
    return isContentBundle(bundle) ? bundle : undefined;
  } catch (error) {
    log.warn('The content on the device is damaged', error);
    return undefined;
  }
}

/** By way of a second file, so that no reader finds half a bundle. */
export async function saveBundle(bundle: ContentBundle): Promise<void> {
  await files.writeText(`${FILE}.tmp`, JSON.stringify(bundle));
  await files.move(`${FILE}.tmp`, FILE);
}
