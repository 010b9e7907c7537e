import type { Member } from '#/wire/src/users';
import { factsOnRecords } from '../care-plan/asked-renewals';
import type { Chat } from '../chats/chat';
import { accountById } from '../people/accounts';
import { monthsSince } from '../people/members';
import { general, toldBy } from './complaints/general';
import { recall, type Sitting } from './interviewer';
import { renewal, renewedIn } from './renewal';
import type { Patient } from './script';
import { scriptNamed } from './scripts';
import { isPatientKnown, PATIENT_UNKNOWN, whoIsItAbout } from './who-is-it-about';

/** Where the interview of a chat stands. Nothing for a chat that no interviewer has led. */
export function sittingOf(chat: Chat): Sitting | undefined {
  const script = scriptNamed(chat.interview?.script);
  const family = accountById(chat.ownerId)?.members.map(toPatient) ?? [];
  const patient = family.find(({ id }) => id === chat.memberId);
  if (!script || !patient) return undefined;
  const given = chat.interview?.given ?? [];
  const sitting = { script, messages: chat.messages, given, patient, family };
  const first = { ...sitting, script: scriptNamed(whoIsItAbout.name) ?? whoIsItAbout };
  if (given.includes(PATIENT_UNKNOWN) && !isPatientKnown(recall(first).facts)) return first;
  if (script.name === renewal.name) {
    return { ...sitting, given: [...given, ...factsOnRecords(chat, recall(sitting).facts)] };
  }
  const next = script.goesOnWith?.(recall(sitting).facts);
  if (!next) return sitting;
  const goesOn = scriptNamed(next) ?? scriptNamed(general.code) ?? script;
  return { ...sitting, script: goesOn, given: [...given, ...toldBy(next)] };
}

/** What a renewal is asked for. */
export function askedToRenew(chat: Chat): string[] {
  const sitting = sittingOf(chat);
  return sitting?.script.name === renewal.name ? renewedIn(recall(sitting).facts).map(({ rx_name }) => rx_name) : [];
}

/** Who a chat is about, also where no interviewer leads it. */
export function patientIn({ ownerId, memberId }: Chat): Patient | undefined {
  const member = accountById(ownerId)?.members.find(({ id }) => id === memberId);
  return member && toPatient(member);
}

function toPatient({ id, first_name, is_main_member, gender, dob }: Member): Patient {
  return {
    id,
    firstName: first_name ?? '',
    isChild: !is_main_member,
    gender,
    months: dob ? monthsSince(dob) : undefined,
  };
}
