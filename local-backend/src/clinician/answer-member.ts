import type { Chat } from '../chats/chat';
import { wallets } from '../payments/wallets';
import * as lines from './lines';

/** Many leave out the question mark. "When I cough it hurts" is no question. */
const QUESTION =
  /\?|¿|^(do|does|can|could|should|is|are|am|will|would)\b|^(what|when|where|how|why|which|who) (is|are|do|does|can|could|should|will|long|much|many|often|about)\b|\b((do|can|should|could) i|to know|quiero saber)\b|^(puedo|debo|necesito un|cu[aá]ndo puedo|cu[aá]nto tiempo)\b/i;
const NOTHING_MORE =
  /^\W*((no|nope|nothing( (else|more))?|that(’|')?s (all|it)|that is all|i(’|')?m (good|fine)|thanks|thank you( (so|very) much)?|doctor|bye|nada( m[aá]s)?|eso es todo|(muchas )?gracias|doctora|adi[oó]s)\b\W*)+$/i;

/** Whether the member has said that there is nothing else to talk about. */
export const isNothingMore = (text: string): boolean => NOTHING_MORE.test(text.trim());

/** A question gets what she can truly say, or who can answer it. Anything else is heard, and she asks for more. */
export function answerOf(text: string): string {
  if (!QUESTION.test(text.trim())) return lines.ANYTHING_ELSE;
  const answer = lines.answers.find(({ about }) => about.test(text))?.answer ?? lines.UNKNOWN_ANSWER;
  return `${answer} ${lines.ASK_ON}`;
}

/** What the care team's menu offers: bills, prescriptions and tests. Each that is asked about gets its answer. */
export function careTeamAnswerOf({ ownerId }: Chat, text: string): string {
  const answers: Array<[about: RegExp, answer: string]> = [
    [/\b(insurance|insurer|(mi|el) seguro|aseguradora)\b/i, lines.CARE_TEAM.insurance],
    [/\b(bill|charge|pay|paid|payment|invoice|factura|cobr|pag[aoué])/i, lastPaymentOf(ownerId)],
    [/\b(tests?|results?|labs?|blood work|an[aá]lisis|resultados?)\b/i, lines.CARE_TEAM.test],
    [/prescri|refill|renew|receta|resurt|renov/i, lines.CARE_TEAM.prescription],
  ];
  const wanted = answers.flatMap(([about, answer]) => (about.test(text) ? answer : []));
  return wanted.join('\n') || lines.CARE_TEAM.other;
}

function lastPaymentOf(ownerId: string): string {
  const last = wallets.get(ownerId).ledger.findLast(({ outcome, card }) => outcome === 'charged' && card);
  return last?.card ? lines.CARE_TEAM.paid(`$${(last.amount / 100).toFixed(2)}`, last.card) : lines.CARE_TEAM.unpaid;
}
