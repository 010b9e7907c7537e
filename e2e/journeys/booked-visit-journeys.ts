/*
 * Books, moves and cancels video visits, for Ana herself and for her child Leo, and checks both
 * the screens and what the backend holds. Two journeys start from a visit in the chats tab, and
 * the third goes through a partner edition's intake and its cards. The small functions at the top
 * find a visit again on a tab. The times come from the backend, since the free slot that a journey
 * takes isn't known beforehand.
 */
import assert from 'node:assert/strict';
import { answers, getsResults, isInNoDanger, isWithClinician, NO, newestChatOf, takesOffer } from '../harness/chat';
import { choosesFreeTime } from '../harness/free-time';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const opensTab = (person: Person, tab: string) => person.presses(person.page.getByTestId(`button.tab.${tab}`));

async function leavesChat(person: Person): Promise<void> {
  await person.presses(person.page.getByTestId('chat_header_back_button'));
}

/** A partner's tabs tell a parent of it. */
const cardOf = ({ page }: Person, time: string, child: string) => {
  // Cards on a tab out of view don't count. The result is a locator, which looks at the page anew
  // at each use, so it can wait for a card to come and also for it to go.
  const cards = page.getByTestId('others_visits').filter({ visible: true });
  return cards.getByRole('button', { name: time }).filter({ hasText: child });
};

/** The main edition's chats tab lists the whole family's visits. */
async function opensBookedVisit(person: Person, patient = ''): Promise<void> {
  // An empty patient filters nothing out, so the first visit in the list is opened, whoever it is
  // for.
  await opensTab(person, 'chats');
  const rows = person.page.getByTestId('screen.chat.tab').getByRole('button', { name: /Visit scheduled for/ });
  await person.presses(rows.filter({ hasText: patient }).first());
}

/** Ana books a follow-up while her visit goes on, comes back to it, and cancels it. */
async function booksFollowUp(person: Person): Promise<void> {
  const { page } = person;
  // The helper hands back a function that sends a prepared message as the clinician, here the one
  // that offers a follow-up.
  const { send } = await isWithClinician(person);
  await send('referral-schedule');
  await person.presses('Choose a time');
  await person.sees('Your provider');
  await choosesFreeTime(person);
  await person.presses('Schedule this time');
  await person.sees(/Visit scheduled for/);
  await person.sees('End visit');
  // The running visit and the new booking share one chat, and the button to end the visit must not
  // appear twice.
  assert.equal(await page.getByText('End visit').filter({ visible: true }).count(), 1);
  await person.picture('booked-in-visit');

  await leavesChat(person);
  await opensBookedVisit(person);
  // Cancelling is reached through the screen for changing the time, so this press comes first in
  // the other journey too.
  await person.presses('Change');
  await person.sees('Other providers');
  await person.presses('Cancel visit');
  await person.sees('Cancel this scheduled visit?');
  await person.presses('Cancel the visit');
  await person.sees('Your visit is cancelled');
  await person.picture('cancelled');
  // The anchors keep the pattern to a button that says just Ok or Okay, not one with the word
  // inside a longer label.
  await person.presses(/^Ok(ay)?$/);
  await person.nolongerSees(/Visit scheduled for/);
}

/**
 * Gives the start in seconds, or undefined for a chat without a visit.
 */
async function visitAt(person: Person, chatId: string): Promise<number | undefined> {
  const chat: { visitAt?: number } = await person.backend.get(`chats/${chatId}`);
  return chat.visitAt;
}

/** When the chat's visit is, as the app says it: "Tue, Dec 29, 3:30 PM". */
async function timeOf(person: Person, chatId: string): Promise<string> {
  const start = await visitAt(person, chatId);
  // A chat without a visit fails here instead of yielding the text of an invalid date.
  assert.ok(start);
  const parts = { weekday: 'short', month: 'short', day: 'numeric', hour: 'numeric', minute: '2-digit' } as const;
  // The backend counts seconds and Date milliseconds, hence the factor. Some versions of the
  // locale data put a narrow no-break space before PM, which wouldn't match the app's text, so
  // each kind of white space becomes a plain space. The zone is that of the process running the
  // journey, and the browser has to use the same one.
  return new Date(start * 1000).toLocaleString('en-US', parts).replace(/\s/g, ' ');
}

/** Ana is active, and the visit is Leo's: every page says so, and what she changes is his. */
async function changesChildsVisit(person: Person): Promise<void> {
  const { page } = person;
  // The time before the change is read first, to compare with the one after it.
  const former = await visitAt(person, 'chat-child-visit');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensBookedVisit(person, 'For Leo');
  await person.sees(/Visit scheduled for/);
  await person.presses('Change');
  await person.sees('Your provider');
  await person.sees('For Leo');
  await person.picture('child-times');
  await person.presses('Other providers');
  await choosesFreeTime(person);
  await person.presses('Schedule this time');
  // The scheduler goes away when the booking is through. Reading the backend earlier could still
  // give the former time.
  await page.getByTestId('schedule_appointment').waitFor({ state: 'detached' });
  const moved = await visitAt(person, 'chat-child-visit');
  // Comparing alone isn't enough: a lost visit gives undefined, which also differs from the former
  // time.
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
  // From here the intake is about Leo, though Ana is the one logged in.
  await person.presses(page.getByTestId('intake_profile_picker').getByRole('button', { name: 'Leo' }));
  await person.presses('Sore throat');
  await isInNoDanger(person);
  await answers(person, 'throat been sore', 'Since today');
  await answers(person, 'drool', NO);
  await answers(person, 'have a fever?', NO);
  await answers(person, 'Which of these came with it?', 'A cough');
  // This question takes several answers, so it stays open after the cough until Done is pressed.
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
  // Matches a slot whose label has the time followed by the doctor, such as "3:30 PM, Dr".
  await person.presses(page.getByTestId('scheduler.slots').getByRole('checkbox', { name: /[AP]M, Dr/ }));
  // The wait starts before the press, because Playwright reports just the requests that come after
  // it. It is awaited below.
  const booking = page.waitForRequest(
    (request) => request.method() === 'POST' && request.url().endsWith('/intake/v1/appointments'),
  );
  await person.presses('Schedule');
  // The request itself must name Leo as the patient. A page that says "For Leo" wouldn't prove
  // that.
  assert.equal((await booking).postDataJSON().participant[0].actor.identifier.value, 'leo');
  await person.sees(/You’re all set|We’re reviewing/);
  await person.sees('For Leo');
  await person.picture('child-booked');
  await person.presses('Close');
  await page.getByTestId('chat_header_back_button').waitFor();
  await person.picture('closed');
  await leavesChat(person);
  await page.getByTestId('screen.chats.tab').waitFor();

  // The chat is looked up under Ana, who holds the account, even though the visit is Leo's.
  const { id: chatId } = await newestChatOf(person, 'ana');
  // The time is kept as text now, because the cards on both tabs are found by it, also after the
  // cancelling.
  const time = await timeOf(person, chatId);
  // Leo has been the active member since his complaint. Whoever starts the app is it again.
  await person.opensApp();
  await cardOf(person, time, 'For Leo').waitFor();
  await person.picture('booked-home');
  await opensTab(person, 'care_plan');
  await person.presses('I understand');
  await person.presses(cardOf(person, time, 'For Leo'));
  await person.sees(/You’re all set|We’re reviewing/);
  await person.presses('Cancel');
  await person.sees('Cancel this visit?');
  await person.picture('sure');
  await person.presses('Keep it');
  // After "Keep it" the visit still stands, so the same button has to ask once more.
  await person.presses('Cancel');
  await person.presses('Cancel the visit');
  await person.sees('Your visit is cancelled');
  await person.picture('child-cancelled');
  await person.presses(/^Ok(ay)?$/);
  await person.presses(/^Back$/);
  await opensTab(person, 'home');
  // The home tab showed this card before, so its absence shows that the cancelling reached the
  // other tab as well.
  await cardOf(person, time, 'For Leo').waitFor({ state: 'detached' });
}

/**
 * The last journey needs the partner's edition, whose intake, scheduler and tabs differ from those
 * the first two use.
 */
export const bookedVisitJourneys: Journey[] = [
  { name: 'booked-visit-follow-up', walk: booksFollowUp },
  { name: 'booked-visit-child', walk: changesChildsVisit },
  { name: 'booked-visit-child-at-partner', edition: 'wendril', walk: booksForChild },
];
