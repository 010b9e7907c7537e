import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CameraView, cameraPermission } from '#/platform/src/camera';
import type { CameraHandle } from '#/platform/src/camera/types';
import { device } from '#/platform/src/device';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { files } from '#/platform/src/files';
import type { CameraComponentProps, Picture } from '#/services/src/contracts/camera';
import { createLogger } from '#/utils/src/logging/create-logger';
import { takeMockPicture } from './take-mock-picture';
import { useIsForeground } from './use-is-foreground';

const log = createLogger('app/src/services/camera/vision-camera-wrapper');

/** The live camera, filling its container. It asks for the permission, and is off while the app is behind others. */
export function VisionCameraWrapper({
  ref,
  cameraPosition,
  flashMode = 'auto',
  unauthorizedCallBack,
  onBarcode,
}: CameraComponentProps) {
  const camera = useRef<CameraHandle>(null);
  const isForeground = useIsForeground();
  const [isAuthorized, setAuthorized] = useState(false);

  const askForPermission = useEvent(async () => {
    const answer = await cameraPermission
      .request()
      .catch((error) => log.error('The camera permission is unknown', error));
    if (answer === 'authorized') setAuthorized(true);
    else unauthorizedCallBack?.();
  });
  useEffect(() => void askForPermission(), []);

  useImperativeHandle(ref, () => ({
    async takePicture(): Promise<Picture> {
      // Its camera shows nothing, or a room that nobody is in.
      if (device.isEmulator) return takeMockPicture();
      if (!camera.current) throw new Error('no ref');
      const photo = await camera.current.takePhoto();
      return { ...photo, onDone: () => files.remove(photo.path) };
    },
  }));

  if (!isAuthorized) return null;
  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      position={cameraPosition}
      flash={flashMode}
      isActive={isForeground}
      onBarcode={onBarcode}
      onError={(error) => log.error('The camera did not start', error)}
    />
  );
}
