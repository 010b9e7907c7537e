import { opensChat } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

const CHAT = 'chat-clinician-active';
const HALF_AN_HOUR = 30 * 60 * 1000;

/** Whatever becomes of live messages, Ana reads what her clinician writes while the chat stays open. */
async function hearsClinician(person: Person): Promise<void> {
  const { backend, phone } = person;
  const writes = (text: string) => backend.post(`clinician/${CHAT}/write`, { text });
  await backend.post('clock/stop');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId: CHAT });
  await writes('Does it hurt?');
  await person.sees('Does it hurt?');

  await backend.post('live/keys/end');
  // The first still comes by the request that was let in.
  for (const text of ['Since when?', 'On which side?']) await writes(text);
  await person.sees('On which side?');

  await person.losesNetwork();
  await writes('Are you there?');
  await backend.post('clock/advance', { milliseconds: HALF_AN_HOUR });
  await person.isConnectedAgain();
  await person.sees('Are you there?');

  // As in some offices.
  await phone.route('**/live/**', (route) => route.abort('connectionrefused'));
  for (const text of ['Take your time.', 'I’ll wait.']) await writes(text);
  await person.sees('I’ll wait.');
  await person.picture('heard');
}

/** Hosted services run out, come late or are kept away, and the app that stays open goes on. */
export const serviceTroubleJourneys: Journey[] = [{ name: 'trouble-live-messages', walk: hearsClinician }];
