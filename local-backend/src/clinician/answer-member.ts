import type { Chat } from '../chats/chat';
import { wallets } from '../payments/wallets';
import * as lines from './lines';

const QUESTION = /\?|¿|^(do|does|can|could|should|is|are|what|when|where|how|why|will|may|which|who)\b/i;
const NOTHING_MORE =
  /^\W*(no|nope|nothing|that(’|')?s (all|it)|that is all|(no,? )?thank(s| you)\b.*|bye|nada|eso es todo|(no,? )?gracias)( (thanks|thank you|more|else|m[aá]s|gracias))*\W*$/i;

/** Whether the member has said that there is nothing else to talk about. */
export const isNothingMore = (text: string): boolean => NOTHING_MORE.test(text.trim());

/** A question gets what she can truly say, or who can answer it. Anything else is heard, and she asks for more. */
export function answerOf(text: string): string {
  if (!QUESTION.test(text.trim())) return lines.ANYTHING_ELSE;
  const answer = lines.answers.find(({ about }) => about.test(text))?.answer ?? lines.UNKNOWN_ANSWER;
  return `${answer} ${lines.ASK_ON}`;
}

/** What the care team's menu offers: bills, prescriptions and tests. */
export function careTeamAnswerOf({ ownerId }: Chat, text: string): string {
  if (/\b(bill|charge|pay|paid|payment|invoice|insurance|factura|cobro|pag[aoué]|seguro)/i.test(text)) {
    const last = wallets.get(ownerId).ledger.findLast(({ outcome }) => outcome === 'charged');
    return last?.card ? lines.CARE_TEAM.paid(`$${(last.amount / 100).toFixed(2)}`, last.card) : lines.CARE_TEAM.unpaid;
  }
  if (/\b(tests?|results?|labs?|blood|an[aá]lisis|resultados?)\b/i.test(text)) return lines.CARE_TEAM.test;
  if (/prescri|refill|renew|medic|receta/i.test(text)) return lines.CARE_TEAM.prescription;
  return lines.CARE_TEAM.other;
}
