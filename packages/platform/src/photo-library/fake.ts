import type { PhotoLibrary, PickedPhoto } from './types';

const PHOTO: PickedPhoto = {
  uri: 'file:///cache/picked.jpg',
  type: 'image/jpeg',
  base64: 'cGhvdG8=',
  width: 400,
  height: 300,
};

export const fakePhotoLibrary = {
  /** What the person picks, once it is read; `undefined` closes the library. */
  photo: PHOTO as PickedPhoto | undefined | Promise<PickedPhoto>,
  /** While set, picking rejects with it. */
  error: undefined as Error | undefined,
  reset() {
    fakePhotoLibrary.photo = PHOTO;
    fakePhotoLibrary.error = undefined;
  },
};

export const photoLibrary: PhotoLibrary = {
  async pick() {
    if (fakePhotoLibrary.error) throw fakePhotoLibrary.error;
    return fakePhotoLibrary.photo;
  },
};
