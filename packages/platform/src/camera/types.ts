import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface TakenPhoto {
  /** For the `files` facility, and as the address of an image. */
  path: string;
  width: number;
  height: number;
}

export interface CameraHandle {
  takePhoto(): Promise<TakenPhoto>;
}

export interface CameraViewProps {
  ref?: Ref<CameraHandle>;
  position: 'front' | 'back';
  flash: 'on' | 'off' | 'auto';
  isActive: boolean;
  /** Gets the text of a PDF417 barcode, again and again while one is in sight. See the `barcodes` facility. */
  onBarcode?: (text: string) => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
}

export interface CameraPermission {
  request(): Promise<'authorized' | 'denied'>;
}
