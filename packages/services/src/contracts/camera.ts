import type { ComponentType, Ref } from 'react';

export interface Picture {
  path: string;
  width: number;
  height: number;
  /** Deletes the file. */
  onDone: () => Promise<void>;
}

export interface CameraComponentHandle {
  takePicture(): Promise<Picture>;
}

export interface CameraComponentProps {
  ref?: Ref<CameraComponentHandle>;
  cameraPosition: 'back' | 'front';
  flashMode?: 'auto' | 'on';
  unauthorizedCallBack?: () => void;
  /** While it is given, the camera looks for the barcode of an identity document. */
  onBarcode?: (text: string) => void;
}

/** Implemented in `app/src/services/camera/camera`. */
export interface Camera {
  getCameraComponent(): ComponentType<CameraComponentProps>;
}
