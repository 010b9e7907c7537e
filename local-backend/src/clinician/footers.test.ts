import type { FooterPayload } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';
import { say } from '../chats/say';
import type { Phase } from '../chats/visit';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { newChat } from '../dialogue/create-chat';
import { accountById } from '../people/accounts';
import { footerOf } from './footers';
import { type Sendable, words } from './sendable';
import { pharmacyRequest } from './sendables/pharmacy-request';
import { takeCase, visitOf } from './visit';

const HOUR = 3600;

/** By phase: what the member can go on with, whatever else stands there. */
const waysOn: Record<Phase, string> = {
  triage: 'chat_now',
  booked: 'live_visit',
  payment: 'chat_now',
  waiting_room: 'leave_message',
  leaving_message: 'text box',
  message_left: 'text box',
  with_clinician: 'text box',
  rating: 'chat_now',
  closed: 'chat_now',
  care_team: 'text box',
};

/** In the generic footer a time is chosen in its own menu, a visit is started from its page and paid on one in the chat, and the care team is asked about one thing at a time. */
const waysOnInSheet: Partial<typeof waysOn> = {
  triage: 'scheduler',
  booked: 'scheduler',
  payment: 'leave_message',
  care_team: 'menu',
};

const lastSaid: Record<string, (chat: Chat) => ReturnType<Sendable['say']>> = {
  nobody: () => [],
  'the member': ({ ownerId }) => [say({ type: 'text', sender_id: ownerId, data: { text: 'Hello' } })],
  'the clinician': () => [words('Hello')],
  'the clinician, with a question': pharmacyRequest.say,
};

const visitTimes = { 'no visit': undefined, 'a visit tomorrow': 24 * HOUR, 'one now': 60, 'one that is past': -HOUR };

beforeEach(() => {
  resetAll();
  clock.stop();
});

function controlsOf({ footer_input, footer_title, triage_menu }: FooterPayload): Array<string | undefined> {
  const { triage_buttons = [], buttons = [] } = triage_menu ?? {};
  return [
    ...(footer_input ? ['text box'] : []),
    ...[footer_title?.title_action, ...triage_buttons].map((control) => control?.action_payload.key),
    ...buttons.map(({ type, action }) => String(Object(action).key ?? type)),
  ];
}

test.each(
  Object.entries(waysOn).flatMap(([phase, way]) =>
    [false, true].map((hasOverlay) => [phase as Phase, hasOverlay, way] as const),
  ),
)('in the phase %s (as a sheet: %s) there is a way on, whoever wrote last and whatever is booked', (...given) => {
  const [phase, hasOverlay, way] = given;
  for (const [writer, say] of Object.entries(lastSaid)) {
    for (const [visit, inSeconds] of Object.entries(visitTimes)) {
      const chat = newChat(accountById('ana')!, { type: 'anamnestic' });
      takeCase(chat);
      chat.visitAt = inSeconds && clock.now() / 1000 + inSeconds;
      Object.assign(visitOf(chat), { phase, hasOverlay });
      chat.messages.push(...say(chat).map((message, index) => ({ ...message, _id: `${index}`, timestamp: 0 })));
      // A visit that is booked or cancelled changes what is offered first.
      const offered = visitOf(chat).phase;
      const expected = offered === phase ? way : waysOn[offered];
      const sheets = hasOverlay ? waysOnInSheet[offered] : undefined;
      expect([writer, visit, controlsOf(footerOf(chat))]).toEqual([
        writer,
        visit,
        expect.arrayContaining([sheets ?? expected]),
      ]);
    }
  }
});

test('another visit after an illness begins with the questions on it, or on something new', () => {
  const chat = newChat(accountById('ana')!, { type: 'anamnestic', subject: 'sore_throat' });
  takeCase(chat);
  Object.assign(visitOf(chat), { phase: 'closed', hasOverlay: true });
  const labelled = (label: string) => footerOf(chat).triage_menu?.buttons?.find(({ text }) => text.value === label);
  expect(labelled('Book another visit')?.type).toBe('scheduler');
  const value = [{ id: 'strep_throat', name: 'Strep throat', prob: 0.8 }];
  chat.messages.push({ ...say({ type: 'results', data: { value } }), _id: 'results', timestamp: clock.now() });
  // The app begins questions only from a menu.
  expect(labelled('Book another visit')?.next?.buttons?.map(({ type, text }) => [type, text.value])).toEqual([
    ['intake', 'Sore throat'],
    ['intake', 'A new health problem'],
  ]);
});
