/*
 * Walks the chats that involve a clinician, from the waiting room to the rating of a finished
 * visit. The walks build on one another: `isHandedOver` gets a new chat to the waiting room,
 * `talksToClinician` continues from there, and the two visits end what that began. The screen is
 * driven through `person`, while the clinician's part is mostly played by posts to
 * `clinician/<chat id>/...`, so the chat's id is handed on from helper to helper. `opens` stops
 * the backend's clock before anything else, and it stays stopped unless a walk sets it running.
 */
import { strict as assert } from 'node:assert';
import {
  answers,
  getsResults,
  hasChat,
  isAbout,
  isInNoDanger,
  isWithClinician,
  NO,
  newestChatOf,
  opensChat,
  rightToLeft,
  takesOffer,
  YES,
} from '../harness/chat';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

const FIELD = 'Write a message...';

const footer = (person: Person) => person.page.getByTestId('chat.footer');
const field = (person: Person) => person.page.getByTestId('text_input_footer');

/**
 * Takes whatever `opensChat` takes: a `chatId` returns to a chat that exists, while `initChatData`
 * begins a new one. The clock is stopped before the app is opened, so that nothing timed by the
 * backend gets in between the steps.
 */
async function opens(person: Person, chat: Parameters<typeof opensChat>[1]): Promise<void> {
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, chat);
}

/**
 * Fills the chat's own input in the footer. The sheets that ask for a message have another field
 * and button, and go through `person.types` and `person.presses` instead.
 */
async function sends(person: Person, text: string): Promise<void> {
  await field(person).fill(text);
  await person.page.getByTestId('submit_input_footer').click();
}

/**
 * The click is dispatched straight to the entry, without Playwright's checks that it is in view
 * and uncovered. An entry that the wheel has turned away can be chosen this way too.
 */
async function turnsWheelTo(person: Person, state: string): Promise<void> {
  await footer(person).getByText(state).dispatchEvent('click');
}

/** Through the interview on a sore throat, up to the waiting room. Gives the chat's id. */
async function isHandedOver(person: Person): Promise<string> {
  await opens(person, { initChatData: { type: 'anamnestic', subject: 'sore_throat', member_id: 'ana-member' } });
  await isAbout(person);
  await isInNoDanger(person);
  await answers(person, 'How long has your throat been sore?', 'Since today');
  await answers(person, 'Do you drool, because you can’t swallow', NO);
  await answers(person, 'Do you have a fever?', NO);
  await answers(person, 'Which of these came with it?', /None of/);
  await answers(person, 'Do you smoke or vape?', YES);
  await person.sees('In which year did you start?');
  // A year that can't be right is refused, and the question stays open: 1066 brings up the notice,
  // and 2015 is then taken in the same input.
  await sends(person, '1066');
  await person.sees('Please check the year.');
  await person.picture('year');
  await sends(person, '2015');
  await answers(person, 'Is there anything else that I should know?', 'Skip', 'free-text');
  await getsResults(person, 'Common cold');
  await takesOffer(person, 'Talk to a clinician');
  await person.sees('Which state are you in right now?');
  // A state without clinicians has to block the way on, and choosing another one has to open it
  // again. Hawaii shows the notice and disables the button, and Ohio takes the notice away.
  await turnsWheelTo(person, 'Hawaii');
  await person.sees('No clinicians in this state yet');
  await person.sees('Please see a clinician near you.');
  // `isDisabled` reads the state at once and doesn't wait, so it comes after the notice has been
  // seen.
  assert.ok(await person.page.getByTestId('wheelpicker-submit').isDisabled());
  await person.picture('state-refused');
  await turnsWheelTo(person, 'Ohio');
  await person.nolongerSees('No clinicians in this state yet');
  await person.picture('state');
  await person.page.getByTestId('wheelpicker-submit').click();
  await person.sees('A clinician will be with you soon.');
  await person.picture('waiting');
  // The chat was begun without an id, so the backend is asked for Ana's newest one. This holds as
  // long as nothing begins another chat for her during the walk.
  return (await newestChatOf(person, 'ana')).id;
}

/** From the waiting room into a conversation, which Ana leaves once with a text half written. */
async function talksToClinician(person: Person): Promise<string> {
  const chatId = await isHandedOver(person);
  await person.backend.post(`clinician/${chatId}/join`);
  await person.sees('I’ve read your answers.');
  // Typed but not sent: this is the draft that has to survive leaving the chat.
  await person.types(FIELD, 'Swallowing hurts, most of all in the morning, and my voice is nearly gone.');
  await person.picture('joined');

  await person.presses(/^Back$/);
  await opensChat(person, { chatId });
  await person.page.getByTestId('submit_input_footer').waitFor();
  // The start of the text is enough to tell that the draft was put back, and not an empty field.
  assert.match(await field(person).inputValue(), /^Swallowing hurts/);
  // Holds back the answer to one message for 1.5 seconds, as otherwise "Sending" might be gone
  // before it could be seen. It is planned right before the click, so that this message uses up
  // the single time.
  await person.backend.plan({ path: '/main/api/v2/chats/*/messages', method: 'POST', delay: 1500, times: 1 });
  await person.page.getByTestId('submit_input_footer').click();
  await person.sees(/Sending/);
  await person.nolongerSees(/Sending/);
  await person.picture('delivered');
  await person.backend.post(`clinician/${chatId}/write`, { text: 'Have you taken anything for it?' });
  await person.sees('Have you taken anything for it?');
  // Once sent, the draft must not come back into the field, not even when the clinician's next
  // message arrives.
  assert.equal(await field(person).inputValue(), '');
  return chatId;
}

/**
 * Reads the survey as the backend has stored it, so the visits prove that the answers arrived and
 * weren't merely shown.
 */
async function surveyOf(person: Person, chatId: string): Promise<unknown> {
  return (await person.backend.get(`chats/${chatId}`)).clinicianVisit.survey;
}

/** Ana ends the visit herself, and rates it in the chat. */
async function visit(person: Person): Promise<void> {
  const chatId = await talksToClinician(person);
  await person.presses('End visit');
  await person.sees('End this visit?');
  await person.picture('end-visit');
  // By now two buttons bear this name: the one that asked for the end and the one that confirms
  // it. The later one in the page confirms, and without `last()` Playwright would refuse the
  // ambiguous click.
  await person.page.getByRole('button', { name: 'End visit' }).last().click();
  await answers(person, 'How was your visit?', /Great/, 'rating');
  await person.sees('This visit has ended.');
  await person.picture('ended');
  // The comparison is strict about keys too. One question was asked here, so `satisfaction` stands
  // alone, whereas the sheet in `visitWithOverlay` also leaves `next_steps`.
  assert.deepEqual(await surveyOf(person, chatId), { satisfaction: 'great' });
}

/** In a partner's edition the clinician ends it, and the survey is a sheet. */
async function visitWithOverlay(person: Person): Promise<void> {
  const chatId = await talksToClinician(person);
  // Ends the visit from the other side, so no confirmation is asked of Ana and the chat offers the
  // rating by itself.
  await person.backend.post(`clinician/${chatId}/end`);
  await answers(person, 'This visit has ended.', 'Rate your visit', 'ended');
  await answers(person, 'How was your visit?', 'Okay', 'survey');
  await answers(person, 'Do you know what to do next?', YES, 'survey-second');
  await person.nolongerSees('Rate your visit');
  await person.sees('Ask a question');
  assert.deepEqual(await surveyOf(person, chatId), { satisfaction: 'okay', next_steps: 'yes' });

  await person.presses('Ask a question');
  await answers(person, 'What is it about?', 'A prescription or a test');
  await person.types('Type your message', 'Where is my prescription?');
  await person.presses('Send message');
  // Ana hasn't written this during the walk. Seeing it beside her new question shows that the
  // question went into a conversation that was there before, not into the visit that has just
  // ended.
  await person.sees('Can I get a copy of my last lab results?');
  await person.sees('Where is my prescription?');
  await person.picture('in-care-team-chat');
}

/**
 * The chat is covered at first by an offer to ask, then by a choice of topics. The footer's field
 * is waited for only after the first message has been sent through the sheet.
 */
async function asksCareTeam(person: Person): Promise<void> {
  const careTeam = { chatId: 'chat-care-team', chatType: 'care_team' };
  await opens(person, careTeam);
  await answers(person, 'Your care team answers within hours.', 'Ask a question', 'overlay');
  await answers(person, 'What is it about?', 'A bill or my insurance', 'intents');
  await person.types('Type your message', 'I was charged twice.');
  await person.picture('message');
  await person.presses('Send message');
  await field(person).waitFor();
  await person.nolongerSees(/Sending/);
  await person.backend.post('clinician/chat-care-team/write', { text: 'We have refunded it.' });
  await person.sees('We have refunded it.');
  await person.picture('answered');
}

async function startsBookedVisit(person: Person): Promise<void> {
  await opens(person, { chatId: 'chat-visit-today' });
  // Starting now gives up the booked time, which is why a second question has to be answered
  // before the waiting room appears.
  await answers(person, 'Visit scheduled for', /Start my visit now/, 'booked');
  await answers(person, 'Cancel scheduled visit?', 'Yes, start my visit now', 'cancel-it');
  await person.sees('A clinician will be with you soon.');
}

/** The clock moves on, and the doctor service with it: nobody acts in the clinician's place here. */
async function leavesMessage(person: Person): Promise<void> {
  await isHandedOver(person);
  await person.presses(/Leave a message/);
  await person.sees('We answer within hours.');
  await sends(person, 'Please call me back.');
  await person.sees('Please call me back.');
  await person.nolongerSees(/Sending/);
  await person.picture('left');
  // Up to here the clock stood still and no reply could come. It is started only after the message
  // has been delivered and the waiting chat pictured.
  await person.backend.post('clock/run');
  await person.sees('I’ve passed your message on');
  await person.sees('You’re with Dr. Nina Patel');
  await person.picture('joined');
}

/** She goes on writing before anything is answered, and Ben leaves and comes back in between. */
async function answersLater(person: Person): Promise<void> {
  const { chatId, send } = await isWithClinician(person, { owner: 'ben' });
  // Waits until the clinician's words are on the screen, so that the next step can't overtake
  // them.
  const isTold = async (text: string) => {
    await person.backend.post(`clinician/${chatId}/write`, { text });
    await person.sees(text);
  };
  await send('pharmacy-request');
  await person.sees('Choose a pharmacy');
  // The pharmacy is still to be chosen when this arrives. The reply goes through the footer as
  // plain text and must leave that choice open, as it is answered near the end.
  await isTold('By the way, do you smoke?');
  await sends(person, 'No, I don’t.');
  await send('allergy-check');
  await isTold('Take your time.');
  await person.picture('asked-before');
  await send('questionnaire-delivery');
  await person.sees('In which year');
  // Closing the form doesn't answer it: "Tap to respond" remains in the chat, and leads back to it
  // in the last step.
  await person.page.getByTestId('questionnaire.close').click();
  await person.sees('Tap to respond');
  await person.picture('form-closed');

  await person.page.reload();
  // The reload has dropped what the page held, so the chat is entered anew by its id and whatever
  // is still open has to come from the backend.
  await isLedTo(person, 'button.tab.home', 'app_chat', { chatId });
  // The form opens again by itself, and has to be closed before the questions beneath it can be
  // reached.
  await person.page.getByTestId('questionnaire.close').click();
  await person.presses('I don’t have any');
  await person.sees('Thank you for looking it over.');
  await person.sees('No known allergies');
  // Declining counts as an answer as well: the clinician responds, and the choice of a pharmacy
  // goes away.
  await person.presses(/^Not now$/);
  await person.sees('Of course. Tell me when you know.');
  await person.nolongerSees('Choose a pharmacy');
  await person.picture('answered-later');
  await person.presses('Tap to respond');
  await person.sees('In which year');
}

async function reportsNewProblem(person: Person): Promise<void> {
  await opens(person, { chatId: 'chat-closed' });
  await answers(person, 'This visit has ended.', /Report new health problem/);
  await person.page.getByTestId('search_text_input').fill('Sore throat');
  await person.page.getByTestId('option+sore throat').click();
  await person.sees('Who is this about?');
  // The problem gets a chat of its own, so the closed visit must no longer be on the screen.
  await person.nolongerSees('This visit has ended.');
}

/**
 * Each kind of input gets a chat of its own, made before the app is opened on it. For `email` the
 * question reads "Your email, please." and is followed by the matching input.
 */
async function typesAnswers(person: Person): Promise<void> {
  for (const subtype of ['email', 'date'] as const) {
    const asked = [
      { type: 'text', data: { text: `Your ${subtype}, please.` } },
      { type: 'input', subtype, data: { infoText: 'Only your clinicians see this.' } },
    ] as const;
    await opens(person, { chatId: await hasChat(person, 'ana', asked) });
    await person.sees('Only your clinicians see this.');
    // An unfinished address is sent, so the picture shows how the chat takes it. The date is
    // pictured untouched.
    if (subtype === 'email') await sends(person, 'ana@');
    await person.picture(subtype);
  }
}

/**
 * The edition is set here and not in the walk, so `answersLater` can serve two entries with the
 * same steps.
 */
export const clinicianJourneys: Journey[] = [
  { name: 'clinician-visit', walk: visit },
  { name: 'clinician-overlay-on-white', edition: 'wendril', walk: visitWithOverlay },
  { name: 'clinician-care-team', walk: asksCareTeam },
  { name: 'clinician-booked-visit', walk: startsBookedVisit },
  { name: 'clinician-leave-message', walk: leavesMessage },
  { name: 'clinician-answered-later', walk: answersLater },
  { name: 'clinician-answered-later-on-white', edition: 'wendril', walk: answersLater },
  { name: 'clinician-new-problem', walk: reportsNewProblem },
  { name: 'clinician-typed-answers', walk: typesAnswers },
  {
    name: 'clinician-right-to-left',
    walk: rightToLeft(async (person) => {
      await opens(person, { chatId: 'chat-clinician-active' });
      await person.types(FIELD, 'The left side.');
      await person.picture('writing');
    }),
  },
];
