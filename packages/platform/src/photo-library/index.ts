import type { ImagePickerAsset } from 'expo-image-picker';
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
  const { base64 = '', ...photo } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9, base64: true });
  return { ...photo, base64, type: 'image/jpeg' } as const;
}
