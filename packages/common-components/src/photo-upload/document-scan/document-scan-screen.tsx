import { useEffect, useRef, useState } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { barcodes } from '#/platform/src/barcodes';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { photoLibrary } from '#/platform/src/photo-library';
import { Container } from '#/services/src/container';
import type { CameraComponentHandle } from '#/services/src/contracts/camera';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useClosing } from '#/zelkui/src/dialog/use-closing';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { raiseAlert } from '../../alerts/raise-alert';
import { CameraBottomActions, GalleryButton, TakePictureButton } from '../photo-take/camera-controls';
import { CameraFrame } from '../photo-take/camera-frame';
import { CameraPermissionScreen } from '../photo-take/camera-permission-screen';
import { takePicture } from '../photo-take/take-picture';
import { type DocumentFields, readLicence, type ScannedDocument } from './scanned-document';

const log = createLogger('common-components/src/photo-upload/document-scan/document-scan-screen');

/** Smaller, the bars of the barcode run together. */
const LONGEST_SIDE = 2000;

export interface DocumentScanParams {
  /** The back is always read, but its picture is kept only with this. */
  keepsBothSides?: boolean;
  onScanned?: (document: ScannedDocument) => void;
  /** The scanner can't work. */
  onError?: (error: unknown) => void;
}

/** A photo of the front, then the barcode on the back, which holds what is printed. Either may be a picked picture. */
function Scanner({ keepsBothSides, onScanned, onError }: DocumentScanParams) {
  const content = Container.getInstance(Ids.Content);
  const close = useClosing();
  const camera = useRef<CameraComponentHandle>(null);
  const isBusy = useRef(false);
  const [frontImage, setFrontImage] = useState<string>();
  const [isReaderReady, setReaderReady] = useState(false);
  const [isRefused, setRefused] = useState(false);

  const fail = useEvent((error: unknown) => close({ before: () => onError?.(error) }));
  useEffect(() => {
    barcodes.prepare().then(
      () => setReaderReady(true),
      (error) => fail(error),
    );
  }, []);

  const back = () => (frontImage ? setFrontImage(undefined) : close());
  useHardwareBack(() => {
    back();
    return true;
  });

  /** The camera reports a barcode many times a second. */
  const alone = async (step: () => Promise<unknown>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await step().catch((error) => {
      log.error('The picture was not read', error);
      return sayUnreadable();
    });
    isBusy.current = false;
  };

  const photograph = async () => {
    const picture = await takePicture(camera.current);
    await picture?.onDone();
    return picture?.base64;
  };

  const finish = (fields: DocumentFields, backImage: string | undefined) => {
    if (!frontImage) return;
    close({ before: () => onScanned?.({ ...fields, frontImage, ...(keepsBothSides && { backImage }) }) });
  };

  const onBarcode = (text: string) =>
    alone(async () => {
      const fields = readLicence(text);
      if (!fields) return;
      const backImage = keepsBothSides ? await photograph() : undefined;
      if (backImage || !keepsBothSides) finish(fields, backImage);
    });

  const pick = () =>
    alone(async () => {
      const picked = await photoLibrary.pick({ longestSide: LONGEST_SIDE });
      if (!picked) return;
      if (!frontImage) return setFrontImage(picked.base64);
      const fields = readLicence((await barcodes.read(picked.uri)) ?? '');
      return fields ? finish(fields, picked.base64) : sayUnreadable();
    });

  const side = frontImage ? 'back' : 'front';
  if (isRefused) {
    return (
      <CameraPermissionScreen onBack={back}>
        {barcodes.canReadPictures && (
          <ZelkButton
            key={side}
            variant={ButtonVariant.Outlined}
            title={content.getString(`scan.${side}.pick`)}
            onPress={pick}
          />
        )}
      </CameraPermissionScreen>
    );
  }
  return (
    <CameraFrame
      camera={{
        ref: camera,
        cameraPosition: 'back',
        unauthorizedCallBack: () => setRefused(true),
        onBarcode: frontImage && isReaderReady ? onBarcode : undefined,
      }}
      onBack={back}
      aim={{ title: content.getString(`scan.${side}.title`) }}
    >
      <CameraBottomActions
        middle={!frontImage && <TakePictureButton onPress={() => alone(() => photograph().then(setFrontImage))} />}
        end={barcodes.canReadPictures && <GalleryButton key={side} onPress={pick} />}
      />
    </CameraFrame>
  );
}

function sayUnreadable(): Promise<unknown> {
  const content = Container.getInstance(Ids.Content);
  return raiseAlert({
    title: content.getString('scan.unreadable.title', ''),
    message: content.getString('scan.unreadable.body'),
  });
}

export const DocumentScanScreen = mapNavigationToProps(Routes.DocumentScan, ['keepsBothSides', 'onScanned', 'onError'])(
  Scanner,
);
