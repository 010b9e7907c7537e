import { Camera, type CameraView as ExpoCameraView, CameraView as Preview } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { isCameraInUse } from './camera-use';
import type { CameraPermission, CameraViewProps } from './types';

export const cameraPermission: CameraPermission = {
  request: async () => ((await Camera.requestCameraPermissionsAsync()).granted ? 'authorized' : 'denied'),
};

export function CameraView({ ref, position, flash, isActive, onBarcode, onError, style }: CameraViewProps) {
  const preview = useRef<ExpoCameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      if (!preview.current) throw new Error('The camera is off');
      const { uri, width, height } = await preview.current.takePictureAsync({ imageType: 'jpg' });
      return { path: uri, width, height };
    },
  }));
  useEffect(() => {
    if (!isActive) return;
    isCameraInUse.next(true);
    return () => isCameraInUse.next(false);
  }, [isActive]);
  // Leaving it out is the one way to free the camera on every system.
  if (!isActive) return <View style={style} />;
  return (
    <Preview
      ref={preview}
      style={style}
      facing={position}
      flash={flash}
      barcodeScannerSettings={{ barcodeTypes: ['pdf417'] }}
      onBarcodeScanned={onBarcode && (({ data }) => onBarcode(data))}
      onMountError={({ message }) => onError?.(new Error(message))}
    />
  );
}
