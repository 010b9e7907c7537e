/*
 * Sends a sentence and a diagnosis that names exactly one condition. The choice goes from the
 * conditions found, to the subject of the chat, to a fixed id, so there is one to show in every
 * case.
 */
import type { Chat } from '../../../chats/chat';
import { say } from '../../../chats/say';
import { type Sendable, words } from '../../../clinician/sendable';
import { foundConditions } from '../../../conditions/found-conditions';
import { hasProfile } from '../../../conditions/profiles';
import { complaints } from '../../../interviews/complaints';

export const diagnosis: Sendable = {
  name: 'diagnosis',
  label: 'Diagnosis',
  say: (chat) => [
    words('Here is my diagnosis. Open it to read what helps, and how long it usually takes.'),
    say({ type: 'doctor_diagnosis', data: { value: [{ id: likeliestIn(chat) }] } }),
  ],
};

/** Without results she goes by what the chat is about. */
function likeliestIn(chat: Chat): string {
  const [found] = foundConditions(chat);
  if (found) return found.id;
  if (hasProfile(chat.subject)) return chat.subject;
  // Here the subject is taken for the code of a complaint. The first key of its conditions wins,
  // so the order in which they are listed matters; an unknown code leads to viral_infection.
  const [commonest] = Object.keys(complaints.find(({ code }) => code === chat.subject)?.conditions ?? {});
  return commonest ?? 'viral_infection';
}
