import type { ServerMessage } from '#/wire/src/chat';
import type { Chat } from '../chats/chat';
import { type Said, say } from '../chats/say';
import { introduced } from '../chats/who-writes';
import { words } from '../clinician/sendable';
import { referralCard, refillCheckIn } from '../clinician/sendables/referral-card';
import { general } from '../interviews/complaints/general';
import type { Patient } from '../interviews/script';
import { scriptNamed } from '../interviews/scripts';
import { answerOnTopic, openKnowledgeChat } from '../knowledge/knowledge-agent';
import { toDoctor } from '../visits/clinicians';
import { playInterview } from './played-interview';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const OWNER = 'ana';
const ANA: Patient = { id: 'ana-member', firstName: 'Ana', isChild: false, gender: 'female' };
const LEO: Patient = { id: 'leo', firstName: 'Leo', isChild: true, gender: 'male' };

/** No visit lies ahead, and one can be had at any time. */
const offersCare = (): Partial<Chat> => ({
  visitType: 'virtual_doctor',
  clinicianVisit: { phase: 'triage', meanwhile: {} },
});

/** Ana's chats, one in every state that the app tells apart. The newest comes first. */
export function preparedChats(now: number): Chat[] {
  return [
    chat('clinician-active', {
      title: 'Sinus pain',
      subject: 'sinus_pain',
      visitType: 'virtual_doctor',
      status: 'in_progress',
      stage: 'zelkmd_dialog',
      doctor: toDoctor(),
      messages: [
        asks('What brings you here today?'),
        answers('My sinuses hurt'),
        words('Hello Ana, I have read your answers. How long has it hurt?'),
        answers('Since Monday'),
        words('Thank you. Is one side worse than the other?'),
        words('A photo of the swelling would help me, too.'),
      ],
      // Both of the clinician's last messages are unread.
      readMessages: 5,
      lastMessageAt: now - 8 * MINUTE,
    }),
    chat('waiting-for-clinician', {
      title: 'Rash on the arm',
      subject: 'rash',
      visitType: 'virtual_doctor',
      status: 'pending',
      stage: 'zelkmd_dialog',
      messages: [
        asks('Where is the rash?'),
        answers('On my left arm'),
        asks('Thank you. Your answers are with our clinicians.'),
      ],
      lastMessageAt: now - 40 * MINUTE,
    }),
    chat('visit-today', {
      title: 'Migraine',
      subject: 'migraine',
      visitType: 'virtual_doctor',
      status: 'pending',
      stage: 'visit_intake_scheduler',
      doctor: toDoctor(),
      visitAt: now + 2 * HOUR,
      messages: [asks('Before your visit, please write down when your head hurts.')],
      lastMessageAt: now - 3 * HOUR,
    }),
    chat('visit-next-week', {
      type: 'primary_care',
      subject: 'primary_care',
      title: 'Primary care',
      visitType: 'virtual_doctor',
      status: 'pending',
      doctor: toDoctor(),
      visitAt: now + 7 * DAY,
      carePlanStatus: 'active',
      messages: [words('Your visit is next week. Please have a list of your medications ready.')],
      lastMessageAt: now - 5 * HOUR,
    }),
    interview('new', 'sore_throat', 'Sore throat', { answers: 1, readMessages: 0, lastMessageAt: now - DAY }),
    interview('intake-under-way', 'back_pain', 'Back pain', { answers: 2, lastMessageAt: now - 2 * DAY }),
    // Recent enough to be treated.
    interview('results', 'cough', 'Cough', { hasResults: true, lastMessageAt: now - 3 * DAY + HOUR }),
    chat('visit-missed', {
      title: 'Dizziness',
      subject: 'dizziness',
      ...offersCare(),
      messages: [asks('We missed you at your visit. You can book a new time whenever it suits you.')],
      lastMessageAt: now - 3 * DAY,
    }),
    interview('child', 'ear_pain', 'Ear pain', { patient: LEO, answers: 1, lastMessageAt: now - 6 * DAY }),
    chat('knowledge', {
      type: 'knowledge',
      subject: 'general_question',
      title: 'Health question',
      visitType: 'knowledge',
      messages: [...openKnowledgeChat(), answers('How much sleep do I need?'), ...answerOnTopic('Sleep')],
      lastMessageAt: now - 7 * DAY,
    }),
    chat('care-team', {
      type: 'care_team',
      subject: 'care_team_chat',
      title: 'Care team',
      visitType: 'care_team',
      messages: [
        answers('Can I get a copy of my last lab results?'),
        { ...words('Of course. You find them in your care plan.'), provider_type: 'ct' },
      ],
      lastMessageAt: now - 9 * DAY,
    }),
    chat('child-visit', {
      title: 'Asthma check',
      subject: 'asthma',
      memberId: LEO.id,
      visitType: 'virtual_doctor',
      status: 'pending',
      visitAt: now + 3 * DAY,
      messages: [asks('Please have Leo’s inhaler at hand when you see the clinician.')],
      lastMessageAt: now - 10 * DAY,
    }),
    chat('visit-cancelled', {
      title: 'Pink eye',
      subject: 'pink_eye',
      ...offersCare(),
      messages: [asks('Your visit is cancelled. We’re glad that your eye is better.')],
      lastMessageAt: now - 13 * DAY,
    }),
    chat('refill-due', {
      title: 'Anxiety',
      subject: 'anxiety',
      visitType: 'virtual_doctor',
      status: 'closed',
      doctor: toDoctor(),
      messages: [
        words('Your medication will soon run out. Before a refill, I’d like to know how you are.'),
        referralCard(refillCheckIn, { caseId: 'case-refill-due', memberId: ANA.id }),
      ],
      refillDue: 'Sertraline',
      lastMessageAt: now - 20 * DAY,
    }),
    chat('closed', {
      title: 'Seasonal allergy',
      subject: 'seasonal_allergy',
      visitType: 'virtual_doctor',
      status: 'closed',
      doctor: toDoctor(),
      hasResults: true,
      messages: [words('I have sent the prescription to your pharmacy. Get well soon!')],
      lastMessageAt: now - 30 * DAY,
    }),
  ];
}

type ChatSeed = Pick<Chat, 'title' | 'subject' | 'messages'> &
  Partial<Omit<Chat, 'visitAt'>> & { lastMessageAt: number; visitAt?: number; readMessages?: number };

function chat(name: string, { lastMessageAt, visitAt, readMessages, messages, ...seed }: ChatSeed): Chat {
  const spoken = introduced(messages).map((message, index, { length }) => ({
    _id: `${name}-${index + 1}`,
    ...message,
    timestamp: lastMessageAt - (length - 1 - index) * MINUTE,
  }));
  return {
    id: `chat-${name}`,
    ownerId: OWNER,
    memberId: ANA.id,
    caseId: `case-${name}`,
    type: 'intake',
    visitId: `visit-${name}`,
    visitType: 'intake',
    status: 'none',
    visitAt: visitAt && Math.floor(visitAt / 1000),
    // Also where the visit is cancelled before anybody has opened its chat, another can be had.
    clinicianVisit: visitAt ? { phase: 'booked', meanwhile: {} } : undefined,
    ...seed,
    messages: spoken,
    lastReadId: spoken[(readMessages ?? spoken.length) - 1]?._id,
  };
}

type InterviewSeed = Omit<ChatSeed, 'title' | 'subject' | 'messages'> & { patient?: Patient; answers?: number };

function interview(
  name: string,
  subject: string,
  title: string,
  { patient = ANA, answers, ...seed }: InterviewSeed,
): Chat {
  const script = scriptNamed(subject)?.name ?? general.code;
  return chat(name, {
    ...seed,
    title,
    subject,
    type: 'anamnestic',
    visitType: 'anamnestic',
    memberId: patient.id,
    interview: { script, given: [] },
    messages: [
      { type: 'symptom', data: { [subject]: true }, userInitiated: true, sender_id: OWNER },
      ...playInterview({ name, script, ownerId: OWNER, patient, answers }),
    ],
  });
}

function asks(text: string): Said {
  return say({ type: 'text', data: { text } });
}

function answers(text: string): ServerMessage {
  return { type: 'answer', sender_id: OWNER, data: { value: text, display: text } };
}
