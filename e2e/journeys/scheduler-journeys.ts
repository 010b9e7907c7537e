/*
 * These walks try the scheduler of video visits: booking, moving, cancelling, queueing, losing a
 * time to somebody else, and joining. Ana reaches it either through the questions of a new chat or
 * by the link of an appointment that the backend already has, and then picks days and times by
 * their position. Flags, bookings and planned replies are set on the backend before the step that
 * depends on them. Walks that wait for a clinician stop the clock, take their pictures, and then
 * move it on by hand.
 */
import assert from 'node:assert/strict';
import type { Chat } from '../../local-backend/src/chats/chat';
import { answers, describesSoreThroat, getsResults, isAbout, rightToLeft, takesOffer } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { followsLink } from '../harness/links';
import type { Person } from '../harness/person';

/**
 * Used with a wildcard for the appointment's id, to plan the reply to a move.
 */
const BOOKINGS = '/patient/intake/v1/appointments';
/**
 * Behind "appointment-" stands the id of the chat, the same chat-visit-today that joinsFromLink
 * books anew.
 */
const VISIT_TODAY = 'https://app.zelk.invalid/appointments/appointment-chat-visit-today';

/** The nth free time that is shown, the queue's aside. */
const time = ({ page }: Person, index: number) =>
  page
    .getByTestId('scheduler.slots')
    .getByRole('checkbox', { name: /[AP]M, Dr/ })
    .nth(index);

/**
 * The day counts from today, and the index from the first free time of that day: day 3 with index
 * 1 is the second time, three days ahead. The day comes first because the times shown belong to
 * it.
 */
async function choosesTime(person: Person, day: number, index = 0): Promise<void> {
  await person.page.getByTestId(`scheduler.day.${day}`).click();
  await time(person, index).click();
}

/**
 * Ends in the open scheduler with no time chosen. Callers go on from there with either a free time
 * or the queue.
 */
async function comesToScheduler(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.presses('Book a video visit');
  await person.page.getByTestId('intake_profile_picker').getByRole('button', { name: 'Ana' }).click();
  await person.presses('Sore throat');
  await isAbout(person);
  await describesSoreThroat(person);
  await getsResults(person, 'Common cold');
  await takesOffer(person, 'Talk to a clinician');
  await person.sees('Which state are you in');
  await person.presses('Select');
  await answers(person, 'or to see one by video later?', 'Choose a time for a video visit', 'ways-to-be-seen');
  await person.sees('Schedule your video visit');
}

/** From the home tab to a booked visit, which is found among the chats, moved and cancelled there. */
async function booksMovesAndCancels(person: Person): Promise<void> {
  await comesToScheduler(person);
  await person.picture('today');
  await choosesTime(person, 2);
  await person.picture('chosen');
  await person.presses('Schedule');
  // A booking may be settled at once or still be under review, and both headings count as success.
  await person.sees(/You’re all set|We’re reviewing/);
  await person.picture('booked');

  // The first press opens the choice of a new time, the second, below, confirms it. Another day
  // and another position make sure that the time really changes.
  await person.presses('Reschedule');
  await choosesTime(person, 3, 1);
  await person.picture('new-time');
  await person.presses('Reschedule');
  await person.sees(/You’re all set|We’re reviewing/);
  await person.picture('moved');

  // The visit was booked from its chat.
  await person.presses('Back');
  await person.presses(person.page.getByTestId('chat_header_back_button'));
  // The list doesn't show every chat at first, so it is unfolded before the visit is looked for.
  await person.presses('Show more');
  // Limited to the chats tab, since the same words may stand on other screens. The first match is
  // taken, should there be several chats with this title.
  await person.page.getByTestId('screen.chats.tab').getByText('Sore throat').first().click();
  await cancels(person);
  await person.picture('cancelled');
}

/** What one tap begins is asked about, and its end is told. */
async function cancels(person: Person): Promise<void> {
  // Needs a booked visit on the screen. It ends in the scheduler, open for a new booking, and
  // looksAtEveryView goes on from there.
  await person.presses('Cancel');
  await person.presses('Cancel the visit');
  await person.sees('Your visit is cancelled');
  await person.presses(/^Ok(ay)?$/);
  await person.sees('Schedule your video visit');
}

/** Without a time: from the questions of the chat into the queue, and back into the chat. */
async function joinsQueue(person: Person): Promise<void> {
  await comesToScheduler(person);
  await person.presses('Select, On-demand provider');
  // Stopped before the queue is entered, or the clinician might come before the waiting has been
  // seen and pictured.
  await person.backend.post('clock/stop');
  await person.presses('Schedule');
  await person.sees('Everything looks good?');
  await person.picture('last-look');
  await person.presses('Confirm');
  await person.sees('A clinician will be with you soon.');
  await person.picture('waiting');
  // 60,000 milliseconds are one minute, enough for the clinician to join.
  await person.backend.post('clock/advance', { milliseconds: 60_000 });
  await person.sees(/joined at/);
  await person.picture('clinician');
  await person.page.getByTestId('chat_header_back_button').click();
  await person.page.getByTestId('screen.chats.tab').waitFor();
}

async function losesSlot(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await followsLink(person, VISIT_TODAY);
  await person.presses('Reschedule');
  await choosesTime(person, 2);
  // Read before the attempt, while the first time of the day is still on offer.
  const taken = await time(person, 0).getAttribute('aria-label');
  // The next move is refused once with 409, a conflict, as if somebody else had been faster. Since
  // the reply is used up after one time, the second attempt below reaches the backend's usual
  // answer.
  await person.backend.plan({ path: `${BOOKINGS}/*/reschedule`, method: 'POST', status: 409, times: 1 });
  await person.presses('Reschedule');
  await person.sees('This time was just taken');
  await person.picture('taken');
  await person.presses('Ok');
  await person.picture('other-times');
  assert.ok(taken);
  // The chosen day is kept after the refusal, so only another time has to be clicked.
  await time(person, 1).click();
  await person.presses('Reschedule');
  await person.sees('You’re all set');
}

/** Through the waiting room, to the clinician. */
async function joinsFromLink(person: Person): Promise<void> {
  // Both flags are set before login, so that the app has them from its start.
  await person.backend.setFlag('enable-psr-waiting-room', true);
  await person.backend.setFlag('enable-cancel-visit-waiting-room', true);
  // The visit is moved to ten minutes from now, which is near enough for the link to open on the
  // invitation to join. The clock stops only afterwards.
  await person.backend.post('chats/chat-visit-today/booking', { inMinutes: 10 });
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ana');
  await followsLink(person, VISIT_TODAY);
  await person.sees('It’s time for your appointment');
  await person.picture('time-to-join');
  await person.presses('Join');
  await person.sees('REVIEWING YOUR INFO');
  await person.picture('waiting-room');
  // Until this minute passes, the waiting room stays as it was pictured.
  await person.backend.post('clock/advance', { milliseconds: 60_000 });
  await person.sees(/is in the room/);
  await person.picture('clinician-is-there');
}

/**
 * Switched on together by looksAtEveryView; the other walks here don't set them.
 */
const FLAGS = [
  'scheduler-language-preference',
  'enable-scheduler-clinician-information-button',
  'enable-scheduler-assigned-provider-next-availability',
  'scheduler-appointment-scheduled-confirmation-screen',
  'enable-translator-request',
];

/** In how many days the clinicians who are looked for work next: on Monday, Wednesday or Friday. */
function nextWorkingDay(): number {
  // Looks one to three days ahead, and getDay gives 1, 3 and 5 for Monday, Wednesday and Friday.
  // On a Tuesday the first try, Wednesday, fits; on a Friday, Saturday and Sunday are passed over
  // and the answer is 3. Today itself is never tried.
  const days = [1, 2, 3];
  return days.find((ahead) => [1, 3, 5].includes(new Date(Date.now() + ahead * 86_400_000).getDay())) ?? 0;
}

/**
 * One walk through the rarer views: no free times, a clinician's details, the translator, the
 * filters. The order matters, because the old visit must be cancelled before a new one can be
 * booked with them.
 */
async function looksAtEveryView(person: Person): Promise<void> {
  const workingDay = nextWorkingDay();
  for (const flag of FLAGS) await person.backend.setFlag(flag, true);
  // A search result without entries. It is served for one request only, as the later steps need
  // real times again.
  const nothing = { resourceType: 'Bundle', type: 'searchset', total: 0 };
  await person.backend.plan({ path: '/patient/intake/v1/slots', status: 200, body: nothing, times: 1 });
  await person.isLoggedInAs('ana');
  await followsLink(person, VISIT_TODAY);
  await person.presses('Reschedule');
  await person.sees('No availability for the next 14 days');
  await person.picture('no-times');
  // Screens below may keep a button of the same name in the page, so only the visible one is
  // clicked.
  await person.page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();

  await cancels(person);
  // Clinicians are listed only on a day they work, hence the computed day and not a fixed one.
  await person.page.getByTestId(`scheduler.day.${workingDay}`).click();
  await person.presses(/^Dr. Amy Chen/);
  await person.picture('care-team');
  await person.presses('Close');
  await person.page.getByTestId('scheduler.day.0').click();
  await person.presses('Select, On-demand provider');
  await person.presses('Schedule');
  await person.presses('I need a translator');
  // Only the beginning of a language is typed, to picture the field in use. The queue is then left
  // for another time without being confirmed.
  await person.page.getByPlaceholder('Select your language').fill('span');
  await person.picture('queue');
  await person.presses('Edit date or time');

  await person.presses('Filters');
  await person.picture('filters');
  await person.presses('Speaks Spanish');
  await person.presses('Apply');
  // The number counts the filters in force, so the times chosen next are the filtered ones.
  await person.sees('Filters (1)');
  await choosesTime(person, workingDay);
  await person.picture('spanish');
  await person.presses('Schedule');
  await person.sees('Everything looks good?');
  await person.picture('confirmation');
  await person.presses('Confirm appointment');
  await person.sees('You’re all set');
}

/** What the front desk says of a follow-up, which the clinician has planned, and of visits that didn't take place. */
async function comesToFrontDesk(person: Person): Promise<void> {
  // Completes the link with the visit's name: 'missed' opens appointment-missed.
  const shows = (visit: string) => followsLink(person, `https://app.zelk.invalid/appointments/appointment-${visit}`);
  await person.isLoggedInAs('ana');
  await shows('missed');
  await person.sees('Missed Appointment');
  await person.picture('missed');
  await shows('cancelled');
  await person.sees('Cancelled appointment');
  await person.picture('cancelled');
  await shows('follow-up');
  await person.sees('Upcoming appointment');
  await person.picture('follow-up');
  await person.presses('Reschedule');
  await person.sees('Move this follow-up?');
  await person.picture('moving-follow-up');
  // The move is declined, so the follow-up keeps its time and can still be prepared for.
  await person.presses('Keep it');
  await person.presses('Prepare for your visit');
  await person.page.getByTestId('chatList').waitFor();
  await person.picture('preparation');
  await isAbout(person);
  // Whoever leaves the questions halfway goes on with them from the home tab.
  await person.sees(/^First: is any of this happening/);
  await person.page.getByTestId('chat_header_back_button').click();
  await person.presses('Pre check-in');
  await person.presses('Prepare for your visit');
  await person.sees(/^First: is any of this happening/);
  await person.picture('preparation-goes-on');
  // The chats list it among what lies ahead, and also the front desk leads on once the visit should have started.
  await person.page.getByTestId('chat_header_back_button').click();
  await person.page.getByTestId('button.tab.chats').click();
  await person.page.getByTestId('screen.chats.tab').getByText('Show more').first().click();
  await person.sees('CHECK-IN');
  await person.picture('chats');
  // The first of Ana's chats is taken as the preparation just begun; its id is needed to shift the
  // booking.
  const [begun]: Chat[] = await person.backend.get('chats?owner=ana');
  // Minus five puts the start five minutes into the past, so that the front desk is seen after the
  // visit should have begun.
  await person.backend.post(`chats/${begun?.id}/booking`, { inMinutes: -5 });
  await shows('follow-up');
  await person.presses('Prepare for your visit');
  await person.sees(/^First: is any of this happening/);

  await followsLink(person, 'https://app.zelk.invalid/chats/chat-closed');
  await person.presses('Book another visit');
  await person.sees('Schedule your video visit');
  // Going back from the scheduler must lead to the ended chat, and nothing is booked.
  await person.page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await person.sees('This visit has ended.');
  await person.picture('ended-visit');
}

async function bookedOnWebsite(person: Person): Promise<void> {
  await person.backend.setFlag('scheduling-on-web-v2', true);
  // The appointment exists before Ben logs in, so the app greets him with it on opening.
  await person.backend.post('people/ben/web-appointment');
  await person.isLoggedInAs('ben');
  await person.opensApp();
  await person.sees('Your visit is booked');
  await person.picture('welcome');
  await person.presses('Continue');
  await person.page.getByTestId('chatList').waitFor();
  await person.picture('chat');
}

/**
 * The views are walked twice, the second time wrapped by rightToLeft, which takes a walk and gives
 * back another.
 */
export const schedulerJourneys: Journey[] = [
  { name: 'scheduler-book-move-cancel', edition: 'wendril', walk: booksMovesAndCancels },
  { name: 'scheduler-queue', edition: 'pravel', walk: joinsQueue },
  { name: 'scheduler-slot-taken', walk: losesSlot },
  { name: 'scheduler-join', walk: joinsFromLink },
  { name: 'scheduler-front-desk', edition: 'wendril', walk: comesToFrontDesk },
  { name: 'scheduler-booked-on-website', edition: 'pravel', walk: bookedOnWebsite },
  { name: 'scheduler-views', edition: 'orvane-cresh', walk: looksAtEveryView },
  { name: 'scheduler-views-right-to-left', walk: rightToLeft(looksAtEveryView) },
];
