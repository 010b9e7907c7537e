/*
 * Runs the camera screen from the press on the shutter to the handing over of the photo. A taken
 * photo passes through `takePicture` and then `handOver`, which chooses between uploading, a
 * wizard's next step and `onDone`. Two refs guard that path: one ignores presses while a photo is
 * under way, the other stops a photo that comes after the screen was left. When the camera reports
 * that it may not be used, a permission screen takes its place, and picking from the library
 * remains possible there.
 */
import { useEffect, useRef, useState } from 'react';
import { type MapNavigationProps, mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { alerts } from '#/platform/src/alerts';
import { photoLibrary } from '#/platform/src/photo-library';
import { Container } from '#/services/src/container';
import type { CameraComponentHandle } from '#/services/src/contracts/camera';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { messageOf } from '../camera-errors';
import type { GoToNextStep } from '../next-step';
import { LONGEST_SIDE, type UploadPhotoData } from '../upload-photo-to-gcs';
import { type WithUploadProps, withUploadPhotoToGcs } from '../with-upload-photo-to-gcs';
import { CameraBottomActions, FlashButton, FlipButton, GalleryButton, TakePictureButton } from './camera-controls';
import { CameraFrame } from './camera-frame';
import { CameraPermissionScreen } from './camera-permission-screen';
import { takePicture } from './take-picture';

const log = createLogger('common-components/src/photo-upload/photo-take/photo-take');

export interface PhotoTakeProps {
  cameraSide?: 'back' | 'front';
  showBackButton?: boolean;
  /** A back press also goes back one screen. */
  shouldNavigateBack?: boolean;
  /** A title and a dashed frame, to aim at a document. */
  withCenterMarker?: boolean;
  title?: string;
  prescriptionPhotoTake?: boolean;
  /** In the place of the flash button. A picked image goes to `onDone`, whatever the mode. */
  showGallery?: boolean;
  /** Uploads the photo as soon as it is taken. */
  uploadChatImage?: boolean;
  picturePrefix?: string;
  /** Called on every back press. */
  onCancel?: () => void;
  onDone?: (photo: UploadPhotoData) => void;
  /** In a wizard it gets the photo in place of `onDone`. */
  goToNextStep?: GoToNextStep;
}

function CameraScreen({
  cameraSide = 'back',
  showBackButton = true,
  shouldNavigateBack = true,
  withCenterMarker = false,
  title,
  prescriptionPhotoTake,
  showGallery,
  uploadChatImage,
  picturePrefix = '',
  onCancel,
  onDone,
  goToNextStep,
  navRouteNameAndParams,
  handleDone,
  showActivity,
  hideActivity,
}: PhotoTakeProps & WithUploadProps & ComponentWithActivityProps & MapNavigationProps) {
  const camera = useRef<CameraComponentHandle>(null);
  // A ref and not state, because it has to change at once: a second press before the next render
  // would still see the old state and take a second photo.
  const isCapturing = useRef(false);
  const isLeft = useRef(false);
  // The prop only gives the side to start with; after that the flip button decides.
  const [cameraPosition, setCameraPosition] = useState(cameraSide);
  const [flashMode, setFlashMode] = useState<'auto' | 'on'>('auto');
  const [isRefused, setRefused] = useState(false);

  // A photo that arrives after the member has gone back must not lead on to a next step.
  useEffect(() => {
    // React can run an effect, its cleanup and the effect again on one instance, as Strict Mode
    // does in development. The ref outlives that, so without this reset each photo would count as
    // late.
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  // Calls `onCancel` and does no navigating itself, so `shouldNavigateBack` has no say here,
  // unlike in `backPress`.
  useHardwareBack(() => {
    onCancel?.();
    return false;
  });

  const backPress = () => {
    onCancel?.();
    if (shouldNavigateBack) NavService.back(true);
  };

  /** A picture that was picked, and not aimed at, is looked at before it is sent. */
  const handOver = async (photo: UploadPhotoData, isPicked = false) => {
    // With both `uploadChatImage` and `goToNextStep`, a photo just taken is uploaded at once,
    // while a picked one goes to the next step. Without `goToNextStep` a picked one is uploaded
    // too.
    if (uploadChatImage && !(isPicked && goToNextStep)) await handleDone(photo);
    else if (goToNextStep) {
      // The next step still needs the photo's file, so cleaning up is left to this callback. The
      // return below skips the cleanup at the end of `handOver`, which serves the other two roads.
      const finish = (result: UploadPhotoData) => {
        onDone?.(result);
        void photo.onDone?.();
      };
      const extra = { pictureData: photo, picturePrefix, prescriptionPhotoTake, onDone: finish };
      return goToNextStep(navRouteNameAndParams, extra);
    } else onDone?.(photo);
    await photo.onDone?.();
  };

  const handleTakePicture = async () => {
    if (isCapturing.current) return;
    isCapturing.current = true;
    try {
      showActivity();
      // Gives undefined when the capture or the reading rejects, so the activity is hidden then as
      // well.
      const photo = await takePicture(camera.current);
      hideActivity();
      // For a screen already left, only the photo's own cleanup runs, and nobody is told of the
      // photo.
      if (photo) await (isLeft.current ? photo.onDone() : handOver(photo));
    } catch (error) {
      log.info('The photo was not handed on', { reason: messageOf(error) });
    } finally {
      // Comes after `handOver` has settled, so the shutter also ignores presses during an upload.
      isCapturing.current = false;
    }
  };

  const pickPicture = async (take: (picked: UploadPhotoData) => unknown) => {
    try {
      // Only a failed pick alerts, and only while the screen is there. The error is thrown again
      // to skip `take` and reach the log below, where a failure of `take` itself ends without an
      // alert.
      const picked = await photoLibrary.pick({ longestSide: LONGEST_SIDE }).catch((error) => {
        if (!isLeft.current) alerts.alert(Container.getInstance(Ids.Content).getString('image_upload.pick.failed'));
        throw error;
      });
      if (picked && !isLeft.current) await take(picked);
    } catch (error) {
      log.error('Upload picture from gallery error', error);
    }
  };

  const onBack = showBackButton ? backPress : undefined;
  if (isRefused) {
    return (
      <CameraPermissionScreen onBack={onBack}>
        <ZelkButton
          variant={ButtonVariant.Outlined}
          title={Container.getInstance(Ids.Content).getString('camera.gallery')}
          onPress={() => pickPicture((picked) => handOver(picked, true))}
        />
      </CameraPermissionScreen>
    );
  }

  const titleKey = prescriptionPhotoTake ? 'renew.chat.photo_take_title' : 'plexa.photo_id_take.title';
  // An empty `title` is kept, as only null or undefined leads to the default text.
  const aim = { title: title ?? Container.getInstance(Ids.Content).getString(titleKey), isTall: prescriptionPhotoTake };
  return (
    <CameraFrame
      camera={{ ref: camera, cameraPosition, flashMode, unauthorizedCallBack: () => setRefused(true) }}
      onBack={onBack}
      aim={withCenterMarker && !uploadChatImage ? aim : undefined}
    >
      <CameraBottomActions
        start={<FlipButton onPress={() => setCameraPosition(cameraPosition === 'back' ? 'front' : 'back')} />}
        middle={<TakePictureButton onPress={handleTakePicture} />}
        end={
          showGallery ? (
            <GalleryButton onPress={() => pickPicture((picked) => onDone?.(picked))} />
          ) : (
            <FlashButton isOn={flashMode === 'on'} onPress={() => setFlashMode(flashMode === 'on' ? 'auto' : 'on')} />
          )
        }
      />
    </CameraFrame>
  );
}

/** The app's camera screen. It uploads the photo, passes it to a wizard's next step, or gives it to `onDone`. */
export const PhotoTake = mapFrameParamsToProps(['onCancel', 'prescriptionPhotoTake'])(
  withUploadPhotoToGcs(CameraScreen),
);
