import type { Chat } from '../chats/chat';
import { topics } from '../knowledge/topics';
import { wallets } from '../payments/wallets';
import { inPlainLetters } from '../safety/dangers';
import { answerTo } from './answers/answer-to';
import * as lines from './lines';

/** Many leave out the question mark. "When I cough it hurts" is no question. */
const QUESTION =
  /\?|¿|^(and |but |so )?(do|does|can|could|should|is|are|am|will|would|any)\b|^(and |but |so )?(what|when|where|how|why|which|who) (is|are|do|does|can|could|should|will|long|much|many|often|about|to)\b|\b((do|can|should|could) i|to know|know what to do)\b/;
const SPANISH_QUESTION =
  /^(y |pero )?((me |le |nos )?(puede|podria)|puedo|debo|deberia|necesito un|es (muy )?(contagioso|grave|normal|peligroso|malo)|que (tengo|es|puedo|debo|hago|tomo|le doy)|como (puedo|hago)|cuanto (dura|tiempo|tarda|cuesta)|cuando (puedo|debo|voy|vuelvo|estar\w*))\b|\bquiero saber\b|\bno se que hacer\b/;
/** What somebody wants may be worth an answer, too: "I'd like to see a psychologist". */
const WISH = /\b(i (need|want)|i'd like|i would like|quiero|quisiera|me gustaria|necesito)\b/;
const NOTHING_MORE =
  /^\W*((no|nope|nothing( (else|more))?|that(’|')?s (all|it)|that is all|i(’|')?m (good|fine)|thanks|thank you( (so|very) much)?|doctor|bye|nada( m[aá]s)?|eso es todo|(muchas )?gracias|doctora|adi[oó]s)\b\W*)+$/i;

/** Whether the member has said that there is nothing else to talk about. */
export const isNothingMore = (text: string): boolean => NOTHING_MORE.test(text.trim());

/** Two questions in one sentence: "is it contagious and can he go to school?" */
const SENTENCES =
  /(?<=[.?!\n])\s+|,? \b(?:and|also|y)\b (?=(?:is|can|do|does|should|what|when|how|will|es|puedo|puede|debo|que|qué|cuándo|cuánto|cómo)\b)/i;

/** Her answers to all that is asked in these words, or who has them. Nothing where nothing is asked. */
export function answersTo(chat: Chat, text: string): string[] {
  const sentences = text.split(SENTENCES).map((sentence) => sentence.trim());
  const isQuestion = (sentence: string) =>
    [QUESTION, SPANISH_QUESTION].some((pattern) => pattern.test(inPlainLetters(sentence)));
  const wishes = sentences.filter((sentence) => !isQuestion(sentence) && WISH.test(inPlainLetters(sentence)));
  const questions = sentences.filter(isQuestion);
  const known = [
    ...questions.flatMap((question) => answerTo(chat, question) ?? generalAnswerTo(question) ?? []),
    ...wishes.flatMap((wish) => answerTo(chat, wish) ?? []),
  ];
  if (known.length) return [...new Set(known)];
  return questions.length ? [lines.UNKNOWN_ANSWER] : [];
}

const generalAnswerTo = (question: string) => topics.find(({ about }) => about.test(question))?.answer;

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
