export interface PickedPhoto {
  uri: string;
  type: 'image/jpeg';
  base64: string;
  width: number;
  height: number;
}

interface PickOptions {
  /** A photo with a longer side is made smaller. */
  longestSide: number;
  /** Whoever has asked when the system ended the app gets the picked photo when they ask again. */
  askedBy?: string;
}

export interface PhotoLibrary {
  /** One photo; `undefined` when the person closes the library. */
  pick(options: PickOptions): Promise<PickedPhoto | undefined>;
}
