/** The PDF417 barcode that driving licences and identity cards carry on their back. */
export interface Barcodes {
  /** Before a camera is asked to look for one. Rejects when the reader's code can't be had. */
  prepare(): Promise<void>;
  /** An iPhone reads this kind from the live camera only. */
  canReadPictures: boolean;
  /** The text of the barcode in a picture; `undefined` when there is none to read. */
  read(uri: string): Promise<string | undefined>;
}
