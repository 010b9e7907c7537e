import { referTo } from '../../care-plan/write-care-plan';
import type { Chat } from '../../chats/chat';
import { findVisitPayment } from '../../payments/ledger';
import { receiptTextOf } from '../../payments/receipt';
import { announcePrice } from '../../payments/visit-payment';
import { wallets } from '../../payments/wallets';
import { CARE_TEAM } from '../lines';
import { type Topic, WRITE_AGAIN } from './topic';

const MEDICINE = '(medic\\w+|prescription|antibiotic|pills?|receta|antibiotico|pastillas)';
const PRICE = '(costs?|price|expensive|cuestan?|costar|precio|caros?|muy cara)';

/** By the name that the care plan gives them. */
const specialists: Array<[specialist: string, about: RegExp]> = [
  ['Physical therapist', /\b(physical therap\w+|physio\w*|fisioterap\w+)/],
  [
    'Therapist',
    /\b(psycholog\w+|psychiatr\w+|therap(y|ists?)|counsel(or|ing)\w*|p?sicolog[oa]s?|psiquiatras?|terapia|terapeutas?|(someone|somebody) to talk to|alguien con quien hablar)\b/,
  ],
  ['Dermatologist', /\b(dermatolog\w+|skin doctor)\b/],
  ['Allergist', /\b(allergist|allergy (doctor|test)|alergolog[oa])\b/],
  ['Ear, nose and throat specialist', /\b(ent|ear,? nose and throat|otorrino\w*)\b/],
];

const HOW_TO_BOOK = 'Call for a time. Your insurer’s website lists who is near you and takes new patients.';
const MEANWHILE = 'If it gets too much before then, call or text 988 at any hour.';

export function refer(chat: Chat, specialist: string): string[] {
  referTo(chat, specialist, HOW_TO_BOOK);
  const given = `The care plan now has a referral: ${specialist}.`;
  return [given, HOW_TO_BOOK, ...(specialist === 'Therapist' ? [MEANWHILE] : [])];
}

/** Money, papers, people and the app: the same for every patient. */
export const practicalTopics: Topic[] = [
  { about: /\b(insurance|insurer|copay|cover(ed|s)?|(mi|el|del) seguro|aseguradora)\b/, answer: CARE_TEAM.insurance },
  {
    about: new RegExp(`\\b${PRICE}\\b.*\\b(psych|therap|special|p?sicolog|psiquiatr|terap)`),
    answer: CARE_TEAM.insurance,
  },
  {
    about: new RegExp(`\\b(${PRICE}\\b.*\\b${MEDICINE}|${MEDICINE}\\b.*\\b${PRICE})\\b`),
    answer: 'The pharmacy tells you the price before you pay. Ask for the generic: it has the same ingredient.',
  },
  {
    about:
      /\b(costs?|price|pay|paid|payment|charged?|bill(ed)?|free|cuesta|costar|precio|pag(o|ar|ue)|cobr\w+|gratis)\b/,
    answer: ({ chat }) => [
      announcePrice(chat) ??
        receiptTextOf(findVisitPayment(wallets.get(chat.ownerId), chat.id)) ??
        'There is nothing to pay for this visit.',
    ],
  },
  {
    about:
      /\b(note|letter|excuse|justificante|constancia|certificado|nota)\b.*\b(work|school|job|boss|doctor|employer|trabajo|escuela|jefe|colegio)\b|\b(work|school|doctor'?s|sick) (note|letter|excuse)\b|\b(time off|sick leave|incapacidad)\b/,
    answer:
      'I can’t write notes for work or school in this chat. A walk-in clinic or your regular doctor’s office can, usually on the same day.',
  },
  {
    about:
      /\b(what did you (say|mean)|you said|say (it|that) again|repeat|happens next|next steps?|que sigue|que dijo|puede repetir)\b/,
    answer: 'All that we write stays here in the chat. After this visit the next steps stand in the care plan, too.',
  },
  {
    about: /\b(refills?|renew\w*|run(ning)? out|more of my|resurt\w+|renov\w+|se me (acab|termin)\w+)\b/,
    answer: CARE_TEAM.prescription,
  },
  {
    about:
      /\bare you (a |an )?(real|bot|robot|human|ai|person|machine|actual)\b|\b(eres|es usted|usted es) (un |una )?(real|robot|persona|maquina|doctora de verdad)\b/,
    answer:
      'No, I answer automatically, to show how this app works. For your own health, please see a clinician near you.',
  },
  {
    about:
      /^\W*(hello|hi|hey|hola|anybody|anyone)\b( there)?\W*$|\b(are you (still )?there|can you hear me|how are you|(sigue|esta) (usted )?ahi|como esta)\b/,
    answer: 'I’m here, and I read all that you write.',
  },
  {
    about: /\b(where|how|donde|como)\b.*\b(care plan|prescription|plan de atencion|receta)\b/,
    answer: 'After this visit, the care plan stands here in the chat and on a tab of its own, with all prescriptions.',
  },
  {
    about: /\b(cancel\w*|refund|reembolso|account|password|log ?in|this app|cuenta|contrasena|la aplicacion)\b/,
    answer: 'Support can help with that today: choose “Contact support” on the profile tab.',
  },
  {
    about: /\b(confidential|private|privacy|who (can )?(see|read)s?|confidencial|privad[oa]|quien (ve|lee))\b/,
    answer: 'Only you and your care team can read this.',
  },
  {
    about: /\b(reach|contact|write( to)?|message|text) (you|somebody|us|a clinician)\b|\b(escribirle|contactar\w*)\b/,
    answer:
      'You can write to us in this chat at any time. After the visit, leave a message here: we answer within hours.',
  },
  ...specialists.map(([specialist, about]): Topic => ({ about, answer: ({ chat }) => refer(chat, specialist) })),
  {
    about: /\b(specialist|chiropractor|surg(ery|eon)|operation|tubes|especialista|quiropractico|cirugia|operar\w*)\b/,
    answer:
      'It doesn’t take a specialist yet. If it isn’t better in two weeks, write to us again, and a clinician finds the right specialist with you.',
  },
  {
    about: /\b(are you sure|how sure|certain|accurate|(esta|es) segur[oa])\b/,
    answer: () => ['As sure as one can be from a chat.', WRITE_AGAIN],
  },
  {
    about: /\b((tests?|labs?) (results?|back)|results|(be|is|are) (back|ready)|resultados)\b/,
    answer: CARE_TEAM.test,
  },
];
