export interface PickedPhoto {
  uri: string;
  type: 'image/jpeg';
  base64: string;
  width: number;
  height: number;
}

export interface PhotoLibrary {
  /** One photo, made smaller where a side is longer than this; `undefined` when the person closes the library. */
  pick(options: { longestSide: number }): Promise<PickedPhoto | undefined>;
}
