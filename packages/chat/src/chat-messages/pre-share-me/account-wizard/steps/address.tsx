import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { savePatient } from '#/preshare-account-wizard/src/save-account';
import { AddressStep } from '#/preshare-account-wizard/src/steps/address';
import { AccountWizardRoutes as ROUTES } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';

export const address: WizardStep = {
  route: ROUTES.PLEXA_ACCOUNT_ADDRESS,
  screen: (props) => <AddressStep target={ButtonPressTargets.USERDETAILS_NEXT} {...props} />,
  isNeeded: ({ hasPhotoId, hasAddress, hasNewDetails, dependentMemberData }) =>
    !dependentMemberData.skipAddress && !(hasPhotoId && hasAddress && !hasNewDetails),
  async save(store) {
    const { street, addressDetails, city, state, zipCode } = store;
    await savePatient({ street, addressDetails, city, state, zipCode });
    // The address is the last that a document tells.
    store.hasNewDetails = false;
  },
};
