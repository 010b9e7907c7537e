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
import type { SelectionEntry } from '../store/selection';
import { showNotice } from '../utils/popups';
import { OptionList } from './choice/option-list';
import { QuestionFrame, SubmitButton } from './question-frame';
import type { QuestionProps } from './question-props';

const PhotoOptions = { UPLOAD_FILE: '0', OPEN_CAMERA: '1', SKIP: '2' } as const;

interface PhotoQuestionProps extends Pick<QuestionProps, 'question' | 'selectedAnswers' | 'isLoading'> {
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
  const [sent] = addressesIn(props.selectedAnswers);
  const keep = sent && <SubmitButton disabled={props.isLoading} onPress={() => props.onAnswerSubmit([sent])} />;
  return (
    <QuestionFrame question={props.question} footer={keep}>
      {sent && <Photo uri={sent} />}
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
        <Photo uri={imageURIFromBase64(photo.base64 ?? '')} />
      </QuestionFrame>
      {status === 'sending' && <Activity />}
    </>
  );
}

function Photo({ uri }: { uri: string }) {
  const label = Container.getInstance(Ids.Content).getString('camera.your_photo');
  return <Image accessibilityLabel={label} source={{ uri }} resizeMode="contain" style={styles.photo} />;
}

/** Of the photo that was sent before the member came back to the question. */
function addressesIn([first]: SelectionEntry[]): string[] {
  return Array.isArray(first?.content) ? first.content : [];
}

const styles = StyleSheet.create({ fill: { flex: 1 }, photo: { flex: 1, minHeight: 240 } });
