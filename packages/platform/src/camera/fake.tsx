import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { CameraPermission, CameraViewProps, TakenPhoto } from './types';

const PHOTO: TakenPhoto = { path: 'file:///cache/photo.jpg', width: 400, height: 300 };

export const fakeCamera = {
  permission: 'authorized' as 'authorized' | 'denied',
  photo: PHOTO,
  /** While set, taking a photo rejects with it. */
  error: undefined as Error | undefined,
  /** Properties of the camera that was drawn last. */
  shown: undefined as CameraViewProps | undefined,
  reset() {
    Object.assign(fakeCamera, { permission: 'authorized', photo: PHOTO, error: undefined, shown: undefined });
  },
};

export const cameraPermission: CameraPermission = {
  request: async () => fakeCamera.permission,
};

export function CameraView({ ref, ...props }: CameraViewProps) {
  fakeCamera.shown = props;
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      if (fakeCamera.error) throw fakeCamera.error;
      return fakeCamera.photo;
    },
  }));
  return <View testID="camera" style={props.style} />;
}
