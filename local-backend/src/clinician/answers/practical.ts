import { carePlans } from '../../care-plan/care-plans';
import { referTo } from '../../care-plan/orders';
import type { Chat } from '../../chats/chat';
import { findVisitPayment } from '../../payments/ledger';
import { receiptTextOf } from '../../payments/receipt';
import { announcePrice } from '../../payments/visit-payment';
import { wallets } from '../../payments/wallets';
import { CARE_TEAM } from '../lines';
import { pharmacyRequest } from '../sendables/pharmacy-request';
import { videoCall } from '../sendables/video-call';
import type { Topic } from './topic';

const HOW_TO_BOOK = 'Call for a time. Your insurer’s website lists who is near you and takes new patients.';

/** Into the care plan, and by the name that it gives them. */
export function refer(chat: Chat, specialist: string): string[] {
  referTo(chat, specialist, HOW_TO_BOOK);
  return [`I’ve written a referral: ${specialist}.`, HOW_TO_BOOK];
}

export const specialistTopics = {
  dermatologist: specialist('Can I see a dermatologist?', 'dermatology dermatologo', 'Dermatologist'),
  physicalTherapist: specialist(
    'Can I see a physical therapist?',
    'physiotherapy physio fisioterapeuta fisioterapia',
    'Physical therapist',
  ),
  allergist: specialist('Can I see an allergist?', 'alergologo', 'Allergist'),
  earSpecialist: specialist(
    'Can I see an ENT specialist?',
    'otorrino otorrinolaringologo',
    'Ear, nose and throat specialist',
  ),
  therapist: specialist(
    'Can I see a therapist?',
    'psychologist psychiatrist counselor therapy psicologo psiquiatra terapeuta terapia',
    'Therapist',
  ),
} satisfies Record<string, Topic>;

function specialist(question: string, words: string, name: string): Topic {
  return { question, words, answer: ({ chat }) => refer(chat, name) };
}

function lastPaymentOf(ownerId: string): string {
  const last = wallets.get(ownerId).ledger.findLast(({ outcome, card }) => outcome === 'charged' && card);
  return last?.card ? CARE_TEAM.paid(`$${(last.amount / 100).toFixed(2)}`, last.card) : CARE_TEAM.unpaid;
}

const hasTests = ({ ownerId }: Chat) =>
  carePlans.current.some((plan) => plan.ownerId === ownerId && plan.labs.length > 0);

/** Money, papers, people and the app: the same for every patient. */
export const practicalTopics = {
  price: {
    question: 'What does this visit cost?',
    words: 'price expensive cuanto cuesta consulta precio caro',
    answer: ({ chat }) => [
      announcePrice(chat) ??
        receiptTextOf(findVisitPayment(wallets.get(chat.ownerId), chat.id)) ??
        'There is nothing to pay for this visit.',
    ],
  },
  payment: {
    question: 'What did I pay?',
    words: 'pay paid payment charge charged bill twice receipt pagar pago pague cobro cobraron factura recibo',
    answer: ({ chat }) => [lastPaymentOf(chat.ownerId)],
  },
  insurance: {
    question: 'What does my insurance cover?',
    words: 'insurer insured copay covered seguro aseguradora cubre',
    answer: () => [CARE_TEAM.insurance],
  },
  sickNote: {
    question: 'Can I have a note for work or school?',
    words: 'sick excuse letter time off justificante constancia incapacidad',
    answer: () => [
      'I can’t write notes for work or school in this chat. A walk-in clinic or your regular doctor’s office can, usually on the same day.',
    ],
  },
  results: {
    question: 'Where are my test results?',
    words: 'lab labs resultados analisis laboratorio',
    answer: ({ chat }) => [hasTests(chat) ? CARE_TEAM.test : CARE_TEAM.noTest],
  },
  nextSteps: {
    question: 'Where do I find what you said?',
    words: 'care plan next steps instructions say again last repeat plan de atencion pasos dijo repetir',
    answer: () => [
      'All that we write stays here in the chat. After this visit the next steps stand in the care plan, too.',
    ],
  },
  renewal: {
    question: 'How do I renew a prescription?',
    words: 'refill refills renewal ran running out more resurtir renovar receta acabo termino',
    answer: () => [CARE_TEAM.prescription],
  },
  person: {
    question: 'Are you a real person?',
    words: 'doctor human robot bot ai machine automatic persona maquina real verdad',
    answer: () => [
      'No, I answer automatically, to show how this app works. For your own health, please see a clinician near you.',
    ],
  },
  privacy: {
    question: 'Is this private?',
    words: 'confidential private privacy confidencial privado leer',
    answer: () => ['Only you and your care team can read this.'],
  },
  support: {
    question: 'Where is support for the app?',
    words: 'account password login log cancel refund cuenta contrasena cancelar reembolso aplicacion',
    answer: () => ['Support can help with that today: choose “Contact support” on the profile tab.'],
  },
  specialist: {
    question: 'Can I see a specialist?',
    words: 'surgeon surgery operation chiropractor referral referred especialista cirujano operacion derivacion',
    answer: () => [
      'Your regular doctor can tell which specialist is right, and write the referral. Many insurers ask for one.',
    ],
  },
  pharmacy: {
    question: 'Can I choose another pharmacy?',
    words: 'change different pharmacies cambiar otra farmacia',
    answer: () => pharmacyRequest,
  },
  photo: {
    question: 'Can I send a photo?',
    words: 'picture pictures show image foto fotos imagen mostrar',
    answer: () => [
      'Yes, with the camera button below. I can’t judge it automatically, but whoever looks at it in person can see it here.',
    ],
  },
  video: { question: 'Can we have a video call?', words: 'videollamada llamada', answer: () => videoCall },
} satisfies Record<string, Topic>;
