import { opensChat, rightToLeft } from '../harness/chat';
import { choosesFreeTime } from '../harness/free-time';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

const CHAT = 'chat-visit-next-week';

/** From the chat's banner: the time was taken, the next one is hers; then she cancels, and books anew from the waiting room. */
async function movesVisit(person: Person): Promise<void> {
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId: CHAT });
  await person.presses('Change');
  await person.sees('Other providers');
  await person.picture('booked-time');
  await person.presses('Other providers');
  await choosesFreeTime(person);
  await person.picture('other-time');
  await person.backend.plan({
    path: '/patient/patient/v1/cases/*/appointment',
    method: 'POST',
    status: 409,
    times: 1,
  });
  await person.presses('Schedule this time');
  await person.sees('This time is no longer available.');
  await person.picture('taken');
  await person.presses('Pick another time');
  await choosesFreeTime(person, 1);
  await person.presses('Schedule this time');
  await person.page.getByTestId('schedule_appointment').waitFor({ state: 'detached' });
  await person.sees(/Visit scheduled for/);

  await isLedTo(person, 'chatList', 'appointment_info', { chatId: CHAT });
  await person.sees('Your live visit is set for:');
  await person.picture('booked-visit');
  await person.presses('Cancel visit');
  await person.sees('Cancel this scheduled visit?');
  await person.picture('sure');
  await person.presses('Cancel the visit');
  await person.page.getByTestId('appointment_info').waitFor({ state: 'detached' });
  await person.sees('Your visit is cancelled');
  await person.presses(/^Ok(ay)?$/);

  await person.backend.post(`clinician/${CHAT}/join`);
  await person.backend.post(`clinician/${CHAT}/send/waiting-room`);
  await person.sees('Next, choose a time');
  await person.picture('waiting-room');
  await person.presses('Choose a time');
  await person.sees('Other providers');
  await choosesFreeTime(person);
  await person.presses('Schedule this time');
  await person.sees('Thank you, see you then.');
}

export const primaryCareJourneys: Journey[] = [
  { name: 'primary-care-visit', walk: movesVisit },
  { name: 'primary-care-visit-right-to-left', walk: rightToLeft(movesVisit) },
];
