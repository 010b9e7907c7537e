/*
 * Turns a list of referrals, written as plain data, into messages that a clinician can put into a
 * chat. An entry holds the words to say, the look of the card and the action behind its button.
 * The mapping at the end gives each entry a `say`, which sends the words through `told` and then
 * the card through `referralCard`. Whatever depends on the moment or on the chat, such as a
 * deadline or another chat's id, stands in `more`, which runs when the card is sent and not when
 * the module is loaded.
 */
import { chats } from '../../../chats/chat';
import { told } from '../../../chats/wording';
import { type Sendable, words } from '../../../clinician/sendable';
import { type Referral, referralCard, refillCheckIn, urgentCare } from '../../../clinician/sendables/referral-card';
import { clock } from '../../../core/clock';
import { script } from './lines';

/**
 * In milliseconds: 30 * 60 * 1000 = 1,800,000. The words of `liveVisit` promise the same half
 * hour, so change both together.
 */
const OFFER_LASTS = 30 * 60 * 1000;

const liveVisit: Referral = {
  name: 'referral-live-visit',
  words: 'Let’s talk face to face. I have time within the next half hour.',
  title: 'Video visit',
  description: 'Find a quiet place with good light.',
  picture: 'care',
  button: 'Start a video visit',
  action: { type: 'start_live_visit' },
  // A function, so that the half hour counts from the sending. A value worked out here once would
  // grow stale while the backend runs.
  more: () => ({ expires_at: clock.now() + OFFER_LASTS }),
};

/**
 * The order here is the order of `referrals`. Names should differ, as the sending route takes the
 * first that matches. They also make the labels: `referral-live-visit` becomes “Referral: live
 * visit”.
 */
const list: Referral[] = [
  {
    name: 'referral-primary-care',
    words: script.regularClinician,
    title: 'Primary care',
    description: 'For refills, readings and long-term conditions.',
    picture: 'care',
    button: 'Go to primary care',
    action: { type: 'primary_care' },
  },
  urgentCare,
  {
    name: 'referral-chat-questionnaire',
    words: 'A few short questions will help me to choose the right treatment.',
    title: 'Before we treat it',
    description: 'Three questions, about a minute.',
    picture: 'general_question',
    button: 'Answer the questions',
    action: { type: 'chat_questionnaire', questionnaire_id: 'before_treatment' },
  },
  {
    name: 'referral-blood-pressure',
    words: script.measure,
    title: 'Blood pressure',
    description: 'Add a reading whenever you take one.',
    picture: 'high_blood_pressure',
    button: 'Add a reading',
    action: { type: 'measurement' },
    // The action says just that something is measured; this adds what.
    more: () => ({ messageType: 'blood_pressure' }),
  },
  liveVisit,
  { ...liveVisit, name: 'referral-expired-visit', more: () => ({ expires_at: clock.now() }) },
  {
    name: 'referral-wellness-visit',
    words: script.wellnessVisit,
    title: 'Wellness visit',
    description: 'Screenings, vaccines and time for your questions.',
    picture: 'check_up',
    button: 'Ask for a visit',
    action: { type: 'schedule_wellness_visit' },
  },
  {
    name: 'referral-check-in',
    words: 'You can check in for your visit now.',
    title: 'Your visit is about to begin',
    picture: 'check_up',
    button: 'Check in',
    action: { type: 'appointment_check_in' },
  },
  {
    name: 'referral-schedule',
    words: script.seeAgain,
    title: 'Follow-up visit',
    description: 'Choose a time that suits you.',
    picture: 'check_up',
    button: 'Choose a time',
    action: { type: 'schedule_appointment' },
  },
  {
    name: 'referral-care-plan',
    words: 'I’ve written down the next steps for you.',
    title: 'Your next steps',
    picture: 'prescription_refill',
    button: 'Open my care plan',
    action: { type: 'in_app_navigation' },
  },
  {
    name: 'referral-other-chat',
    words: 'We have talked about this before. Let’s go on there.',
    title: 'Your earlier chat',
    picture: 'general_question',
    button: 'Open the chat',
    action: { type: 'redirect_chat' },
    more: (chat) => {
      // Takes the first other chat of the same owner in the order of `chats.current`. If the owner
      // has chats 1, 2 and 3 in that order and the card goes into 1, the button leads to 2; sent
      // into 2, it leads to 1.
      const chat_id = chats.current.find(({ id, ownerId }) => ownerId === chat.ownerId && id !== chat.id)?.id;
      // With no other chat, the button leads back to this one, so there is always an id. The label
      // and the type are given again because this is a whole button; keep them the same as above.
      return { button: { code: 'Open the chat', action: { type: 'redirect_chat', chat_id: chat_id ?? chat.id } } };
    },
  },
  {
    name: 'referral-mental-health-assessment',
    isForAdults: true,
    words: 'I’d like to understand how you have been feeling lately.',
    title: 'Mood and worries',
    description: 'About five minutes. Only your care team sees the answers.',
    picture: 'depression',
    button: 'Start the assessment',
    action: { type: 'bh_assessment' },
  },
  refillCheckIn,
  {
    name: 'referral-questionnaire',
    isForAdults: true,
    words: 'Your habits matter for this treatment.',
    title: 'Sleep and habits',
    picture: 'fatigue',
    button: 'Open the questionnaire',
    action: { type: 'questionnaire', questionnaire_id: 'habits' },
  },
  {
    name: 'referral-link',
    words: 'Renewing a prescription has a way of its own.',
    title: 'Renew a prescription',
    picture: 'prescription_refill',
    button: 'See how',
    action: { type: 'renew_rx' },
    more: () => ({
      button: { code: 'See how', action: { type: 'renew_rx' }, deeplink: '/pages/help/renewing-a-prescription' },
    }),
  },
];

/** One for each action that a referral's button can have. */
export const referrals: Sendable[] = list.map((referral) => ({
  name: referral.name,
  label: referral.name.replace('referral-', 'Referral: ').replaceAll('-', ' '),
  isForAdults: referral.isForAdults,
  // A referral without `more` passes undefined as the third argument. The words come first in the
  // array, ahead of the card.
  say: (chat) => [words(told(chat, referral.words)), referralCard(referral, chat, referral.more?.(chat))],
}));
