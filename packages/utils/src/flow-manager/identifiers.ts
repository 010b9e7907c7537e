import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { configuration } from '#/utils/src/configuration/configuration';
import { toCalendarDay } from '#/utils/src/dates/to-calendar-day';
import { keepUnfinished, readUnfinished } from '#/utils/src/unfinished';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { PatientIdentifier } from '#/wire/src/users';

/** Of an identity document. The value is the id of its photo. */
export const govtIdSystem = 'Government ID';

/** Under which the hospital's records know a patient. */
const epicIdSystem = () => configuration.get('ZELK_EPIC_ID_SYSTEM') ?? '';

/** The account holder's documents and hospital ids; none when they can't be read. */
export function getIdentifiers(): Promise<PatientIdentifier[]> {
  const { userId = '' } = Container.getInstance(Ids.UserProvider);
  return getIdentifiersWithSystems(userId, new Set([govtIdSystem, epicIdSystem()]));
}

export async function getIdentifiersWithSystems(userId: string, systems: Set<string>): Promise<PatientIdentifier[]> {
  const identifiers = await accountsService.getUpdatedSFPatientIdentifiers(userId);
  return identifiers.filter(({ system = '' }) => systems.has(system));
}

export function hasEpicId(identifiers: PatientIdentifier[]): boolean {
  return identifiers.some(({ system }) => system === epicIdSystem());
}

/** The document whose photo is on file now. An older photo's has no say any more. */
export async function getGovernmentIdFromIdentifiers(
  identifiers: PatientIdentifier[] = [],
): Promise<PatientIdentifier | undefined> {
  const { data } = await patientService.getUserPatientProfile();
  const photoId = data.zelk5CphotoIdGoogleDataAcId;
  return identifiers.find(({ system, value }) => photoId && system === govtIdSystem && value === photoId);
}

/** The photo of a document and, where that was read, the last day on which it is valid. */
export async function fileGovernmentId(photoId: string, end: string | undefined): Promise<void> {
  await patientService.updateUserPatientProfile({ zelk5CphotoIdGoogleDataAcId: photoId });
  if (end) await patientService.postIdentifiers([{ system: govtIdSystem, value: photoId, period: { end } }]);
}

const DAY = 24 * 60 * 60 * 1000;
const SELFIE_NOTE = 'account/selfie-taken';

/** A selfie that was taken outside the registration before a visit. That one needs no other on the same day. */
export async function fileSelfie(photoId: string): Promise<void> {
  const isSameSession = inThisSession();
  await patientService.updateUserPatientProfile({ zelk5cSelfieId: photoId });
  if (isSameSession()) keepUnfinished(SELFIE_NOTE, { at: Date.now() });
}

export async function hasFreshSelfie(): Promise<boolean> {
  const note = await readUnfinished<{ at: number }>(SELFIE_NOTE);
  return note !== undefined && Date.now() - note.at < DAY;
}

export async function checkIfUserPatientHasSelfie(): Promise<boolean> {
  const { data } = await patientService.getUserPatientProfile();
  return Boolean(data.zelk5cSelfieId);
}

/** The last day still counts. Without a readable one the document counts as expired. */
export function isIdentifierExpired({ period }: Pick<PatientIdentifier, 'period'>, now = new Date()): boolean {
  const end = period?.end ?? '';
  return !/^\d{4}-\d{2}-\d{2}$/.test(end) || end < (toCalendarDay(now) ?? '');
}

export async function shouldSkipGovernmentIdScan(identifiers: PatientIdentifier[]): Promise<boolean> {
  const document = await getGovernmentIdFromIdentifiers(identifiers);
  return document !== undefined && !isIdentifierExpired(document);
}
