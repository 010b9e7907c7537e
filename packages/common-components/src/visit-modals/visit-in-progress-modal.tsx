import { StyleSheet } from 'react-native';
import { Icon } from '#/zelkui/src/icon/icon';
import { RemotePicture } from '#/zelkui/src/remote-picture/remote-picture';
import { RoundButton, VisitModalFrame } from './visit-modal-frame';

interface VisitInProgressModalProps {
  title?: string;
  body?: string;
  /** A child of the account, whose visit it is. */
  patient?: string;
  doctorImage?: string;
  submitTitle?: string;
  submitTestID?: string;
  disabled?: boolean;
  /** Joins the visit. */
  onSubmit?: () => void;
  onClose: () => void;
}

const PICTURE = 140;

/** Tells the member that a clinician waits in a live visit. */
export function VisitInProgressModal(props: VisitInProgressModalProps) {
  const { title, body, patient, doctorImage, submitTitle, submitTestID, disabled, onSubmit, onClose } = props;
  const picture = (
    <>
      <Icon name="ClinicianFallbackIcon" size={PICTURE} />
      <RemotePicture uri={doctorImage} style={styles.doctor} />
    </>
  );
  return (
    <VisitModalFrame {...{ picture, title, body, patient, onClose }}>
      <RoundButton
        icon="joinTheCallIcon"
        title={submitTitle}
        testID={submitTestID}
        disabled={disabled}
        onPress={() => onSubmit?.()}
      />
    </VisitModalFrame>
  );
}

const styles = StyleSheet.create({
  doctor: { position: 'absolute', width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
});
