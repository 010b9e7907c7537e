/*
 * Reads and changes a member's profile, and keeps the identifiers of the account. Both profile
 * paths go through the same lookup, which settles whose profile is meant before anything is read
 * or written. The date of birth travels with the profile but belongs to the member, so it is taken
 * out on writing and added again to the answer.
 */
import { type Context, Hono } from 'hono';
import type { PatientIdentifier } from '#/wire/src/users';
import type { PatientProfile } from '#/wire/src/visits';
import { readBody } from '../../core/read-body';
import { memberOf } from '../../people/accounts';
import { patientProfiles, reviewDetails } from '../../people/patient-profiles';
import { addIdentifiers, patientIdentifiers } from '../../people/patients';
import type { SignedIn } from '../../people/signed-in';
import { updateMember } from '../../people/update-user';

export const profileRoutes = new Hono<SignedIn>();

/** The account holder's, or the one of the member in the path. */
profileRoutes.on('GET', ['/patient/v1', '/members/v1/:memberId'], (context) => {
  const { id, dob } = member(context);
  return context.json({ id, ...patientProfiles.get(id), personBirthdate: dob });
});

profileRoutes.on('PATCH', ['/patient/v1', '/members/v1/:memberId'], async (context) => {
  const patient = member(context);
  const { id } = patient;
  const { personBirthdate: dob, ...changes } = await readBody<PatientProfile>(context);
  // A shallow merge: a field that was sent replaces the stored one whole, and a field left out
  // stays as it was.
  patientProfiles.set(id, { ...patientProfiles.get(id), ...changes });
  if (dob) updateMember(context.var.account, patient, { dob });
  if (changes.preVisitCheckStatus) reviewDetails(id);
  // The date just sent comes first, because the member was looked up before the change.
  return context.json({ id, ...patientProfiles.get(id), personBirthdate: dob ?? patient.dob });
});

// The key is the user's id here, while profiles are kept under the member's.
profileRoutes.get('/patient/v1/identifiers', (context) =>
  context.json(patientIdentifiers.get(context.var.account.user._id)),
);

/** A new identity card replaces the old one. */
profileRoutes.post('/patient/v1/identifiers', async (context) => {
  const { account } = context.var;
  addIdentifiers(account, await context.req.json<PatientIdentifier[]>());
  return context.json(patientIdentifiers.get(account.user._id));
});

/**
 * The path /patient/v1 has no memberId, so memberOf gets undefined there.
 */
function member(context: Context<SignedIn>) {
  return memberOf(context.var.account, context.req.param('memberId'));
}
