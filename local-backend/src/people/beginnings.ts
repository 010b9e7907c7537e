/*
 * Puts an account into a state that something outside the app could have left it in, picked by its
 * key from one table. An entry's begin changes the account in place or writes to shared stores,
 * such as chats, wallets and insurances, and returns nothing. The web cases start a chat with the
 * source web or book a visit; the others set up payment, insurance, address, email or terms.
 */
import type { NewCase } from '#/wire/src/chat';
import { VisitExtension } from '#/wire/src/visits';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { addMessage, type Chat, chats } from '../chats/chat';
import { say } from '../chats/say';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { createChat, newChat } from '../dialogue/create-chat';
import { askNext } from '../dialogue/interview-chat';
import { insuranceWanted } from '../payments/insurance-request';
import { checkCoverage } from '../payments/insurers';
import { insurances, wallets } from '../payments/wallets';
import { hearMedicineAnswer } from '../prescribing/medicine-check';
import { extension } from '../visits/extensions';
import { findFreeSlots, isQueueSlot } from '../visits/free-slots';
import { bookVisit } from '../visits/visit-course';
import { type Account, memberOf, RENEWED_AGREEMENTS } from './accounts';

const DAY = 24 * 60 * 60 * 1000;

interface Beginning {
  label: string;
  begin(account: Account): void;
}

/** What may have happened outside the app, and makes it ask or show something when it next starts. */
export const beginnings: Record<string, Beginning> = {
  'web-urgent-care': {
    label: 'Began urgent care on the website',
    begin: (account) => beginChat(account, { type: 'anamnestic', subject: 'sore_throat' }),
  },
  'web-primary-care': {
    label: 'Began primary care on the website',
    begin: (account) => beginChat(account, { type: 'primary_care', subject: 'primary_care' }),
  },
  'web-campaign': {
    label: 'Followed a campaign on the website',
    begin(account) {
      // The result of newChat is only spread into this object, so the entry itself has to put the
      // chat into the list, at the front.
      const chat: Chat = {
        ...newChat(account, { type: 'post_anamnestic', subject: 'behavioral_health' }),
        source: 'web',
      };
      const text = 'Thank you for telling us on our website how you feel. Your answers are saved here.';
      addMessage(chat, say({ type: 'text', source: 'preshare_from_web', data: { text } }));
      chats.current.unshift(chat);
    },
  },
  'web-treatment': {
    label: 'Asked for a treatment on the website',
    begin(account) {
      const chat: Chat = {
        ...newChat(account, { type: 'post_anamnestic', subject: 'erectile_dysfunction' }),
        source: 'web',
      };
      // The website asks the same before a medicine.
      hearMedicineAnswer(chat, true);
      const given = ['since', 'check', 'check:no', `chat:${chat.id}`, `case:${chat.caseId}`];
      // Has to be in place before askNext, which gets nothing but the chat: the answers from the
      // website then count as given. Two of them carry the chat's and the case's own ids, so they
      // can't be a fixed list.
      chat.interview = { script: chat.subject, given };
      askNext(chat);
      chats.current.unshift(chat);
    },
  },
  'web-appointment': {
    label: 'Booked a visit on the website',
    begin(account) {
      account.onboardingCompleted = false;
      const chosen = reasonsForCare.find(({ isUnlisted }) => !isUnlisted);
      account.onboardingIntentId = String(chosen?.id);
      // Narrows the entries to real slots and drops those of the queue. With no search result, or
      // none that fits, first is undefined.
      const [first] =
        findFreeSlots(new Date(clock.now()), new Date(clock.now() + 7 * DAY)).entry?.flatMap(({ resource }) =>
          resource.resourceType === 'Slot' && !isQueueSlot(resource) ? resource : [],
        ) ?? [];
      // The visit carries the same reason id that the account keeps for its onboarding, here as
      // JSON text.
      const reason = JSON.stringify([{ id_v2: account.onboardingIntentId, label: chosen?.name }]);
      const extensions = [extension(VisitExtension.MEDICAL_CHAT_INTENT, reason)];
      // Without a free slot in the next seven days no visit is booked, but the onboarding fields
      // stay set.
      if (first) bookVisit({ ownerId: account.user._id, memberId: account.user.member_id }, first, extensions);
    },
  },
  'pays-for-visits': {
    label: 'Has to pay for visits',
    begin({ user }) {
      wallets.get(user._id).paysForVisits = true;
    },
  },
  'asked-for-insurance': {
    label: 'Has to give an insurance before a visit',
    begin({ user }) {
      insuranceWanted.set(user._id, true);
    },
  },
  insured: {
    label: 'Has an insurance on file',
    begin(account) {
      const insurance = { payerName: 'harbor_health', memberId: 'HH 204 771' };
      // Kept under the holder's member id, whereas the wallet goes by the user id. The coverage is
      // spread last, so its fields win over equal names.
      insurances.set(memberOf(account, undefined).id, { ...insurance, ...checkCoverage(insurance) });
    },
  },
  'has-address': {
    label: 'Has given an address',
    begin({ addresses }) {
      const address = { line1: '21 Harbor St', city: 'Boston', state: 'MA', postal_code: '02110', country: 'US' };
      addresses.push({ address, is_default: true, id: newId('address'), created_date: clock.now() });
    },
  },
  'email-unconfirmed': {
    label: 'Has an email address that nobody has confirmed',
    begin(account) {
      const { email = '' } = account;
      // The address moves from confirmed to merely given. It still leads to the account through
      // signUpEmails, but a login by code then needs the birth date too.
      Object.assign(account, { email: undefined, unconfirmedEmail: email, signUpEmails: [email] });
    },
  },
  'no-email': {
    label: 'Has given no email address',
    begin(account) {
      account.email = undefined;
    },
  },
  'new-terms': {
    label: 'Has new terms and agreements to accept',
    begin(account) {
      account.user.flags.saw_tos_version = '0';
      // A copy, so that the account's list is its own and the shared constant stays as it is.
      account.renewals = [...RENEWED_AGREEMENTS];
    },
  },
};

function beginChat(account: Account, newCase: NewCase): void {
  // The member id comes last, so the case belongs to the account holder whatever newCase holds.
  createChat(account, { ...newCase, member_id: account.user.member_id }).source = 'web';
}
