import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { saveHolder } from '#/preshare-account-wizard/src/save-account';
import { AddressStep } from '#/preshare-account-wizard/src/steps/address';
import { AccountWizardRoutes as ROUTES } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';

export const address: WizardStep = {
  route: ROUTES.PLEXA_ACCOUNT_ADDRESS,
  screen: (props) => <AddressStep target={ButtonPressTargets.USERDETAILS_NEXT} {...props} />,
  isNeeded: ({ hasPhotoId, hasAddress, dependentMemberData }) =>
    !dependentMemberData.skipAddress && !(hasPhotoId && hasAddress),
  save: (store) => saveHolder(store, store.address),
};
