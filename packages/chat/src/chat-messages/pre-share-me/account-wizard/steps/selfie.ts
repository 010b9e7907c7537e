import { api } from '#/drelmpy-http-api-client/src/api';
import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { uploadPhoto } from '#/preshare-account-wizard/src/save-account';
import { selfie as collectedSelfie } from '#/preshare-account-wizard/src/steps/selfie';
import { ld } from '#/utils/src/feature-flags/ld';
import { fileSelfie } from '#/utils/src/flow-manager/identifiers';

export const selfie: WizardStep = {
  ...collectedSelfie,
  isNeeded: ({ hasSelfie }) => !hasSelfie && ld.readFlag('enable-selfie-upload-in-preshare', true),
  save: (store) =>
    uploadPhoto(store.selfie, async (googleData) => {
      await api.putPatientsAuthorized({ selfie_photo: { googleData } });
      await fileSelfie(googleData.id);
    }),
};
