import { api } from '#/drelmpy-http-api-client/src/api';
import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { uploadPhoto } from '#/preshare-account-wizard/src/save-account';
import { selfie as collectedSelfie } from '#/preshare-account-wizard/src/steps/selfie';
import { ld } from '#/utils/src/feature-flags/ld';

export const selfie: WizardStep = {
  ...collectedSelfie,
  isNeeded: ({ hasPhotoId }) => !hasPhotoId && ld.readFlag('enable-selfie-upload-in-preshare', true),
  save: (store) =>
    uploadPhoto(store.selfie, (googleData) => api.putPatientsAuthorized({ selfie_photo: { googleData } })),
};
