import type { ImagePickerAsset } from 'expo-image-picker';
import { files } from '../files';
import type { PhotoLibrary } from './types';

export const photoLibrary: PhotoLibrary = {
  async pick({ longestSide }) {
    const { launchImageLibraryAsync } = await import('expo-image-picker');
    const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
    return assets?.[0] && toPickedPhoto(assets[0], longestSide);
  },
};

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
