import assert from 'node:assert/strict';
import { answers, getsResults, isInNoDanger, isWithClinician, NO, newestChatOf, takesOffer } from '../harness/chat';
import { choosesFreeTime } from '../harness/free-time';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const opensTab = (person: Person, tab: string) => person.presses(person.page.getByTestId(`button.tab.${tab}`));
const upcoming = ({ page }: Person) => page.getByTestId('upcoming_visits').filter({ visible: true });

async function leavesChat(person: Person): Promise<void> {
  await person.presses(person.page.getByTestId('chat_header_back_button'));
}

const cardOf = (person: Person, time: string, patient = '') =>
  upcoming(person).getByRole('button', { name: time }).filter({ hasText: patient });

/** Every tab that lists visits has this one. Ends in a reload, after which the caller goes on from its card. */
async function findsVisitEverywhere(person: Person, time: string, patient?: string): Promise<void> {
  await cardOf(person, time, patient).waitFor();
  await person.picture('booked-home');
  await opensTab(person, 'care_plan');
  // A partner's member reads the disclaimer first.
  const agreement = person.page.getByText('I understand').filter({ visible: true });
  await agreement
    .or(person.page.getByText('Prescriptions').filter({ visible: true }))
    .first()
    .waitFor();
  if (await agreement.count()) await person.presses('I understand');
  await cardOf(person, time, patient).waitFor();
  await person.picture('booked-care-plan');
  await person.opensApp();
}

/** Ana books a follow-up while her visit goes on, comes back to it by every road, moves it and cancels it. */
async function booksFollowUp(person: Person): Promise<void> {
  const { page } = person;
  const { chatId, send } = await isWithClinician(person);
  await send('referral-schedule');
  await person.presses('Choose a time');
  await person.sees('Your provider');
  await choosesFreeTime(person);
  await person.presses('Schedule this time');
  await person.sees(/Visit scheduled for/);
  await person.sees('End visit');
  assert.equal(await page.getByText('End visit').filter({ visible: true }).count(), 1);
  await person.picture('booked-in-visit');

  await leavesChat(person);
  await opensTab(person, 'home');
  const time = await timeOf(person, chatId);
  await findsVisitEverywhere(person, time);
  // The visit that goes on is offered first.
  await person.sees('Join now to go on with your visit.');
  await person.presses('Close');

  await person.presses(cardOf(person, time));
  await person.presses('Change');
  await person.sees('Other providers');
  await person.presses('Cancel visit');
  await person.sees('Cancel this scheduled visit?');
  await person.presses('Cancel the visit');
  await person.sees('Your visit is cancelled');
  await person.picture('cancelled');
  await person.presses(/^Ok(ay)?$/);
  await person.nolongerSees(/Visit scheduled for/);
  await leavesChat(person);
  await opensTab(person, 'home');
  await cardOf(person, time).waitFor({ state: 'detached' });
}

async function visitAt(person: Person, chatId: string): Promise<number | undefined> {
  const chat: { visitAt?: number } = await person.backend.get(`chats/${chatId}`);
  return chat.visitAt;
}

/** When the chat's visit is, as the app says it: "Tue, Dec 29, 3:30 PM". */
async function timeOf(person: Person, chatId: string): Promise<string> {
  const start = await visitAt(person, chatId);
  assert.ok(start);
  const parts = { weekday: 'short', month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' } as const;
  return new Date(start * 1000).toLocaleString('en-US', parts).replace(/\s/g, ' ');
}

/** Ana is active, and the visit is Leo's: every page says so, and what she changes is his. */
async function changesChildsVisit(person: Person): Promise<void> {
  const { page } = person;
  const former = await visitAt(person, 'chat-child-visit');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses(upcoming(person).getByRole('button', { name: /For Leo/ }));
  await person.sees(/Visit scheduled for/);
  await person.presses('Change');
  await person.sees('Your provider');
  await person.sees('For Leo');
  await person.picture('child-times');
  await person.presses('Other providers');
  await choosesFreeTime(person);
  await person.presses('Schedule this time');
  await page.getByTestId('schedule_appointment').waitFor({ state: 'detached' });
  const moved = await visitAt(person, 'chat-child-visit');
  assert.ok(moved && moved !== former);

  await person.presses('Change');
  await person.presses('Cancel visit');
  await person.presses('Cancel the visit');
  await person.presses(/^Ok(ay)?$/);
  // Nothing speaks of the visit any more, and a new time can be had.
  await person.presses('Chat with a clinician now');
  await person.nolongerSees('Cancel scheduled visit?');
}

/** In a partner's edition Ana books for Leo. Closing the front desk leads on, and nothing is cancelled by one tap. */
async function booksForChild(person: Person): Promise<void> {
  const { page } = person;
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses('Book a video visit');
  await person.presses(page.getByTestId('intake_profile_picker').getByRole('button', { name: 'Leo' }));
  await person.presses('Sore throat');
  await isInNoDanger(person);
  await answers(person, 'throat been sore', 'Since today');
  await answers(person, 'drool', NO);
  await answers(person, 'have a fever?', NO);
  await answers(person, 'Which of these came with it?', 'A cough');
  await answers(person, 'Which of these came with it?', 'Done');
  await answers(person, 'Is there anything else', 'Skip');
  await getsResults(person, 'Common cold');
  await takesOffer(person, 'Talk to a clinician');
  await person.sees('Which state are you in');
  await person.presses('Select');
  await person.presses('Choose a time for a video visit');
  await person.sees('Schedule your video visit');
  await person.sees('For Leo');
  await person.picture('child-times');
  await person.presses(page.getByTestId('scheduler.day.2'));
  await person.presses(page.getByTestId('scheduler.slots').getByRole('checkbox', { name: /[AP]M, Dr/ }));
  const booking = page.waitForRequest(
    (request) => request.method() === 'POST' && request.url().endsWith('/intake/v1/appointments'),
  );
  await person.presses('Schedule');
  assert.equal((await booking).postDataJSON().participant[0].actor.identifier.value, 'leo');
  await person.sees(/You’re all set|We’re reviewing/);
  await person.sees('For Leo');
  await person.picture('child-booked');
  await person.presses('Close');
  await page.getByTestId('screen.chats.tab').waitFor();
  await person.picture('closed');

  const { id: chatId } = await newestChatOf(person, 'ana');
  const time = await timeOf(person, chatId);
  await opensTab(person, 'home');
  await findsVisitEverywhere(person, time, 'For Leo');
  await person.presses(cardOf(person, time));
  await person.sees(/You’re all set|We’re reviewing/);
  await person.presses('Cancel');
  await person.sees('Cancel this visit?');
  await person.picture('sure');
  await person.presses('Keep it');
  await person.presses('Cancel');
  await person.presses('Cancel the visit');
  await person.sees('Your visit is cancelled');
  await person.picture('child-cancelled');
  await person.presses(/^Ok(ay)?$/);
  await person.presses(/^Back$/);
  await opensTab(person, 'home');
  await cardOf(person, time).waitFor({ state: 'detached' });
}

export const bookedVisitJourneys: Journey[] = [
  { name: 'booked-visit-follow-up', walk: booksFollowUp },
  { name: 'booked-visit-child', walk: changesChildsVisit },
  { name: 'booked-visit-child-at-partner', edition: 'wendril', walk: booksForChild },
];
