import { contentService } from '#/platform/src/content-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { applyChanges } from './apply-changes';
import { type ContentBundle, isContentRecord } from './content-bundle';
import { replaceValueInEntries } from './replace-value-in-entries';
import { keepNewBundle, readBundle, saveBundle } from './stored-bundle';

const log = createLogger('app/src/utils/contentful/get-bundle');

export const BUNDLE_TYPE_COMPLEMENTARY = 'BUNDLE_TYPE_COMPLEMENTARY';
export const BUNDLE_TYPE_SYNCED = 'BUNDLE_TYPE_SYNCED';

export type BundleType = typeof BUNDLE_TYPE_COMPLEMENTARY | typeof BUNDLE_TYPE_SYNCED;

type OnBundle = (bundle: ContentBundle, type: BundleType) => void;

let isSynchronising = false;

interface Options {
  /** What is in use is only brought up to date. Without it, the content kept on the device is read first. */
  inUse?: ContentBundle;
  /** What a slow phone should have done before it reads the content that the app brings along, where it has kept none. */
  beforeSeed?: Promise<unknown>;
  /** What a slow phone should have done before the service is asked. */
  beforeSynchronisation?: Promise<unknown>;
}

/**
 * Reads the content kept on the device and brings it up to date with the content service. The callback gets the first at
 * once and the second when anything has changed.
 */
export async function getBundle(
  onBundle?: OnBundle,
  { inUse, beforeSeed, beforeSynchronisation }: Options = {},
): Promise<ContentBundle> {
  const bundle = inUse ?? (await readKeptBundle(onBundle, beforeSeed));
  await beforeSynchronisation;
  if (!Container.getInstance(Ids.Vezodadev).isContentfulSync || isSynchronising) return bundle;
  isSynchronising = true;
  try {
    const synced = await synchronise(bundle);
    if (synced === bundle) return bundle;
    onBundle?.(synced, BUNDLE_TYPE_SYNCED);
    await saveBundle(synced);
    return synced;
  } catch (error) {
    log.error('Contentful/sync, error', error);
    return bundle;
  } finally {
    isSynchronising = false;
  }
}

async function readKeptBundle(
  onBundle: OnBundle | undefined,
  beforeSeed: Options['beforeSeed'],
): Promise<ContentBundle> {
  const { bundle, isNew } = await readBundle(beforeSeed);
  onBundle?.(bundle, BUNDLE_TYPE_COMPLEMENTARY);
  if (isNew) await keepNewBundle(bundle);
  return bundle;
}

async function synchronise(bundle: ContentBundle): Promise<ContentBundle> {
  const vezodadev = Container.getInstance(Ids.Vezodadev);
  const { contentfulSpace: space, contentfulPreviewToken, contentfulPreviewHost } = vezodadev;
  const isPreview = !!contentfulPreviewToken && !!contentfulPreviewHost;
  const accessToken = isPreview ? contentfulPreviewToken : vezodadev.contentfulAccessToken;
  const host = isPreview ? contentfulPreviewHost : vezodadev.contentfulHost;
  if (!accessToken || !space || !host) throw new Error('The build names no content service');
  // Of drafts the service knows no changes: they come as a whole.
  const held = isPreview ? { ...bundle, nextSyncToken: undefined } : bundle;
  const changes = await contentService.sync({ accessToken, space, host }, held.nextSyncToken);
  const entries = replaceValueInEntries(changes.entries.filter(isContentRecord), vezodadev.getPartnerType());
  return applyChanges(held, { ...changes, entries });
}
