import type { PreshareAccountStore } from '#/preshare-account-wizard/src/account-store';
import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { saveHolder, savePatient } from '#/preshare-account-wizard/src/save-account';
import { NameStep } from '#/preshare-account-wizard/src/steps/child-name';
import { AccountWizardRoutes, AccountWizardScanIdRoutes } from '#/services/src/routes';

const isForChild = ({ dependentMemberData }: PreshareAccountStore) =>
  Boolean(dependentMemberData.dependent_member_id || dependentMemberData.dependent_member_name);

/** Of the child, when the wizard is for one: never written to the account holder's record. */
export const legalName: WizardStep = {
  route: AccountWizardRoutes.PLEXA_ACCOUNT_NAME,
  screen: ({ router }) => <NameStep router={router} isChild={isForChild(router.store)} />,
  async save(store) {
    const { firstName, lastName, dob, childFirstName, childLastName } = store;
    const { dependent_member_id: childId } = store.dependentMemberData;
    if (childId) await savePatient({ firstName: childFirstName, lastName: childLastName }, childId);
    else if (!isForChild(store)) await saveHolder(store, { firstName, lastName, dob });
  },
};

export const childLegalName: WizardStep = { ...legalName, route: AccountWizardScanIdRoutes.PLEXA_ACCOUNT_CHILD_NAME };
