/*
 * Holds the medication cards by code, as the treatment pages show them. Each entry goes through
 * one of two builders that differ only in their prescription text, and gives the name, brands,
 * category, description and, where needed, warnings. The cards carry no shares: treatmentPage
 * looks them up by code and adds the percentages of the condition at hand. The codes also serve as
 * a type, so that a condition can only name a medicine that stands here.
 */
import type { PTTMedication } from '#/wire/src/ptt';

/**
 * Goes into the description and not into the warnings. Amoxicillin, azithromycin, doxycycline and
 * nitrofurantoin share it, so a change of wording reaches all four.
 */
const FINISH = 'Take the whole course, even when you feel better.';
/**
 * Stands with amoxicillin; azithromycin names itself as the choice for those who can’t take
 * penicillin.
 */
const PENICILLIN = '**Not with an allergy to penicillin.**';
/**
 * Shared by ibuprofen and naproxen, the two anti-inflammatories of the list.
 */
const STOMACH = 'Take it with food. Ask first with an ulcer, kidney disease or blood thinners, and in pregnancy.';
/**
 * Shared by cyclobenzaprine, diphenhydramine and melatonin, across both kinds of sale.
 */
const DROWSY = '**Can make you drowsy.** Don’t drive or drink alcohol with it.';

/**
 * The builders are made while the module loads, before the line that defines sold. That works
 * because a function declaration is hoisted; as a const arrow function it would throw here.
 */
const overTheCounter = sold('No prescription needed');
const prescribed = sold('Prescription only');

/** The brands are made up. */
export const medications = {
  acetaminophen: overTheCounter('Acetaminophen', 'Calmadol, Febrin', 'Pain reliever', 'Eases pain and lowers fever.', [
    'Many cold remedies contain it too. **Keep to the daily limit on the label**: more harms the liver.',
  ]),
  albuterol: prescribed('Albuterol', 'Aerovia', 'Inhaler', 'Opens the airways when there is wheezing.'),
  amoxicillin: prescribed('Amoxicillin', 'Amoxera', 'Antibiotic', `Kills common bacteria. ${FINISH}`, [PENICILLIN]),
  antacid: overTheCounter('Calcium carbonate', 'Settlez', 'Antacid', 'Neutralizes acid within minutes.'),
  azithromycin: prescribed('Azithromycin', 'Azivera', 'Antibiotic', `For those who can’t take penicillin. ${FINISH}`),
  cetirizine: overTheCounter('Cetirizine', 'Clearday', 'Antihistamine', 'Calms itching and sneezing for a whole day.'),
  clotrimazole: overTheCounter(
    'Clotrimazole',
    'Fungaway',
    'Antifungal cream',
    'Used twice a day for two to four weeks.',
  ),
  cyclobenzaprine: prescribed('Cyclobenzaprine', '', 'Muscle relaxant', 'Loosens spasms, for a few nights.', [DROWSY]),
  dextromethorphan: overTheCounter('Dextromethorphan', 'Hushex', 'Cough suppressant', 'Quiets a dry cough at night.', [
    'Not for young children, and not with some antidepressants.',
  ]),
  diphenhydramine: overTheCounter('Diphenhydramine', 'Noctrel', 'Antihistamine', 'Calms itching at night.', [DROWSY]),
  doxycycline: prescribed('Doxycycline', 'Doxavel', 'Antibiotic', `Kills many kinds of bacteria. ${FINISH}`, [
    'Skin burns more easily in the sun. Ask first in pregnancy.',
  ]),
  ear_drops: prescribed('Ofloxacin ear drops', 'Otiflo', 'Antibiotic', 'Treats the ear canal directly, for a week.'),
  famotidine: overTheCounter('Famotidine', 'Gastrel', 'Acid reducer', 'Works within an hour, and through the night.'),
  fluticasone: overTheCounter('Fluticasone', 'Nasavia', 'Nasal steroid', 'Clears the nose after a few days of use.'),
  hydrocortisone: overTheCounter('Hydrocortisone', 'Dermease', 'Steroid cream', 'Calms red, itchy skin.', [
    'Use it thinly, for a week at most, and not near the eyes.',
  ]),
  ibuprofen: overTheCounter('Ibuprofen', 'Ibrelle', 'Anti-inflammatory', 'Eases pain, swelling and fever.', [STOMACH]),
  laxative: overTheCounter('Polyethylene glycol', 'Regulyn', 'Laxative', 'Softens the stool within one to three days.'),
  melatonin: overTheCounter('Melatonin', '', 'Sleep aid', 'Helps to reset the body’s clock.', [DROWSY]),
  naproxen: overTheCounter('Naproxen', 'Naprava', 'Anti-inflammatory', 'Eases pain for up to 12 hours.', [STOMACH]),
  nitrofurantoin: prescribed('Nitrofurantoin', 'Uridan', 'Antibiotic', `Clears the bladder. ${FINISH}`, [
    '**Not with kidney disease**, and not late in pregnancy.',
  ]),
  omeprazole: overTheCounter('Omeprazole', 'Omeva', 'Acid reducer', 'Taken before breakfast, for two weeks.'),
  ondansetron: prescribed('Ondansetron', 'Ondara', 'Anti-nausea', 'Stops vomiting, so that drinks stay down.'),
  oseltamivir: prescribed('Oseltamivir', 'Fluvera', 'Antiviral', 'Shortens the flu when begun within two days.'),
  psyllium: overTheCounter('Psyllium', 'Fibrana', 'Fiber', 'Adds bulk. Take it with a full glass of water.'),
  rehydration: overTheCounter('Rehydration solution', 'Hydralin', 'Salts and sugar', 'Replaces what was lost.'),
  saline: overTheCounter('Saline spray', '', 'Nasal rinse', 'Loosens mucus. Safe at any age.'),
  sumatriptan: prescribed('Sumatriptan', 'Sumarel', 'Triptan', 'Stops an attack, best at its first sign.', [
    '**Not with heart disease** or after a stroke.',
  ]),
  terbinafine: overTheCounter('Terbinafine', 'Terbiva', 'Antifungal cream', 'Used once a day for one to two weeks.'),
} satisfies Record<string, PTTMedication>;

/**
 * Derived from the keys, which satisfies keeps as literals while it checks the cards. With a plain
 * Record annotation this would widen to string, and a misspelt code in a condition would no longer
 * fail to compile. Renaming a key means renaming it in each condition that uses it.
 */
export type MedicationCode = keyof typeof medications;

/**
 * Takes its arguments in two steps: the first call fixes the prescription text, and the function
 * it returns makes one card per call.
 */
function sold(prescription: string) {
  // Brands are written as one text and split at a comma with a blank, so "Calmadol, Febrin"
  // becomes two names; a comma without the blank would leave them as one. Warnings that aren't
  // given stay undefined and don't become an empty list.
  return (name: string, brands: string, category: string, description: string, warnings?: string[]): PTTMedication => ({
    medsFields: { name, brand_names: brands.split(', '), category, description, prescription },
    warnings,
  });
}
