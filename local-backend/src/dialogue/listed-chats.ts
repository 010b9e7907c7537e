import { ChatType, NetworkMessageTypes } from '#/wire/src/chat';
import { type Chat, chatsOf } from '../chats/chat';
import { whoIsItAbout } from '../interviews/who-is-it-about';
import type { Account } from '../people/accounts';

/**
 * The one with the newest message first. Merely looking behind a door leaves nothing to return to, and neither does what is
 * done with the last answer.
 */
export function listedChatsOf(account: Account): Chat[] {
  const lastHeardOf = ({ messages }: Chat) => messages.at(-1)?.timestamp ?? 0;
  return chatsOf(account)
    .filter(hasBegun)
    .sort((one, other) => lastHeardOf(other) - lastHeardOf(one));
}

/** The one to go on in. A former one comes first in the list again as soon as something is written there. */
export function ongoingPrimaryCareOf(account: Account): Chat | undefined {
  return listedChatsOf(account).find(
    ({ type, status, visitAt }) => type === 'primary_care' && (status !== 'closed' || visitAt),
  );
}

function hasBegun(chat: Chat): boolean {
  const { interview, type, messages, ownerId, visitAt, intents, source } = chat;
  if (type === 'member_onboarding' || interview?.script === 'change_pharmacy') return false;
  if (visitAt || intents?.length || (!interview && type !== ChatType.Knowledge)) return true;
  // What was answered on the website is no message here.
  if (source === 'web') return true;
  // Whom it is about says nothing yet, and the app answers some questions by itself.
  const opening = messages.filter(({ source }) => source?.startsWith(whoIsItAbout.name)).map(({ _id }) => _id);
  return messages.some(
    ({ sender_id, type, question_info }) =>
      sender_id === ownerId &&
      type !== NetworkMessageTypes.CLIENT_QUERY_ANSWER &&
      !(question_info && opening.includes(question_info.question_id)),
  );
}
