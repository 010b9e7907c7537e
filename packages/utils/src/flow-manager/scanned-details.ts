import { keepPhotoDraft, readPhotoDraft } from '../chats/photo-drafts';
import { toCalendarDay } from '../dates/to-calendar-day';
import { keepUnfinished, readUnfinished } from '../unfinished';
import type { PatientDetailsParams } from './stage-routes';

const DRAFT_ID = 'identity/details';

/** Keeps what the account holder's ID says, from its sending until their details are saved. */
export function keepScannedDetails(scanned: PatientDetailsParams | undefined): void {
  const { dob, expirationDate, ...texts } = scanned ?? {};
  const days = { dob: toCalendarDay(dob), expirationDate: toCalendarDay(expirationDate) };
  keepPhotoDraft(DRAFT_ID, scanned && { ...texts, ...days });
}

export const readScannedDetails = () => readPhotoDraft<PatientDetailsParams>(DRAFT_ID);

/** Under which a registration keeps a scan with its pictures for as long as its step is not done. */
export const scanDraftId = (chatId: string): string => `identity/scan/${chatId}`;

const verdictDraftId = (chatId: string) => `identity/verdict/${chatId}`;

/** The member has shown the vendor everything. Who leaves before the verdict must not be asked for it again. */
export const expectVerdict = (chatId: string, isDue: boolean) =>
  keepUnfinished(verdictDraftId(chatId), isDue ? { isDue } : undefined);

export const isVerdictDue = async (chatId: string) => (await readUnfinished(verdictDraftId(chatId))) !== undefined;
