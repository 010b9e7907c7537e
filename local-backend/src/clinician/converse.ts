import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import { reviewRenewal } from '../care-plan/renewals';
import type { Chat } from '../chats/chat';
import type { Said } from '../chats/say';
import { accountById } from '../people/accounts';
import { HELP, soundsDangerous, WHO_HELPS } from '../safety/dangers';
import { addressed } from './about-child';
import { medicineCheck } from './answers/medicines';
import { answerOn, GOODBYE, isTopic, waitsForCheck } from './answers/topics';
import { giveBack } from './give-back';
import * as lines from './lines';
import { advice, put, type Sendable, sourceOf, words } from './sendable';
import { careTeamMenu } from './sendables/care-team-menu';
import { dangerQuestion } from './sendables/danger-question';
import { finding } from './sendables/finding';
import { offerRefill } from './sendables/refill-offer';
import { topicMenu } from './sendables/topic-menu';
import { visitOf } from './visit';
import { isTold, unansweredIn, writtenTo } from './written-to';

// What the automated clinician says. She answers what is pressed. To typed words she names who helps in need, and offers
// buttons.

/** She has read the interview or the request, and what was written since. */
export function openTalk(chat: Chat): Said[] {
  if (!isOpen(chat, dangerQuestion)) return begin(chat);
  chat.talk = { answered: [], hasToBegin: true };
  return put(dangerQuestion, chat);
}

function begin(chat: Chat): Said[] {
  chat.talk = undefined;
  const name = accountById(chat.ownerId)?.members[0]?.first_name ?? '';
  const hello = chat.renewal ? words(lines.greetingOnRefill(name)) : addressed(chat, words(lines.greeting(name)));
  const said = [hello, ...put(finding, chat), ...replyTo(chat)];
  // A member who doesn't wait for the review of a renewal gets its outcome now.
  const reviewed = chat.renewal === 'in_review' ? reviewRenewal(chat, true) : [];
  const offer = chat.renewal === 'to_talk_over' ? offerRefill(chat) : [];
  return goOn(chat, [...said, ...reviewed, ...offer], waitsForCheck(chat) ? medicineCheck : topicMenu);
}

/** What she says to messages and photos. */
export function answerMember(chat: Chat): Said[] {
  if (chat.talk?.hasToBegin) return begin(chat);
  // Somebody in danger who writes "ok" isn't offered anything else.
  const isInDanger =
    lastSaidIn(chat)?.data?.text === HELP && !chat.messages.slice(-1).some((last) => isTold(chat, last));
  return isInDanger ? [] : goOn(chat, replyTo(chat));
}

/** What follows at once when a question is answered. Nothing where the answer was that this is all. */
export function followAnswer(chat: Chat, answered: Sendable, answer: ServerMessage): Said[] | undefined {
  const chosen = answer.data?.value;
  if (answered === topicMenu) {
    if (isTopic(chosen)) return goOn(chat, answerOn(chat, chosen));
    return chosen === GOODBYE && waitsForCheck(chat) ? goOn(chat, [], medicineCheck) : undefined;
  }
  const said = put(answered, chat, answered.hear?.(chat, answer) ?? []);
  if (answered === medicineCheck && chat.renewal) {
    return goOn(chat, [...said, ...(chat.renewal === 'to_talk_over' ? offerRefill(chat) : [])]);
  }
  if (answered !== dangerQuestion) return said.length ? goOn(chat, said) : said;
  // Nothing else is said to somebody in danger.
  if (chosen !== false) return said;
  return chat.talk?.hasToBegin ? begin(chat) : goOn(chat, replyTo(chat));
}

/** A member who goes on writing in place of a Yes or No is told where there is help, and asked again. */
export function askForDanger(chat: Chat, text: string): Said[] | undefined {
  if (isOpen(chat, dangerQuestion)) return instead(chat, [advice(WHO_HELPS), ...put(dangerQuestion, chat)]);
  return soundsDangerous(text) ? instead(chat, put(dangerQuestion, chat)) : undefined;
}

export function careTeamReplyTo(chat: Chat): Said[] {
  const said = [advice(WHO_HELPS), ...put(careTeamMenu, chat)];
  return instead(
    chat,
    said.map((message) => ({ ...message, provider_type: ProviderType.CT })),
  );
}

/** An honest word on a photo, a friendly one on thanks, and who helps in need before anything is offered. */
function replyTo(chat: Chat): Said[] {
  const heard = unansweredIn(chat);
  const photo = heard.some(({ type }) => type === 'photo') ? [words(lines.PHOTO_REPLY)] : [];
  if (writtenTo(chat).length) return [...photo, advice(WHO_HELPS)];
  const isGreeted = heard.some(({ type, sender_id }) => type === 'text' && sender_id === chat.ownerId);
  return isGreeted ? [...photo, words(lines.KIND_REPLY)] : photo;
}

const TELLS = ['text', 'textNote', 'doctor_diagnosis', 'care_plan_widget', 'video_call'];

/** With what she can answer, unless she has asked something, or somebody plays her. */
function goOn(chat: Chat, said: Said[], question = topicMenu): Said[] {
  const { phase, isPlayed } = visitOf(chat);
  if (phase !== 'with_clinician' || isPlayed) return said;
  const isAsking = said.length > 0 && !TELLS.includes(said.at(-1)?.type ?? '');
  return instead(chat, isAsking ? said : [...said, ...giveBack(chat), ...put(question, chat)]);
}

/** Her newest question takes the place of those before, which can't be answered any more. */
function instead(chat: Chat, said: Said[]): Said[] {
  const former = [topicMenu, medicineCheck, dangerQuestion, careTeamMenu].flatMap(
    (sendable) => openQuestionOf(chat, sendable) ?? [],
  );
  return said.map((message, index) => {
    const question_id = former[index]?._id;
    return question_id ? { ...message, question_info: { question_id } } : message;
  });
}

/** Her newest question of this kind, while it has no answer. */
function openQuestionOf({ messages }: Chat, sendable: Sendable): ServerMessage | undefined {
  const asked = messages.findLast(({ type, source }) => type === 'question' && source === sourceOf(sendable));
  return messages.some(({ question_info }) => question_info?.question_id === asked?._id) ? undefined : asked;
}

const lastSaidIn = ({ messages, ownerId }: Chat) => messages.findLast(({ sender_id }) => sender_id !== ownerId);

/** Nothing was said since. */
function isOpen(chat: Chat, sendable: Sendable): boolean {
  const last = lastSaidIn(chat);
  return last !== undefined && openQuestionOf(chat, sendable) === last;
}
