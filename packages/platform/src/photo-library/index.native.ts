import type { ImagePickerAsset } from 'expo-image-picker';
import { keyValueStore } from '#/platform/src/key-value-store';
import { files } from '../files';
import type { PhotoLibrary } from './types';

const ASKED_BY = 'photo-asked-by';

export const photoLibrary: PhotoLibrary = {
  async pick({ longestSide, askedBy }) {
    const asset = (await takeLost(askedBy)) ?? (await launch(askedBy));
    return asset && toPickedPhoto(asset, longestSide);
  },
};

async function launch(askedBy: string | undefined): Promise<ImagePickerAsset | undefined> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  if (askedBy) await keyValueStore.setItem(ASKED_BY, askedBy).catch(() => undefined);
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  return assets?.[0];
}

/**
 * Android may end the app while the library is open, and keeps the photo for the app that it starts anew. Whoever asks
 * first takes it out, so that it reaches nobody but the one that had asked for it.
 */
async function takeLost(askedBy: string | undefined): Promise<ImagePickerAsset | undefined> {
  const { getPendingResultAsync } = await import('expo-image-picker');
  const [result, lastAskedBy] = await Promise.all([
    getPendingResultAsync().catch(() => null),
    keyValueStore.getItem(ASKED_BY).catch(() => null),
  ]);
  if (lastAskedBy) await keyValueStore.removeItem(ASKED_BY).catch(() => undefined);
  const asset = result && 'assets' in result ? result.assets?.[0] : undefined;
  if (asset && lastAskedBy === askedBy) return asset;
  if (asset) await files.remove(asset.uri).catch(() => undefined);
  return undefined;
}

/** Always written anew: the backend takes JPEG, and a phone may keep its photos in another format. */
async function toPickedPhoto({ uri, width, height }: ImagePickerAsset, longestSide: number) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > longestSide) {
    context.resize(width > height ? { width: longestSide } : { height: longestSide });
  }
  const image = await context.renderAsync();
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9, base64: true });
  // The library and the resizing have each left a copy on the phone, perhaps of an identity document. Whoever can't remove
  // one still gets the photo: the system empties that folder at some time.
  await Promise.allSettled([uri, saved.uri].map(files.remove));
  const { base64 = '', width: savedWidth, height: savedHeight } = saved;
  return {
    uri: `data:image/jpeg;base64,${base64}`,
    type: 'image/jpeg',
    base64,
    width: savedWidth,
    height: savedHeight,
  } as const;
}
