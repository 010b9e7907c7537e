import type { Barcodes } from './types';

export const fakeBarcodes = {
  /** What any picture holds. */
  text: undefined as string | undefined,
  /** While set, the reader can't be prepared. */
  error: undefined as Error | undefined,
};

export const barcodes: Barcodes = {
  async prepare() {
    if (fakeBarcodes.error) throw fakeBarcodes.error;
  },
  canReadPictures: true,
  read: async () => fakeBarcodes.text,
};
