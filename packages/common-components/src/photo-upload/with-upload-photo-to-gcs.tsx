import { NavigationContext, NavigationRouteContext } from '@react-navigation/core';
import { type ComponentType, useContext, useEffect, useRef, useState } from 'react';
import { createHOC, type DecoratorProps } from '#/decorators/src/create-hoc';
import { mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { leaveOwnStack } from '#/navigation/src/leave-own-route';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { alertTryAgain } from '../alerts/alert-try-again';
import { raiseAlert } from '../alerts/raise-alert';
import { messageOf } from './camera-errors';
import { FILE_TYPE_ERROR, type UploadPhotoData, type UploadResult, uploadPhotoToGcs } from './upload-photo-to-gcs';

export interface WithUploadProps {
  /**
   * Uploads, and with `isLast` closes the screen's stack and tells the caller. Gives nothing while another upload is
   * under way or once the member has gone back; rejects when they give up.
   */
  handleDone: (photo: UploadPhotoData, isLast?: boolean) => Promise<UploadResult | undefined>;
}

export interface UploadOptions {
  picturePrefix?: string;
  /** Awaited before the stack closes. */
  onPhotoUploaded?: (photo: Omit<UploadPhotoData, 'uri' | 'base64'> & { googleData: UploadResult }) => unknown;
  onDone?: (photo: { signedUrl: string }) => void;
  /** As in `ImageWizardOptions`. */
  onLeft?: (photo: Promise<{ signedUrl: string } | undefined>) => void;
}

/** Gives a screen the upload with its overlay and its dialogs. */
export function withUploadPhotoToGcs<Props extends WithUploadProps>(component: ComponentType<Props>) {
  const uploading = createHOC(WithUpload, component, 'withUploadPhotoToGcs');
  return mapFrameParamsToProps(['pictureData', 'picturePrefix', 'onDone', 'onLeft'])(withActivity(uploading));
}

/** What a back press, a cross or a cancel button dispatches. A link or a notification that leads away navigates. */
const WAYS_BACK = ['GO_BACK', 'POP'];

type WrapperProps = DecoratorProps<WithUploadProps> & UploadOptions & ComponentWithActivityProps;

function WithUpload({ inner: Inner, settings: _, ...props }: WrapperProps) {
  const { picturePrefix, onPhotoUploaded, onDone, onLeft, showActivity, hideActivity } = props;
  const routeKey = useContext(NavigationRouteContext)?.key;
  const navigation = useContext(NavigationContext);
  const sending = useRef<Promise<UploadResult | undefined>>(undefined);
  const hasGoneBack = useRef(false);
  useEffect(
    () =>
      navigation?.addListener('beforeRemove', ({ data }) => {
        hasGoneBack.current = WAYS_BACK.includes(data.action.type);
        if (hasGoneBack.current || !sending.current) return;
        onLeft?.(sending.current.then((sent) => sent && { signedUrl: sent.download_url }));
      }),
    [navigation, onLeft],
  );
  const [isSameSession] = useState(inThisSession);
  // Who goes back during an upload has decided against sending the photo. Whom a link leads away has not.
  const isGivenUp = () => hasGoneBack.current || !isSameSession();

  const upload = async (photo: UploadPhotoData) => {
    try {
      showActivity(text('zelkfc.upload_insurence_photos_dialog.upload_activity.title'));
      const googleData = await uploadPhotoToGcs(photo, picturePrefix);
      if (onPhotoUploaded && !isGivenUp()) {
        showActivity(text('plexa.photo_id_review.update_activity.title'));
        const { uri: _uri, base64: _base64, ...rest } = photo;
        await onPhotoUploaded({ ...rest, googleData });
      }
      return googleData;
    } finally {
      hideActivity();
    }
  };

  const send = async (photo: UploadPhotoData, isLast: boolean): Promise<UploadResult | undefined> => {
    if (isGivenUp()) return undefined;
    try {
      const result = await upload(photo);
      if (isGivenUp()) return undefined;
      if (isLast) {
        leaveOwnStack(routeKey);
        onDone?.({ signedUrl: result.download_url });
      }
      return result;
    } catch (error) {
      if (isGivenUp() || !(await offerAnotherTry(error))) throw error;
      return send(photo, isLast);
    }
  };

  const handleDone: WithUploadProps['handleDone'] = async (photo, isLast = true) => {
    if (sending.current) return undefined;
    sending.current = send(photo, isLast);
    try {
      return await sending.current;
    } finally {
      sending.current = undefined;
    }
  };

  return <Inner {...props} handleDone={handleDone} />;
}

async function offerAnotherTry(error: unknown): Promise<boolean> {
  const title = text('plexa.photo_id_review.upload_error.title');
  if (messageOf(error) !== FILE_TYPE_ERROR)
    return alertTryAgain(title, text('plexa.photo_id_review.upload_error.body'));
  void raiseAlert({
    title,
    message: text('zelkmd.image_upload.error.file_type'),
    options: [{ text: text('common.ok') }],
  });
  return false;
}

function text(key: TextKey): string {
  return Container.getInstance(Ids.Content).getString(key, '');
}
