import { runInAction } from 'mobx';
import type { ConsentOption } from '#/common-components/src/consent/consent-option';
import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { calculateAge } from '#/utils/src/members/calculate-age';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { NewPatient } from '#/wire/src/accounts';
import { type RequiredAgreements, SigneeType } from '#/wire/src/users';

const log = createLogger('me/src/manage-profiles/add-child');

const LONG_AGREEMENTS = ['noticeToPatientsInCalifornia', 'teenConsent'];

/** Milliseconds before each further attempt to record what was signed. */
const RETRY_AFTER = [2000, 10_000, 30_000];

interface Signing {
  userId: string;
  patientId: string;
  age: number;
  isSameSession: () => boolean;
}

/** Creates the child and makes them active; once the form has closed, the guardian and then the child sign for their care. */
export async function addChild(patient: NewPatient, closeForm: () => void): Promise<void> {
  const { userId } = Container.getInstance(Ids.UserProvider);
  if (!userId) throw new Error('No user id');
  const isSameSession = inThisSession();
  const { patientId } = await makeOnce(
    { userId, patient },
    () => accountsService.createNewPatient(userId, patient),
    () => findChild(patient),
  );
  await memberProvider.addMembersToStore();
  if (!isSameSession()) return;
  memberProvider.setActiveMemberById(patientId);
  closeForm();
  const toast = Container.getInstance(Ids.Content).getString('profile.manage.dependents.add.child.success.toast');
  runInAction(() => (memberProvider.successToastMessage = toast));

  // By the new patient's own id: after a failed refresh somebody else is still the active member.
  askForAgreements({ userId, patientId, age: calculateAge(patient.dob) ?? 0, isSameSession }).catch((error) =>
    log.error('Error handling peds agreements:', error),
  );
}

async function findChild({ firstName, lastName, dob }: NewPatient): Promise<{ patientId: string } | undefined> {
  const { members } = await api.getMembers();
  const child = members.find(
    (member) =>
      !member.is_main_member &&
      (member.dob ?? dob) === dob &&
      [firstName, `${firstName} ${lastName}`].includes((member.first_name || member.name || '').trim()),
  );
  return child && { patientId: child.id };
}

async function askForAgreements(signing: Signing): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  for (const signee of [SigneeType.GUARDIAN, SigneeType.CHILD]) {
    const required = await accountsService
      .getRequiredLegalAgreementsPeds(signing.userId, signing.patientId, signee, signing.age)
      .catch((error) => void log.error('Error getting required legal agreements:', error));
    if (!signing.isSameSession()) return;
    if (!required?.agreements?.length) continue;
    const signed = await showUntilDone<string[]>(({ onDone }) =>
      NavService.navigate(Routes.QuestionConsent, {
        options: toOptions(required),
        title: content.getString('given.consent.for.care'),
        subtitle: content.getLongString(`to.receive.care.agree.to.following.peds.${signee}`),
        onDone,
      }),
    );
    // A guardian who closes the sheet has not agreed, and the child is not asked.
    if (!signed) return;
    submit(signed.result, signee, signing);
    signed.leave();
  }
}

function toOptions({ agreements, agreement_links: links }: RequiredAgreements): ConsentOption[] {
  const content = Container.getInstance(Ids.Content);
  return agreements
    .filter((key) => links?.[key])
    .map((key) => ({
      key,
      text:
        (LONG_AGREEMENTS.includes(key)
          ? content.getLongString(`agreement.${key}`)
          : content.getString(`agreement.${key}`)) ?? key,
      link: links?.[key]?.link ?? '',
    }));
}

/** In the background: the member has signed, and goes on. */
function submit(agreements: string[], signee: SigneeType, signing: Signing, pauses = RETRY_AFTER): void {
  if (!signing.isSameSession()) return;
  accountsService.submitLegalAgreementsPeds(agreements, signing.userId, signing.patientId, signee).catch((error) => {
    const [pause, ...later] = pauses;
    if (pause) setTimeout(() => submit(agreements, signee, signing, later), pause);
    else Container.getInstance(Ids.PerformanceAnalytics).captureException(error);
  });
}
