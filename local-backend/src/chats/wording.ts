import { accountById, memberOf } from '../people/accounts';
import type { Chat } from './chat';

/** What a patient reads, and what the parent of one does. `{{name}}` is the patient, `{{parent}}` who reads it. */
export interface Line {
  adult: string;
  child: string;
}

type Patient = Pick<Chat, 'ownerId' | 'memberId'>;

export function isAboutChild({ ownerId, memberId }: Patient): boolean {
  return accountById(ownerId)?.members.find(({ id }) => id === memberId)?.is_main_member === false;
}

/** The half of the line that fits the patient of a chat, filled in. */
export function told(chat: Patient, line: Line | string, values: Record<string, string> = {}): string {
  const account = accountById(chat.ownerId);
  const text = typeof line === 'string' ? line : line[isAboutChild(chat) ? 'child' : 'adult'];
  const names = {
    name: account ? (memberOf(account, chat.memberId).first_name ?? '') : '',
    parent: account?.members[0]?.first_name ?? '',
  };
  return fill(text, { ...names, ...values });
}

export function fill(text: string, values: Record<string, string>): string {
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => values[name] ?? placeholder);
}
