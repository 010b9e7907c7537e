/*
 * Makes the chats that one account starts with, all timed from the `now` that is passed in. Each
 * entry names only what differs from a plain intake, and `chat` fills in the rest: ids made from
 * the entry's name, a time for each message and the read mark. Three small helpers write the
 * messages, one for each side that speaks: the server, the member and the clinician.
 */
import { type Doctor, SERVER_ID, type ServerMessage } from '#/wire/src/chat';
import type { Chat } from './chat';

/**
 * In milliseconds, like `now` and the messages' timestamps.
 */
const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * One object shared by all the chats that name her, so a change made to it through one chat shows
 * in the others.
 */
const DR_PATEL: Doctor = {
  firstname: 'Nina',
  lastname: 'Patel',
  title: 'Dr. Nina Patel',
  pic: '/assets/people/np.svg',
};

/**
 * Both the owner of the chats and the sender of the answers. chatOf and chatsOf compare it with
 * the account's user id, and unreadMessages leaves out what this sender wrote.
 */
const OWNER = 'ana';
const MEMBER = 'ana-member';

/** Ana's chats, one in every state that the app tells apart. The newest comes first. */
export function seedChats(now: number): Chat[] {
  // Nothing here sorts the list: the entries have to be written in falling order of lastMessageAt,
  // from 8 minutes to 30 days ago.
  return [
    chat('clinician-active', {
      title: 'Sinus pain',
      subject: 'sinus_pain',
      visitType: 'virtual_doctor',
      status: 'in_progress',
      stage: 'zelkmd_dialog',
      doctor: DR_PATEL,
      messages: [
        asks('What brings you here today?'),
        answers('My sinuses hurt'),
        writes('Hello Ana, I have read your answers. How long has it hurt?'),
        answers('Since Monday'),
        writes('Thank you. Is one side worse than the other?'),
        writes('A photo of the swelling would help me, too.'),
      ],
      // Both of the clinician's last messages are unread.
      readMessages: 4,
      lastMessageAt: now - 8 * MINUTE,
    }),
    chat('waiting-for-clinician', {
      title: 'Rash on the arm',
      subject: 'rash',
      visitType: 'virtual_doctor',
      status: 'pending',
      stage: 'zelkmd_dialog',
      messages: [asks('Where is the rash?'), answers('On my left arm'), asks('A clinician will be with you soon.')],
      lastMessageAt: now - 40 * MINUTE,
    }),
    chat('visit-today', {
      title: 'Migraine',
      subject: 'migraine',
      status: 'pending',
      stage: 'visit_intake_scheduler',
      doctor: DR_PATEL,
      visitAt: now + 2 * HOUR,
      messages: [asks('Your visit is booked for today.')],
      lastMessageAt: now - 3 * HOUR,
    }),
    chat('visit-next-week', {
      type: 'primary_care',
      subject: 'primary_care',
      title: 'Primary care',
      visitType: 'primary_care',
      status: 'pending',
      doctor: DR_PATEL,
      visitAt: now + 7 * DAY,
      carePlanStatus: 'active',
      messages: [writes('Your yearly check-up is next week. Is there anything you want to talk about?')],
      lastMessageAt: now - 5 * HOUR,
    }),
    chat('new', {
      type: 'anamnestic',
      subject: 'sore_throat',
      title: 'Sore throat',
      messages: [asks('How long have you had a sore throat?')],
      readMessages: 0,
      lastMessageAt: now - DAY,
    }),
    chat('intake-under-way', {
      title: 'Back pain',
      subject: 'back_pain',
      messages: [
        asks('What brings you here today?'),
        answers('Back pain'),
        asks('Did it begin after lifting something heavy?'),
        answers('Yes'),
        asks('Does the pain go down into a leg?'),
      ],
      lastMessageAt: now - 2 * DAY,
    }),
    chat('results', {
      type: 'anamnestic',
      subject: 'cough',
      title: 'Cough',
      hasResults: true,
      messages: [
        asks('Do you have a fever?'),
        answers('No'),
        {
          type: 'results',
          sender_id: SERVER_ID,
          data: {
            value: [
              { id: 'common_cold', prob: 0.62, plm: 18400 },
              { id: 'acute_bronchitis', prob: 0.21, plm: 6200 },
              { id: 'pneumonia', prob: 0.04, plm: 1180, is_severe: true },
            ],
            plm: 29600,
          },
        },
      ],
      lastMessageAt: now - 4 * DAY,
    }),
    chat('child', {
      memberId: 'leo',
      title: 'Ear pain',
      subject: 'ear_pain',
      messages: [asks('Which of Leo’s ears hurts?'), answers('The right one'), asks('Has Leo had a fever?')],
      lastMessageAt: now - 6 * DAY,
    }),
    chat('care-team', {
      type: 'care_team',
      subject: 'care_team_chat',
      title: 'Care team',
      visitType: 'care_team',
      messages: [
        answers('Can I get a copy of my last lab results?'),
        { ...writes('Of course. You find them in your care plan.'), provider_type: 'ct' },
      ],
      lastMessageAt: now - 9 * DAY,
    }),
    chat('closed', {
      title: 'Seasonal allergy',
      subject: 'seasonal_allergy',
      visitType: 'virtual_doctor',
      status: 'closed',
      doctor: DR_PATEL,
      hasResults: true,
      messages: [writes('I have sent the prescription to your pharmacy. Get well soon!')],
      lastMessageAt: now - 30 * DAY,
    }),
  ];
}

/**
 * Here visitAt is in milliseconds, unlike in Chat, so that it can be reckoned from `now`.
 * readMessages counts from the oldest message; left out, it means that all are read.
 */
type ChatSeed = Pick<Chat, 'title' | 'subject' | 'messages'> &
  Partial<Omit<Chat, 'visitAt'>> & { lastMessageAt: number; visitAt?: number; readMessages?: number };

/**
 * The name has to be unique among the entries, since the ids of the chat, its case, its visit and
 * its messages are all made from it.
 */
function chat(name: string, { lastMessageAt, visitAt, readMessages, messages, ...seed }: ChatSeed): Chat {
  // The messages lie a minute apart and end at lastMessageAt. With six of them and the last 8
  // minutes ago, the first was sent 13 minutes ago.
  const spoken = messages.map((message, index) => ({
    ...message,
    _id: `${name}-${index + 1}`,
    timestamp: lastMessageAt - (messages.length - 1 - index) * MINUTE,
  }));
  // The order matters: the seed may replace the defaults above it, such as memberId or status, but
  // not the messages with their ids or the read mark below it. With readMessages at 4 the mark is
  // the fourth message, at index 3. With 0 the index is -1, which gives no mark, and
  // unreadMessages then starts from the first message.
  return {
    id: `chat-${name}`,
    ownerId: OWNER,
    memberId: MEMBER,
    caseId: `case-${name}`,
    type: 'intake',
    visitId: `visit-${name}`,
    visitType: 'intake',
    status: 'none',
    visitAt: visitAt && Math.floor(visitAt / 1000),
    ...seed,
    messages: spoken,
    lastReadId: spoken[(readMessages ?? spoken.length) - 1]?._id,
  };
}

function asks(text: string): ServerMessage {
  return { type: 'text', sender_id: SERVER_ID, data: { text } };
}

/**
 * Holds no question_info, so ownWordsIn doesn't take it for something typed.
 */
function answers(text: string): ServerMessage {
  return { type: 'answer', sender_id: OWNER, data: { value: text, display: text } };
}

/**
 * The sender of `asks` is replaced by the clinician. `introduced` knows the words of people by
 * provider_type, which the care team's chat sets to its own value.
 */
function writes(text: string): ServerMessage {
  return { ...asks(text), sender_id: 'nina-patel', source: 'virtual_doctor', provider_type: 'doctor' };
}
