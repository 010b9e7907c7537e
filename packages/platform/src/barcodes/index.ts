import { Asset } from 'expo-asset';
import type { Barcodes } from './types';

/** Left to itself, the reader fetches its compiled part from a third party's server. The camera uses the same reader. */
const overrides = { locateFile: () => Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm')).uri };

export const barcodes: Barcodes = {
  async prepare() {
    const { prepareZXingModule, purgeZXingModule } = await import('barcode-detector');
    try {
      await prepareZXingModule({ overrides, fireImmediately: true });
    } catch (error) {
      // It would remember the failure.
      purgeZXingModule();
      throw error;
    }
  },
  canReadPictures: true,
  async read(uri) {
    await barcodes.prepare();
    const { BarcodeDetector } = await import('barcode-detector');
    const picture = await (await fetch(uri)).blob();
    return (await new BarcodeDetector({ formats: ['pdf417'] }).detect(picture))[0]?.rawValue;
  },
};
