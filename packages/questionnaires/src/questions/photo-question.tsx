import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { PhotoTake } from '#/common-components/src/photo-upload/photo-take/photo-take';
import { type UploadPhotoData, uploadPhotoToGcs } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { Activity } from '#/zelkui/src/decorators/activity';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { showNotice } from '../utils/popups';
import { OptionList } from './choice/option-list';
import { QuestionFrame, SubmitButton } from './question-frame';
import type { QuestionProps } from './question-props';

const PhotoOptions = { UPLOAD_FILE: '0', OPEN_CAMERA: '1', SKIP: '2' } as const;

interface PhotoQuestionProps extends Pick<QuestionProps, 'question' | 'isLoading'> {
  /** Begins the name under which the photo is stored. */
  questionnaireId?: string;
  /** Gets the photo's address, or none when the member skips. */
  onAnswerSubmit: (addresses: string[]) => void;
}

export function PhotoQuestion(props: PhotoQuestionProps) {
  const content = Container.getInstance(Ids.Content);
  const [isCameraOpen, setCameraOpen] = useState(false);
  const [photo, setPhoto] = useState<UploadPhotoData>();
  const [hasMisfired, setMisfired] = useState(false);
  const closeCamera = () => setCameraOpen(false);

  // The camera cancels itself at the back key, which must not go on to close the questionnaire too.
  useHardwareBack(() => isCameraOpen && !photo);

  if (photo) {
    const message = hasMisfired
      ? content.getString('questionnaires.photo.preview_message.error')
      : content.getString('questionnaires.photo.preview_message.default');
    return <PhotoPreview {...props} photo={photo} message={message} />;
  }
  if (isCameraOpen) {
    return (
      <View style={styles.fill}>
        <PhotoTake
          showBackButton={false}
          shouldNavigateBack={false}
          onCancel={closeCamera}
          onDone={(taken?: UploadPhotoData) => (taken?.base64 ? setPhoto(taken) : setMisfired(true))}
        />
        <ScreenFooter>
          <ContinueButton invert title={content.getString('common.cancel', '')} onPress={closeCamera} />
        </ScreenFooter>
      </View>
    );
  }
  const options = [
    { option_id: PhotoOptions.OPEN_CAMERA, content: content.getString('common.open_camera', '') },
    { option_id: PhotoOptions.SKIP, content: content.getString('common.skip', '') },
  ];
  return (
    <QuestionFrame question={props.question}>
      <OptionList
        options={options}
        onOptionSelect={({ option_id }) =>
          option_id === PhotoOptions.SKIP ? props.onAnswerSubmit([]) : setCameraOpen(true)
        }
      />
    </QuestionFrame>
  );
}

type PreviewProps = PhotoQuestionProps & { photo: UploadPhotoData; message?: string };

/** A photo that could not be sent stays, to be tried again or skipped. One that was sent is not sent twice. */
function PhotoPreview({ photo, message, questionnaireId, isLoading, onAnswerSubmit }: PreviewProps) {
  const content = Container.getInstance(Ids.Content);
  const [status, setStatus] = useState<'waiting' | 'sending' | 'failed'>('waiting');
  const [presses] = useState(() => new NewestRun());
  const upload = useRef<ReturnType<typeof uploadPhotoToGcs>>(undefined);
  useEffect(() => () => presses.drop(), [presses]);

  const send = async () => {
    const isNewest = presses.start();
    setStatus('sending');
    upload.current ??= uploadPhotoToGcs(photo, questionnaireId);
    // The upload reports its own failure.
    const uploaded = await upload.current.catch(() => undefined);
    if (!isNewest()) return;
    setStatus(uploaded ? 'waiting' : 'failed');
    if (uploaded) return onAnswerSubmit([uploaded.download_url]);
    upload.current = undefined;
    showNotice();
  };

  const footer = (
    <>
      <SubmitButton disabled={isLoading || status === 'sending'} onPress={send} />
      {status === 'failed' && (
        <ContinueButton invert title={content.getString('common.skip', '')} onPress={() => onAnswerSubmit([])} />
      )}
    </>
  );
  return (
    <>
      <QuestionFrame question={{ content: message }} footer={footer}>
        <Image
          accessibilityLabel={content.getString('camera.your_photo')}
          source={{ uri: imageURIFromBase64(photo.base64 ?? '') }}
          resizeMode="contain"
          style={styles.photo}
        />
      </QuestionFrame>
      {status === 'sending' && <Activity />}
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, photo: { flex: 1, minHeight: 240 } });
