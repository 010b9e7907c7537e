/*
 * Rewords what is written for a patient so that it speaks of the member the chat is about.
 * addressed looks up the chat's account and hands the message to mapTexts together with a function
 * that swaps the phrases of toParent, with the first name filled in. isAboutChild reads the same
 * account but asks something narrower: whether that member is marked as not the main one. New
 * wording for patients needs an entry in toParent, or parents read it unchanged.
 */
import type { ServerMessage } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';
import { accountById, memberOf } from '../people/accounts';
import { mapTexts } from '../spanish/map-texts';

/** What she says to a patient, and what in its place to the parent of one. */
export const toParent: Record<string, string> = {
  'I’ve read your answers.': 'I’ve read your answers about {{name}}.',
  'Then I’ll write into your care plan how to go on. Take care of yourself.':
    'Then I’ll write into {{name}}’s care plan how to go on. Take care, both of you.',
  'Please look over your medical history, and add what is missing.':
    'Please look over {{name}}’s medical history, and add what is missing.',
  'A few questions about your past and your family help me to advise you.':
    'A few questions about {{name}}’s past and family help me to advise you.',
  'are your allergies up to date?': 'are {{name}}’s allergies up to date?',
  'Where would you like to pick up your medication?': 'Where would you like to pick up {{name}}’s medication?',
  'I need to know who you are, and where your prescriptions should go.':
    'I need to know who {{name}} is, and where the prescriptions should go.',
  'Your hospital gives me your records': '{{name}}’s hospital gives me the records',
  'I’ll get your records from your hospital.': 'I’ll get {{name}}’s records from the hospital.',
  'Before I can treat you,': 'Before I can treat {{name}},',
  'Please sit quietly for five minutes, then measure your blood pressure.':
    'Please let {{name}} sit quietly for five minutes, then measure the blood pressure.',
  'Please measure your blood pressure, after sitting still for five minutes.':
    'Please measure {{name}}’s blood pressure, after five minutes of sitting still.',
  'Do you feel dizzy or faint?': 'Does {{name}} feel dizzy or faint?',
  'by a clinician who sees you regularly.': 'by a clinician who sees {{name}} regularly.',
  'You are due for your yearly wellness visit.': '{{name}} is due for a yearly wellness visit.',
  'I’d like to see you again in two weeks.': 'I’d like to see {{name}} again in two weeks.',
  'Please tell me in your own words how you have been.': 'Please tell me in your own words how {{name}} has been.',
  'Do you take exactly this now, and do well with it?': 'Does {{name}} take exactly this now, and do well with it?',
  'but your regular doctor can.': 'but {{name}}’s pediatrician can.',
  'Your test results have come.': '{{name}}’s test results have come.',
  'Your symptoms have not eased yet.': '{{name}}’s symptoms have not eased yet.',
};

/**
 * The comparison with false is strict. An unknown account, an unknown member or a missing flag
 * gives undefined, which counts as not about a child.
 */
export function isAboutChild({ ownerId, memberId }: Chat): boolean {
  return accountById(ownerId)?.members.find(({ id }) => id === memberId)?.is_main_member === false;
}

/** Her words go to whoever holds the account, and speak of the child when the chat is about one. */
export function addressed<Message extends ServerMessage>(chat: Chat, message: Message): Message {
  const account = accountById(chat.ownerId);
  // The holder's own chat is told by member id, not by isAboutChild. Here, and when the account
  // isn't found, the same message comes back untouched.
  if (!account || chat.memberId === account.user.member_id) return message;
  // A member without a first name gets an empty string where {{name}} stands.
  const { first_name: name = '' } = memberOf(account, chat.memberId);
  // Each phrase works on the result of the one before, in the order of toParent. It must match
  // letter for letter, curly apostrophe included, and only its first occurrence changes. For Leo,
  // “Do you feel dizzy or faint?” becomes “Does Leo feel dizzy or faint?”.
  const change = (text: string) =>
    Object.entries(toParent).reduce(
      (changed, [toPatient, ofChild]) => changed.replace(toPatient, ofChild.replace('{{name}}', name)),
      text,
    );
  // The new texts are written into the message that was passed in, so whoever still holds that
  // object sees them too.
  return Object.assign(message, mapTexts(message, change));
}
