/*
 * Shows the captured selfie and, on Continue, uploads it, records its id on the profile and moves
 * the flow on. SelfieReview supplies the saving callback, the upload wrapper supplies the picture
 * and handleDone, and Review decides when to call it. The stage counts as completed only after
 * handleDone reports success. Going back to the camera is the other way out, by the second button
 * or by pressing the picture.
 */
import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import type { UploadPhotoData, UploadResult } from '#/common-components/src/photo-upload/upload-photo-to-gcs';
import {
  type WithUploadProps,
  withUploadPhotoToGcs,
} from '#/common-components/src/photo-upload/with-upload-photo-to-gcs';
import { NavService } from '#/navigation/src/nav-service';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { imageURIFromBase64 } from '#/utils/src/files/image-uri-from-base64';
import { useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { useSubmission } from '../kit/use-submission';
import { SELFIE_BODY, SELFIE_HEADER } from './selfie-instructions';

const log = createLogger('visit-registration/src/selfie/selfie-review');

function Review({ pictureData, handleDone }: { pictureData: UploadPhotoData } & WithUploadProps) {
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  // While isBusy is set, both buttons and the picture are disabled, so neither a second upload nor
  // a retake can be started from them.
  const [isBusy, submit] = useSubmission();
  const takeAgain = () => NavService.back();
  // Stored or taken again: its file has no reason to stay on the phone.
  useEffect(() => () => void pictureData.onDone?.(), [pictureData]);

  // The order matters: the upload must succeed before the stage is marked complete, and that must
  // finish before the flow is asked for the next stage. Errors from the last two steps aren't
  // caught here and reject the promise given to submit.
  const goOn = async () => {
    // The upload offers another try by itself. Nothing comes of it when the member declines or has gone back.
    const stored = await handleDone(pictureData, false).catch((error) => {
      // The handler returns nothing, so a failed upload leaves `stored` undefined and stops at the
      // same check as a declined one.
      log.error('notifyLog', error, { errorClass: 'PhotoReviewAndUpload', context: 'upload photo review' });
    });
    if (!stored) return;
    await flow.completeStage('selfie');
    await flow.nextStage();
  };

  return (
    <AccountCompletionContainer
      title={content.getString(SELFIE_HEADER, 'Take a selfie')}
      body={content.getString('visit.intake.selfie_info.body', SELFIE_BODY)}
      footer={
        <>
          <ZelkButton
            title={content.getString('common.continue', 'Continue')}
            disabled={isBusy}
            onPress={() => submit(goOn)}
          />
          <ZelkButton
            variant={ButtonVariant.Outlined}
            title={content.getString('payments.insurance_review.change_image', 'Change image')}
            disabled={isBusy}
            onPress={takeAgain}
          />
          <ContactCareTeamFooterText />
        </>
      }
    >
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={content.getString('captured.selfie.image', 'Captured selfie Image')}
        disabled={isBusy}
        onPress={takeAgain}
        style={styles.frame}
      >
        <Image source={{ uri: imageURIFromBase64(pictureData.base64 ?? '') }} style={styles.picture} />
      </Touchable>
    </AccountCompletionContainer>
  );
}

/**
 * Wrapped once, outside any component. Wrapping during render would make a new component type each
 * time, so React would remount Review and its cleanup would call onDone on a picture still in use.
 */
const ReviewPhoto = withUploadPhotoToGcs(Review);

/** Shows the selfie, and stores it on the account holder's profile once they are content with it. */
export function SelfieReview() {
  const saveSelfie = async ({ googleData }: { googleData: UploadResult }) => {
    // Not awaited, so saving the selfie doesn't wait for analytics.
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.SELFIE_CONFIRM);
    // Only the id of the uploaded file goes to the profile. Awaiting the update lets its failure
    // reject saveSelfie instead of getting lost.
    await patientService.updateUserPatientProfile({ zelk5cSelfieId: googleData.id });
  };
  return <ReviewPhoto onPhotoUploaded={saveSelfie} />;
}

/**
 * An image given as a data URI has no size of its own in React Native, so width and height must be
 * set for it to show.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'center' },
  picture: { width: 190, height: 310, borderRadius: 25 },
});
