/*
 * Turns a table of wizards into messages that can be sent in a chat. Each message offers one
 * button that opens the wizard in the app and another that puts it off, and the reply depends on
 * which was chosen. Offer and reply both look up the patient through the chat, because it may be
 * about the account holder or about a child.
 */
import type { ServerOption } from '#/wire/src/messages/question';
import type { Chat } from '../../../chats/chat';
import { say } from '../../../chats/say';
import { told } from '../../../chats/wording';
import { type Sendable, words } from '../../../clinician/sendable';
import { accountById, memberOf } from '../../../people/accounts';
import { legalNameOf } from '../../../people/patient-profiles';
import { script } from './lines';

/**
 * The name and label go on to the Sendable as they are; the other two fields end up in the button
 * of the message.
 */
interface Wizard extends Pick<Sendable, 'name' | 'label'> {
  /** The name under which the app opens it. */
  opens: string;
  /** Steps that the server chooses. */
  screenList?: string[];
}

/**
 * Three wizards share these steps, and two of them put one more in front.
 */
const IDENTITY = ['photo_id_ocr', 'details', 'address', 'selfie_instructions'];

const wizards: Wizard[] = [
  {
    name: 'account-wizard',
    label: 'Account: step by step',
    opens: 'plexaAccountWizard',
  },
  {
    name: 'account-wizard-scan',
    label: 'Account: with a scanned ID and a selfie',
    opens: 'account_wizard_scan_id',
  },
  {
    name: 'account-identity',
    label: 'Account: ID, details, address, selfie',
    opens: 'plexaAccountWizardScanIdWithoutEmailAndPhone',
    screenList: IDENTITY,
  },
  {
    name: 'account-identity-phone',
    label: 'Account: phone, then the same',
    opens: 'plexaAccountWizardScanIdWithoutEmail',
    screenList: ['phone', ...IDENTITY],
  },
  {
    name: 'account-identity-email',
    label: 'Account: email, then the same',
    opens: 'plexaAccountWizardScanIdWithoutPhone',
    screenList: ['email', ...IDENTITY],
  },
  { name: 'photo-id', label: 'Account: a photo of the ID', opens: 'plexa_photo_id_wizard' },
  { name: 'selfie', label: 'Account: a selfie', opens: 'plexa_upload_selfie_wizard' },
  {
    name: 'profile-approval',
    label: 'The whole health profile, to approve',
    opens: 'me-review',
  },
];

/** What is needed before anything is shared with a clinician. In a child's chat it is the child's name that is asked for. */
export const accountWizards: Sendable[] = wizards.map(({ opens, screenList, ...sendable }) => ({
  ...sendable,
  say(chat) {
    const { isChild, name } = patientOf(chat);
    const metadata = isChild ? { dependent_member_id: chat.memberId, dependent_member_name: name } : {};
    // The health profile takes the member under keys of its own, and for an adult too. A child's
    // name becomes the first step of a given list: account-identity-phone then has child_name,
    // phone, photo_id_ocr, details, address, selfie_instructions. Without a list the field stays
    // undefined, even for a child.
    const valueHandler = {
      type: 'pass-through-dialog' as const,
      data: opens,
      metadata: opens === 'me-review' ? { memberId: chat.memberId, memberName: name } : metadata,
      screenList: screenList && [...(isChild ? ['child_name'] : []), ...screenList],
    };
    const options: ServerOption[] = [
      { value: 'done', display: 'Go on', valueHandler },
      { value: 'later', display: 'Not now', secondary: true },
    ];
    return [words(told(chat, script.fewDetails)), say({ type: 'question', subtype: 'button', data: { options } })];
  },
  hear(chat, answer) {
    // Only "later" puts it off. An answer without data passes as done, since Object(undefined) is
    // an empty object.
    if (Object(answer.data).value === 'later') return [words('Of course. Tell me when you have a minute.')];
    // The name is looked up again at this point, so it is the one on record when the answer
    // arrives.
    return [words(`Thank you. The record is now in the name of ${patientOf(chat).legalName}.`)];
  },
}));

/**
 * Anybody but the account holder counts as a child here. A chat whose owner has no account throws.
 * Trimming removes the space that is left over when one of the two names is empty.
 */
function patientOf({ ownerId, memberId }: Chat) {
  const account = accountById(ownerId);
  if (!account) throw new Error(`Nobody owns the chat of ${memberId}`);
  const member = memberOf(account, memberId);
  const { firstName, lastName } = legalNameOf(member);
  return {
    isChild: memberId !== account.user.member_id,
    name: firstName,
    legalName: `${firstName} ${lastName}`.trim(),
  };
}
