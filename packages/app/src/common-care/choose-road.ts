import type { CommonSymptom } from '#/wire/src/home';

/** Where an entry of the common-care list leads. */
export type Road =
  | { to: 'existing chat'; chatId: string }
  | { to: 'address'; url: string; isAdultsOnly: boolean }
  | { to: 'chief complaint' | 'covid' | 'behavioral health' | 'member selection' | 'interview' };

/** A member has one chat about each of these. */
const REOPENED = ['erectile_dysfunction', 'behavioral_health'];

export function chooseRoad(
  { code, url, isSupportingPeds, shouldChooseChiefComplaint }: CommonSymptom,
  isFamilyMode: boolean,
  chats: Array<{ _id: string; condition?: string }>,
): Road {
  if (url) {
    const chat = REOPENED.includes(code) ? chats.find(({ condition }) => condition === code) : undefined;
    return chat ? { to: 'existing chat', chatId: chat._id } : { to: 'address', url, isAdultsOnly: !isSupportingPeds };
  }
  if (shouldChooseChiefComplaint) return { to: 'chief complaint' };
  if (code === 'corona') return { to: 'covid' };
  if (code === 'behavioral_health') return { to: 'behavioral health' };
  return { to: isFamilyMode && isSupportingPeds ? 'member selection' : 'interview' };
}
