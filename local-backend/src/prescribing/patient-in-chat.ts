import { drugs } from '../catalogue/drugs';
import type { Chat } from '../chats/chat';
import { ownWordsIn } from '../chats/own-words';
import { inPlainLetters } from '../safety/dangers';
import { type PatientOnRecord, patientOnRecord } from './patient-on-record';

const PREGNANT = /\b(i'm|i am|estoy|tengo)( \w+){0,4} (pregnant|embarazada|embarazo)\b/;
const TAKES =
  /(?<!\b(can|could|may|should|do) )\b(i take|he takes|she takes|i'm taking|i'm on|he's on|she's on|(with|besides) my|tomo|toma|estoy tomando|con mi)\b[^.?!\n]*/g;
const ALLERGIC = /(?<!\b(not|no|never|nunca) (\w+ )?)\b(?:allergic to|alergic[oa] a(?:l| la| los| las)?) (\w+)/g;
/** They change what is safe to take, and the catalogue lacks them. */
const RISKS =
  /(?<!\b(no|not|sin) (\w+ )?)\b(blood thinners?|warfarin|eliquis|xarelto|kidney (disease|failure|problems?)|ulcer|liver disease|cirrhosis|anticoagulantes?|ulcera|cirrosis|(enfermedad|problemas?) (del|de los|en los) (higado|rinon\w*))\b/g;

/** What is known of a patient, together with what was written about them in this chat. */
export function patientIn(chat: Chat): PatientOnRecord {
  const patient = patientOnRecord(chat.ownerId, chat.memberId);
  const words = inPlainLetters(ownWordsIn(chat).join('\n'));
  const taken = words.match(TAKES)?.join(' ') ?? '';
  const medicines = drugs.filter(({ name, brands, alsoKnownAs }) =>
    [name, ...brands, ...alsoKnownAs.split(' ')].some((known) => known && taken.includes(inPlainLetters(known))),
  );
  return {
    ...patient,
    isPregnant: PREGNANT.test(words) || patient.isPregnant,
    allergies: [...patient.allergies, ...[...words.matchAll(ALLERGIC)].map((found) => found.at(-1) ?? '')],
    others: [...patient.others, ...medicines.map(({ name }) => name), ...(words.match(RISKS) ?? [])],
  };
}
