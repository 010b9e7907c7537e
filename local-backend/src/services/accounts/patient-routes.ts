/*
 * Reads and changes the patients behind an account. The account holds its members, while the
 * details are kept in `patients` under the member's id, so the handlers go from account to member
 * to patient.
 */
import { Hono } from 'hono';
import type { NewPatient, PatientChanges } from '#/wire/src/accounts';
import type { Gender } from '#/wire/src/users';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { memberOf } from '../../people/accounts';
import { createMember } from '../../people/members';
import { patients } from '../../people/patients';
import { requireSelf, type SignedIn } from '../../people/signed-in';

export const patientRoutes = new Hono<SignedIn>();

patientRoutes.get('/account/:userId/patients', (context) =>
  context.json(context.var.account.members.map((member) => patients.get(member.id))),
);

patientRoutes.get('/account/:userId/patient', (context) =>
  context.json(patients.get(memberOf(context.var.account, undefined).id)),
);

/**
 * Compared letter by letter, so `Full` passes and `full` is refused.
 */
const EMPLOYMENT_STATUSES = 'Full,Part,None,Self,Retired,Military,student,student - pa,Unknown'.split(',');

/** Adds a child to the account. */
patientRoutes.post('/patient/:userId', async (context) => {
  const { account } = context.var;
  requireSelf(account, context.req.param('userId'));
  const { firstName = '', lastName = '', relationship, sex, dob } = await readBody<NewPatient>(context);
  const gender: Gender = sex === 'MALE' ? 'male' : 'female';
  const guardian = relationship === 'legal_guardian' ? 'legal_guardian' : 'parent';
  // The child is made before the check because the age group, which tells whether it is an adult,
  // comes with the new member. It joins the account only once the check has passed.
  const child = createMember(newId('member'), { firstName, lastName, dob, gender }, { isMain: false, guardian });
  if (!firstName || !lastName || !dob || child.age_group === 'adult') refuse(400, 'invalid_patient');
  account.members.push(child);
  return context.json(patients.get(child.id));
});

patientRoutes.patch('/patient/:patientId', async (context) => {
  const member = memberOf(context.var.account, context.req.param('patientId'));
  const changes = await readBody<PatientChanges>(context);
  // The default serves the check alone and is not stored: a change without a status leaves the
  // kept one as it was.
  const { employmentStatus = 'Unknown' } = changes;
  if (!EMPLOYMENT_STATUSES.includes(employmentStatus)) refuse(400, 'invalid_employment_status');
  // The merge is shallow. A field that is sent replaces the old one whole, nested objects
  // included, and fields left out stay.
  const patient = { ...patients.get(member.id), ...changes };
  patients.set(member.id, patient);
  return context.json(patient);
});
