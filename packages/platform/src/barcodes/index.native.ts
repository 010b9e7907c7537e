import { scanFromURLAsync } from 'expo-camera';
import { Platform } from 'react-native';
import type { Barcodes } from './types';

export const barcodes: Barcodes = {
  async prepare() {},
  canReadPictures: Platform.OS === 'android',
  read: async (uri) => (await scanFromURLAsync(uri, ['pdf417']))[0]?.data,
};
