import { runInAction } from 'mobx';
import { askForChildConsents } from '#/common-components/src/consent/ask-for-child-consents';
import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { calculateAge } from '#/utils/src/members/calculate-age';
import { canSwitchProfiles } from '#/utils/src/members/can-switch-profiles';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { NewPatient } from '#/wire/src/accounts';

const log = createLogger('me/src/manage-profiles/add-child');

/**
 * Creates the child and makes them active; once the form has closed, the guardian and then the child sign for their care,
 * which `onSigned` is told.
 */
export async function addChild(
  patient: NewPatient,
  closeForm: () => void,
  onSigned?: (memberId: string) => void,
): Promise<void> {
  const { userId } = Container.getInstance(Ids.UserProvider);
  if (!userId) throw new Error('No user id');
  const isSameSession = inThisSession();
  const { patientId } = await makeOnce(
    { userId, patient },
    // The app may have been closed before it had an answer, and the hospital's record may know the child, too.
    async () => (await findChild(patient)) ?? accountsService.createNewPatient(userId, patient),
    () => findChild(patient),
  );
  await memberProvider.addMembersToStore();
  if (!isSameSession()) return;
  if (canSwitchProfiles()) memberProvider.setActiveMemberById(patientId);
  closeForm();
  const toast = Container.getInstance(Ids.Content).getString('profile.manage.dependents.add.child.success.toast');
  runInAction(() => (memberProvider.successToastMessage = toast));

  // By the new patient's own id: after a failed refresh somebody else is still the active member.
  askForChildConsents(patientId, calculateAge(patient.dob) ?? 0).then(
    (haveSigned) => haveSigned && onSigned?.(patientId),
    (error) => log.error('Error handling peds agreements:', error),
  );
}

async function findChild({ firstName, lastName, dob }: NewPatient): Promise<{ patientId: string } | undefined> {
  const { members } = await api.getMembers();
  const names = [firstName, `${firstName} ${lastName}`].map((name) => name.toLowerCase());
  const child = members.find(
    (member) =>
      !member.is_main_member &&
      (member.dob ? member.dob === dob : member.age === calculateAge(dob)) &&
      names.includes((member.first_name || member.name || '').trim().toLowerCase()),
  );
  return child && { patientId: child.id };
}
