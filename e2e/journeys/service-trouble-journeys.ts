import { becomesTrue } from '../harness/becomes-true';
import { opensChat } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { isCalledByVideo, opensLobby } from '../harness/video-call';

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

/** The flag service fails until the app no longer waits for it. Without flags, this edition has no video visits. */
async function joinsVideoWithLateFlags(person: Person): Promise<void> {
  const { backend } = person;
  const isForAna = ({ path }: { path: string }) =>
    Buffer.from(path.split('/').at(-1) ?? '', 'base64url').includes('user-ana');
  await backend.post('clock/stop');
  await backend.plan({ path: '/flags', status: 500 });
  await person.isLoggedInAs('ana');
  await person.opensApp();
  // The client opens its stream once it has given up asking for all flags.
  await becomesTrue('Ana’s flags have failed', async () => (await backend.requests('/flags/eval/')).some(isForAna));
  await backend.mend();
  await opensChat(person, { chatId: CHAT });
  await isCalledByVideo(person);
  await opensLobby(person);
}

/** Hosted services run out, come late or are kept away, and the app that stays open goes on. */
export const serviceTroubleJourneys: Journey[] = [
  { name: 'trouble-live-messages', walk: hearsClinician },
  { name: 'trouble-flags', walk: joinsVideoWithLateFlags },
];
