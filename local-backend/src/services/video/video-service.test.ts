/*
 * Drives the video service from outside, through the test client. The chat's owner `ana` and the
 * clinician are in the call, while `ben` is a stranger to it. State is reset before each test, and
 * each opens its own call through the control route, which also hands out the clinician's token.
 */
import { resetAll } from '../../core/seeded';
import { send } from '../../core/test-client';
import { issuePair } from '../../people/tokens';

const CHAT = 'chat-clinician-active';
const headers = { 'x-api-key': 'local' };

/** A member's key for the video service. */
async function keyOf(person: string): Promise<string> {
  const { access_token } = await issuePair(person, 'drelm_app', 'main');
  const { reply } = await send('POST /messaging/v1/users/authenticate', {
    token: access_token,
    body: { users: [person] },
  });
  return reply.tokens[0].token;
}

/**
 * `ask` binds a token and returns a function that splits 'PUT /sessions/ana' at the space into
 * method and path below the call. A bare 'GET' addresses the call itself.
 */
async function openCall() {
  const { call, token } = (await send(`POST /control/video/${CHAT}`)).reply;
  const path = `/video/calls/${call.type}/${call.id}`;
  const [ana, ben] = [await keyOf('ana'), await keyOf('ben')];
  const ask = (by: string) => async (operation: string, body?: object) => {
    const [method, below] = operation.split(' ');
    return send(`${method} ${path}${below ?? ''}`, { token: by, headers, body });
  };
  return { call, ana: ask(ana), ben: ask(ben), doctor: ask(token), anaKey: ana };
}

beforeEach(resetAll);

test('a call exists for its members alone', async () => {
  const { ana, ben } = await openCall();
  expect((await ana('GET')).reply.members).toHaveLength(2);
  expect((await ben('GET')).status).toBe(404);
  expect((await ben('PUT /sessions/b', {})).status).toBe(404);
  expect((await send('GET /video/events', { token: 'forged', headers })).status).toBe(401);
});

test('participants hear of each other, speak for themselves, and only the clinician ends the call', async () => {
  const { call, ana, doctor, anaKey } = await openCall();
  // Taken before anybody joins: a later position would miss the first events in the list below.
  const { next } = (await send('GET /video/events', { token: anaKey, headers })).reply;
  await doctor('PUT /sessions/nina', { camera: true });
  await ana('PUT /sessions/ana', { microphone: true });
  // `nina` is the session the clinician has just opened, so this has to come after that PUT.
  expect((await ana('PUT /sessions/nina', {})).status).toBe(403);
  expect((await ana('POST /signals', { from: 'nina', to: 'ana' })).status).toBe(403);
  expect((await ana('POST /signals', { from: 'ana', to: 'gone' })).status).toBe(404);
  await doctor('POST /signals', { from: 'nina', to: 'ana', candidate: { candidate: 'x' } });
  expect((await ana('POST /end')).status).toBe(403);
  await doctor('POST /end');
  const { events } = (await send(`GET /video/events?after=${next}`, { token: anaKey, headers })).reply;
  // The four refused requests in between leave no event.
  expect(events.map(({ type }: { type: string }) => type.replace('call.', ''))).toEqual([
    'session_participant_joined',
    'session_participant_joined',
    'signal',
    'ended',
  ]);
  expect((await ana('PUT /sessions/ana', {})).status).toBe(409);
  // The ended call is not reused: the chat gets a new one, with the next number in its id.
  expect((await send(`POST /control/video/${CHAT}`)).reply.call.id).not.toBe(call.id);
});
