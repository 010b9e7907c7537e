import type { CommonSymptom } from '#/wire/src/home';

/** Where an entry of the common-care list leads. */
export type Road =
  | { to: 'existing chat'; chatId: string }
  | { to: 'address'; url: string; isAdultsOnly: boolean }
  | { to: 'mental health' | 'chief complaint' | 'covid' | 'behavioral health' | 'member selection' | 'interview' };

const MENTAL_HEALTH = 'behavioral_health';
/** There is one chat about each of these, and about mental health one for each of the family. */
const REOPENED = ['erectile_dysfunction', MENTAL_HEALTH];

export function chooseRoad(
  { code, url, isSupportingPeds, shouldChooseChiefComplaint }: CommonSymptom,
  isFamilyMode: boolean,
  chats: Array<{ _id: string; condition?: string }>,
): Road {
  if (url) {
    const chat = REOPENED.includes(code) ? chats.find(({ condition }) => condition === code) : undefined;
    if (!chat) return { to: 'address', url, isAdultsOnly: !isSupportingPeds };
    return code === MENTAL_HEALTH ? { to: 'mental health' } : { to: 'existing chat', chatId: chat._id };
  }
  if (shouldChooseChiefComplaint) return { to: 'chief complaint' };
  if (code === 'corona') return { to: 'covid' };
  if (code === MENTAL_HEALTH) return { to: 'behavioral health' };
  return { to: isFamilyMode && isSupportingPeds ? 'member selection' : 'interview' };
}
