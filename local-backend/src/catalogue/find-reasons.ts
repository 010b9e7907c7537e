import { drugs } from './drugs';
import type { ReasonForCare } from './reasons-for-care';
import { inPlainLetters, OF_ANY_ILLNESS, searchAsTyped, suggestFor, tellingWords } from './search';

/** By name while somebody types, and else by what their sentence may be about: at home and in an interview alike. */
export function findReasons(reasons: ReasonForCare[], typed = ''): ReasonForCare[] {
  const named = searchAsTyped(reasons, typed);
  let found = named.length ? named : reasonsIn(reasons, typed);
  const asks = ASKS.test(inPlainLetters(typed));
  const namesOnlyDrugs = tellingWords(typed).every((word) => searchAsTyped(drugs, word).length);
  // However much else a question names: "Can I take ibuprofen with my blood pressure pill?"
  const [medication] = suggestFor(drugs, typed, asks ? 0 : undefined);
  // A whole sentence about a medicine asks something; its name alone, or a refill of it, asks for more.
  if (medication && (!named.length || (asks && namesOnlyDrugs))) {
    const isQuestion = ({ code }: ReasonForCare) => code === 'medication_question';
    found = [...reasons.filter(isQuestion), ...found.filter((reason) => !isQuestion(reason))];
  }
  // A medicine that was typed stands in the result, "Prescription refill: Lisinopril", and isn't asked for again.
  return found.map((reason) =>
    medication && reason.code === 'prescription_refill'
      ? { ...reason, name: `${reason.name}: ${medication.name}` }
      : reason,
  );
}

const ASKS = /^(can|could|may|should|is|does|do|how|what|puedo|puede|debo|es|como|que)\b/;

/** The best first. Whoever reads them chooses: a wrong one costs nothing, and so a single word of a long story is enough. */
function reasonsIn(reasons: ReasonForCare[], words: string): ReasonForCare[] {
  return suggestFor(reasons, inPlainLetters(words).replace(OF_ANY_ILLNESS, ''), 0).slice(0, MOST_SUGGESTED);
}

const MOST_SUGGESTED = 4;
