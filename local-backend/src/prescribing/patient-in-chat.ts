/*
 * Searches the words of a chat for a pregnancy, medicines, allergies and risky conditions, and
 * adds what it finds to the patient's record. The words pass through `inPlainLetters` before
 * anything else, as the patterns are in lower case and without accents. Findings only add to the
 * record in a new object, and take nothing away.
 */
import { drugs } from '../catalogue/drugs';
import type { Chat } from '../chats/chat';
import { ownWordsIn } from '../chats/own-words';
import { inPlainLetters } from '../safety/dangers';
import { type PatientOnRecord, patientOnRecord } from './patient-on-record';

/**
 * Up to one word may stand after the negation: “not yet pregnant” doesn't match either. Without a
 * `g` flag, `test` keeps no position from one chat to the next.
 */
const PREGNANT = /(?<!\b(not|never|isn't|no) (\w+ )?)\b(pregnan(t|cy)|embarazad[ao]|embarazo)\b/;
const TAKES =
  /(?<!\b(can|could|may|should|do) )\b(i take|he takes|she takes|i'?m taking|i'?m on|he's on|she's on|(with|besides) my|tomo|toma|estoy tomando|con mi)\b[^.?!\n]*/g;
const ALLERGIC =
  /(?<!\b(not|no|never|nunca) (\w+ )?)\b(?:(?:al+erg\w+|reaction) to|al+ergic[oa] a(?:l| la| los| las)?) (\w+)|\b(\w*cil+in|ibuprofen|aspirin|tylenol|sulfa) al+ergy\b/g;
/** They change what is safe to take. Most are none of the catalogue's, which speaks against any medicine. */
const RISKS = new RegExp(
  `(?<!\\b(no|not|sin) (\\w+ )?)\\b(${[
    'blood ?thinn\\w+|anticoagulantes?|warfarina?|coumadin|eliquis|xarelto|pradaxa|heparina?|plavix|clopidogrel',
    'lithium|litio|methotrexate|metotrexato|prednisona?|prednisone|water pills?|diureti\\w+',
    '(kidney|liver|heart|bleeding) (disease|failure|problems?|disorder|condition|transplant)|bad kidneys|one kidney',
    'ulcers?|ulceras?|cirrhosis|cirrosis|hepatitis|hemophilia|hemofilia|diabet\\w+',
    'high blood pressure|blood pressure (pill|med|tablet)\\w*|presion alta|hipertension|para la presion|asthma|asma',
    '(enfermedad|problemas?) (del|de los|en los) (higado|rinon\\w*|corazon)',
  ].join('|')})\\b`,
  'g',
);

/** What is known of a patient, together with what was written about them in this chat. */
export function patientIn(chat: Chat): PatientOnRecord {
  const patient = patientOnRecord(chat.ownerId, chat.memberId);
  const words = inPlainLetters(ownWordsIn(chat).join('\n'));
  const taken = words.match(TAKES)?.join(' ') ?? '';
  // Only the phrases after “i take” and the like are searched, so a medicine merely asked about
  // doesn't count. An empty `alsoKnownAs` splits into one empty string, which every text includes,
  // hence `known &&`.
  const medicines = drugs.filter(({ name, brands, alsoKnownAs }) =>
    [name, ...brands, ...alsoKnownAs.split(' ')].some((known) => known && taken.includes(inPlainLetters(known))),
  );
  // `isPregnant` stays undefined when neither source tells, which isn't a no. In `ALLERGIC` the
  // last group holds “penicillin” from “penicillin allergy”, the one before it from “allergic to
  // penicillin”.
  return {
    ...patient,
    isPregnant: PREGNANT.test(words) || patient.isPregnant,
    allergies: [
      ...patient.allergies,
      ...[...words.matchAll(ALLERGIC)].map((found) => found.at(-1) ?? found.at(-2) ?? ''),
    ],
    others: [...patient.others, ...medicines.map(({ name }) => name), ...(words.match(RISKS) ?? [])],
  };
}
