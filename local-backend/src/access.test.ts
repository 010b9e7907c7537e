import { networkInterfaces } from 'node:os';
import { VisitExtension } from '#/wire/src/visits';
import { resetAll } from './core/seeded';
import { send } from './core/test-client';
import { createBackend } from './create-backend';
import { issuePair } from './people/tokens';
import { serveOnFreePort } from './serve-on-free-port';
import { appointmentOf, appointments } from './visits/appointments';
import { extension } from './visits/extensions';

const slotAt = (time: string) => ({ resourceType: 'Slot', id: 'patel-1', start: `2030-01-07T${time}:00.000Z` });
const slot = slotAt('15:00');
const booking = (name: VisitExtension, id: string) => ({ contained: [slot], extension: [extension(name, id)] });

beforeEach(resetAll);

/** "{visit}" is a visit that the caller has booked, "{job}" an import that Ana has started. */
test.each<[operation: string, body?: object]>([
  ['POST /main/api/v2/chats/chat-results/case_note', { case_note: 'x' }],
  ['POST /main/api/v2/chats/chat-results/track_event'],
  ['POST /main/api/v2/chats/chat-results/close_visit_message'],
  ['POST /main/api/v2/chats/chat-results/cta', { type: 'start_assessment' }],
  ['GET /main/api/v2/chats/chat-results/get_wait_time'],
  ['PATCH /main/api/v2/chats/chat-results/last_visit/region', { selected_state: { value: 'TX' } }],
  ['GET /main/api/v2/chats/chat-results/ptt/common_cold'],
  ['GET /main/api/v2/appointment_scheduler/chat-new/available_timeslots'],
  ['GET /main/api/v2/appointment_scheduler/chat-visit-today/get_appointment'],
  ['POST /main/api/v2/appointment_scheduler', { case_id: 'case-new', slot }],
  ['POST /main/api/v2/appointment_scheduler/{visit}/intake-check-in', { case_id: 'case-new' }],
  ['PATCH /main/api/v2/appointment_scheduler/{visit}/cancel', { case_id: 'case-new' }],
  ['GET /patient/patient/v2/care-plans?patientId=leo'],
  ['GET /patient/intake/v1/slots?reason=acute&state=MA&periodStart=2030-01-07&periodEnd=2030-01-09&patientId=ana'],
  ['GET /patient/intake/v1/appointments?patientId=ana'],
  ['GET /patient/intake/v1/appointments/{visit}?patientId=ana'],
  [
    'POST /patient/intake/v1/appointments',
    { contained: [slot], participant: [{ actor: { identifier: { value: 'leo' } } }] },
  ],
  ['POST /patient/intake/v1/appointments', booking(VisitExtension.MEDICAL_CASE_ID, 'case-new')],
  ['POST /patient/intake/v1/appointments/{visit}/reschedule', booking(VisitExtension.SF_CASE_ID, 'sf-case-new')],
  ['PATCH /patient/intake/v1/appointments/{visit}', booking(VisitExtension.MEDICAL_CASE_ID, 'case-new')],
  ['GET /patient/patient/v1/cases/sf-case-new/timeslots'],
  ['GET /patient/patient/v1/jobs/{job}'],
  ['GET /patient/patient/v1/jobs/{job}/events'],
  ['GET /eligibility/api/v5/eligibility?member_id=leo'],
])('%s with an id of one family is refused to another, and books nothing', async (...[operation, body]) => {
  const [ana, ben] = [await logIn('ana'), await logIn('ben')];
  const job = await send('POST /patient/patient/v1/jobs', { token: ana.token });
  const ask = ({ token, visit }: typeof ana) =>
    send(operation.replace('{visit}', visit).replace('{job}', job.reply.id), { token, body });
  const before = JSON.stringify(appointments.current);

  expect((await ask(ben)).status).toBe(404);
  expect(JSON.stringify(appointments.current)).toBe(before);
  expect((await ask(ana)).status).toBe(200);
});

test.each([
  ['http://localhost:4000', undefined, true],
  ['http://localhost:4000', 'http://localhost:8081', true],
  ['http://localhost:4000', 'http://127.0.0.1:8081', true],
  ['http://localhost:4000', 'https://foreign.example', false],
  ['http://localhost:4000', 'http://localhost.foreign.example', false],
  ['http://localhost:4000', 'null', false],
  ['http://foreign.example:4000', undefined, false],
])('at %s the origin %s gets an answer: %s', async (address, origin, isAnswered) => {
  const headers: Record<string, string> = origin ? { origin } : {};
  for (const path of ['control/reset', 'identity/api/v1/users']) {
    const response = await createBackend().request(`${address}/${path}`, { method: 'POST', headers });
    expect([path, response.status !== 403]).toEqual([path, isAnswered]);
  }
});

test("the backend doesn't answer at the machine's other addresses", async () => {
  const { url, close } = await serveOnFreePort();
  const outward = Object.values(networkInterfaces()).flatMap((addresses = []) =>
    addresses.filter(({ family, internal }) => family === 'IPv4' && !internal).map(({ address }) => address),
  );
  const answers = (host: string) =>
    fetch(url.replace('localhost', host), { signal: AbortSignal.timeout(1000) }).then(Boolean, () => false);
  try {
    expect(await answers('localhost')).toBe(true);
    // On Linux a server on every interface answers at 127.0.0.2, also without a network.
    for (const host of ['127.0.0.2', ...outward]) expect(await answers(host)).toBe(false);
  } finally {
    close();
  }
});

async function logIn(userId: string): Promise<{ token: string; visit: string }> {
  const token = (await issuePair(userId, 'drelm_app', 'main')).access_token;
  const contained = [slotAt(userId === 'ana' ? '16:00' : '17:00')];
  const { reply } = await send('POST /patient/intake/v1/appointments', { token, body: { contained } });
  // Nobody can check in earlier.
  appointmentOf(userId, reply.id).record.start = new Date().toISOString();
  return { token, visit: reply.id };
}
