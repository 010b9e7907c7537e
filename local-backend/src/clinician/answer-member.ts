import type { Chat } from '../chats/chat';
import { topics } from '../knowledge/topics';
import { wallets } from '../payments/wallets';
import { inPlainLetters } from '../safety/dangers';
import { isAboutChild } from './about-child';
import { answerTo } from './answers/answer-to';
import * as lines from './lines';

/** Many leave out the question mark. "When I cough it hurts" is no question. */
const QUESTIONS = [
  /\?|¿/,
  /^(and |but |so )?(do|does|can|could|should|is|are|am|will|would|any)\b/,
  /^(and |but |so )?(what|when|where|how|why|which|who) (is|are|am|do|does|can|could|should|will|long|much|many|often|about|to)\b/,
  /\b((do|can|sh\w{1,4}d|could) (i|he|she|we)|to know|know what to do)\b/,
  /\b(is|are) (it|this|that|these) (\w+ )?(ok|okay|safe|normal|serious|dangerous|bad|contagious)\b/,
  /^(y |pero )?((me|le|nos|lo|la|se|se lo|se la) )?(pueden?|puedo|podria|debo|deberia|necesito un|es (muy )?(contagioso|grave|normal|peligroso|malo))\b/,
  /^(y |pero )?(que (tengo|es|puedo|debo|hago|tomo|le doy)|como (puedo|hago)|cuanto (dura|tiempo|tarda|cuesta)|cuando (puedo|debo|voy|vuelvo|estar\w*|se (me |le )?quita))\b/,
  /\bquiero saber\b|\bno se que hacer\b/,
];
/** Where something may be asked or wanted, an answer helps, but none isn't missed: "I'd like to see a psychologist". */
const HINTS = [
  /\b(i (need|want)|i'd like|i would like|quiero|quisiera|me gustaria|necesito)\b/,
  /^\w+ (or|o) \w+\W*$|\b(is|are) (?!so|very|really|not|too)\w+ (ok|okay|safe)\b/,
  /\b(won'?t|refus\w+ to|no quiere) (eat|drink|comer|beber|tomar)\b/,
  /(?<!\b(no|casi|apenas|solo) ((me|te|se|le|lo|la|nos) )*)\b(puedo|puede|podemos|podria|debo|debe|deberia)\b/,
  /(?<!\b(el|la|los|las|un|una|unos|unas|mis?|sus?) \w+ )(?<!\blo )\bque (\w+ ){0,2}(tomo|hago|doy|pongo|sirve|recomienda)\b|\bque (antib\w+|medic\w+|pastillas?|crema|jarabe)\b/,
  /\b(cuant[oa]s?|donde|cual|usted es)\b|(?<!\bno )\bse (me |le )?(va a|puede) (quitar|curar|pegar|pasar)\b/,
];

const NOTHING_MORE =
  /^\W*((no|nope|nothing( (else|more))?|(i think )?that(’|')?s (all|it)|that is all|that helps( a lot)?|i(’|')?m (good|fine|all set)|all (good|set)|not (now|right now|really)|ok(ay)?|great|perfect|thanks|thx|thank (you|u)( (so|very) much)?|doctor|for now|(good)?bye|see you|take care|nada( m[aá]s)?|eso es todo|est[aá] bien|todo bien|por (ahora|el momento)|perfecto|(muchas )?gracias|doctora|adi[oó]s|hasta luego)(?!\w)\W*)+$/i;

/** Whether the member has said that there is nothing else to talk about. */
export const isNothingMore = (text: string): boolean => NOTHING_MORE.test(text.trim());

/** Two questions in one sentence: "is it contagious and can he go to school?" */
const SENTENCES =
  /(?<=[.?!\n])\s+|,? \b(?:and|also|or|y|o)\b (?=(?:is|can|do|does|should|what|when|how|will|es|puedo|puede|debo|que|qué|cuándo|cuánto|cómo)\b)/i;

/** Her answers to all that is asked in these words, or who has them. Nothing where nothing is asked. */
export function answersTo(chat: Chat, text: string): string[] {
  const sentences = text.split(SENTENCES).map((sentence) => sentence.trim());
  const has = (sentence: string, patterns: RegExp[]) => {
    const plain = inPlainLetters(sentence);
    return patterns.some((pattern) => pattern.test(plain));
  };
  const isQuestion = (sentence: string) => has(sentence, QUESTIONS);
  const hints = sentences.filter((sentence) => !isQuestion(sentence) && has(sentence, HINTS));
  const questions = sentences.filter(isQuestion);
  const known = [
    ...questions.flatMap((question) => answerTo(chat, question) ?? generalAnswerTo(chat, question) ?? []),
    ...hints.flatMap((hint) => answerTo(chat, hint) ?? []),
  ];
  if (known.length) return [...new Set(known)];
  return questions.length ? [lines.UNKNOWN_ANSWER] : [];
}

/** These speak of adults. */
const generalAnswerTo = (chat: Chat, question: string) =>
  isAboutChild(chat) ? undefined : topics.find(({ about }) => about.test(question))?.answer;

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
