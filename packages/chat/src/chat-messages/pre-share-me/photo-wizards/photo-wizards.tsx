import { NavigationContext, NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { PhotoReviewAndUpload } from '#/common-components/src/photo-upload/photo-review-and-upload';
import { useRouteParameters } from '#/decorators/src/use-route-parameters';
import { api } from '#/drelmpy-http-api-client/src/api';
import { createStackNavigator } from '#/navigation/src/create-stack-navigator';
import { leaveOwnStack } from '#/navigation/src/leave-own-route';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Camera } from '#/preshare-account-wizard/src/kit/camera';
import { trackPress } from '#/preshare-account-wizard/src/kit/track-press';
import { SelfieInstructions } from '#/preshare-account-wizard/src/steps/selfie';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import {
  PlexaPhotoIDWizardRoutes as ID_ROUTES,
  PlexaUploadSelfieWizardRoutes as SELFIE_ROUTES,
} from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { fileSelfie } from '#/utils/src/flow-manager/identifiers';
import { EmergencyContact } from '../account-wizard/steps/emergency-contact';

// These two take a picture of their own, outside an account wizard.

/** In the main edition the photo is stored, and ends the wizard. In partners' editions a contact is asked for instead. */
function PhotoIdReview() {
  const navigation = useContext(NavigationContext);
  const params = useRouteParameters();
  return (
    <PhotoReviewAndUpload
      isLast={Container.getInstance(Ids.Vezodadev).isZelk}
      announceText={Container.getInstance(Ids.Content).getString('plexa.photo_id_review.announce_text')}
      goToNextStep={() => navigation?.navigate(ID_ROUTES.PLEXA_EMERGENCY_CONTACT, params)}
      onPhotoUploaded={(photo) => {
        trackPress(ButtonPressTargets.ID_PHOTO_CONFIRM);
        return api.putPatientsAuthorized({ photo_id: { ...photo } });
      }}
    />
  );
}

function PhotoIdContact() {
  const key = useContext(NavigationRouteContext)?.key;
  const { onDone, memberId } = useRouteParameters();
  const finish = () => {
    if (typeof onDone === 'function') onDone();
    leaveOwnStack(key);
  };
  const patientId = typeof memberId === 'string' ? memberId : undefined;
  return <EmergencyContact patientId={patientId} onBack={useLeaveOwnRoute()} onDone={finish} />;
}

export const PhotoIdWizard = createStackNavigator({
  [ID_ROUTES.PLEXA_PHOTO_ID_TAKE]: {
    screen: () => <Camera withCenterMarker review={ID_ROUTES.PLEXA_PHOTO_ID_REVIEW} />,
  },
  [ID_ROUTES.PLEXA_PHOTO_ID_REVIEW]: { screen: PhotoIdReview },
  [ID_ROUTES.PLEXA_EMERGENCY_CONTACT]: { screen: PhotoIdContact },
});

function Instructions() {
  const navigation = useContext(NavigationContext);
  const params = useRouteParameters();
  return (
    <SelfieInstructions
      onCancel={useLeaveOwnRoute()}
      onOpenCamera={() => navigation?.navigate(SELFIE_ROUTES.PLEXA_SELFIE_TAKE, params)}
    />
  );
}

function SelfieReview() {
  return (
    <PhotoReviewAndUpload
      isLast
      announceText={Container.getInstance(Ids.Content).getLongString('plexa.photo_selfie_review.announce_text_long')}
      onPhotoUploaded={async (photo) => {
        trackPress(ButtonPressTargets.SELFIE_CONFIRM);
        await api.putPatientsAuthorized({ selfie_photo: { ...photo } });
        await fileSelfie(photo.googleData.id);
      }}
    />
  );
}

export const UploadSelfieWizard = createStackNavigator({
  [SELFIE_ROUTES.PLEXA_SELFIE_TAKE]: {
    screen: () => <Camera cameraSide="front" review={SELFIE_ROUTES.PLEXA_SELFIE_REVIEW} />,
  },
  [SELFIE_ROUTES.PLEXA_SELFIE_INSTRUCTIONS]: { screen: Instructions },
  [SELFIE_ROUTES.PLEXA_SELFIE_REVIEW]: { screen: SelfieReview },
});
