import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeEventStream } from '#/platform/src/event-stream/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { memberProvider } from '#/utils/src/members/member-provider';
import { flowManager } from '#/vadaderovuz/src/flow-manager';
import { PartnerType } from '#/wire/src/editions';
import { sendables } from '../../../local-backend/src/clinician/sendables';
import { decryptPathId } from '../../../local-backend/src/services/main-backend/path-key';
import { type Question, type Step, take } from './test/ask-question';
import { valueOverrideWizards } from './utils/question/value-override-wizards';

// All that a clinician can send, and all that an option or a message can open, in two chats: Leo's while Ana is active,
// and Ana's while Leo is. Whatever asks for the active member in place of the chat's patient names the other one.

const LEO = 'leo';
const ANA = 'ana-member';

interface Opening {
  /** Puts it into the chat. */
  send(chatId: string): Promise<unknown>;
  /** From what it opens to the request that is about the patient. */
  steps?: Step[];
  /** That request in the child's chat. Whatever lacks one asks by its chat or case, or is the account holder's affair. */
  request?: string;
  /** The same in the account holder's, where it is another. */
  ownRequest?: string;
}

const option = (valueHandler: object): Question => ({
  type: 'question',
  subtype: 'button',
  data: { options: [{ value: 'go', display: 'Go', valueHandler }] },
});
const say = (message: Question) => (chatId: string) =>
  backend.control(`POST /chats/${chatId}/messages`, { messages: [message] });

const measures: Step[] = [
  async () => fireEvent.changeText(await screen.findByLabelText('Systolic (mmHg)'), '120'),
  'Save and close',
];
const saysNo: Step[] = [
  async () => press(await screen.findByTestId('consent_question')),
  async () => settle(() => fireEvent(screen.getByRole('switch'), 'valueChange', false)),
  async () => press(screen.getByTestId('consent_question')),
];
const READING = 'POST /main/api/v2/members/*/measurements';
const CONSENT = { request: 'PATCH /patient/members/v1/*', ownRequest: 'PATCH /patient/patient/v1' };
const consent = { options: [{ key: 'care', text: 'Video visits', checked: true }] };

/** What leads to a request about the patient. Everything else has to name nobody wrong. */
const known: Record<string, Partial<Opening> | undefined> = {
  'history-wizard': { request: 'GET /main/api/v2/members/*' },
  'medical-history': { request: 'GET /medical-chat/v2/conversation/*' },
  'background-history': { request: 'GET /medical-chat/v2/conversation/*' },
  'allergy-check': { request: 'GET /medical-chat/v2/conversation/*' },
  'visit-registration': { request: 'POST /main/api/v2/chats/*/track_event' },
  'profile-approval': { request: 'GET /main/api/v2/members/*' },
  'referral-urgent-care': { request: 'POST /main/api/v2/chats' },
  'referral-blood-pressure': { request: READING, steps: measures },
  'blood-pressure': { request: READING, steps: measures },
  payment: { request: 'POST /payments/api/v3/users/*/payment-status' },

  'open-blood-pressure': { request: READING, steps: measures },
  'open-consent': { ...CONSENT, steps: saysNo, send: say(option(wizard('open-consent', consent))) },
  'open-scheduler': { request: 'GET /patient/intake/v1/slots' },
  'launch-medical-history-sync': { request: 'POST /main/api/v2/chats/*/track_event' },
};

function wizard(subtype: string, data?: object) {
  return { type: 'value-override-wizard', data: { subtype, ...data } };
}

const openings: Record<string, Opening> = {
  ...Object.fromEntries(
    sendables.map(({ name }) => [
      name,
      { send: (chatId: string) => backend.control(`POST /clinician/${chatId}/send/${name}`), ...known[name] },
    ]),
  ),
  ...Object.fromEntries(
    Object.keys(valueOverrideWizards).map((name) => [name, { send: say(option(wizard(name))), ...known[name] }]),
  ),
  'a consent as a message': {
    ...CONSENT,
    steps: saysNo,
    send: say({ type: 'question', subtype: 'consent', data: consent }),
  },
  'a new chat': {
    request: 'POST /main/api/v2/chats',
    send: say(option({ type: 'go-to-app-chat', data: { type: 'anamnestic', subject: 'cough' } })),
  },
  'a further complaint': {
    request: 'GET /main/api/v2/intents',
    send: say({ type: 'complaint', data: {} }),
    steps: [async () => fireEvent.changeText(await screen.findByTestId('search_text_input'), 'Coug')],
  },
  'the emergency contact of a registration': {
    ...registrationAt('emergency-contact'),
    steps: ['Continue'],
    request: 'PATCH /patient/members/v1/*',
  },
  'the insurance of a registration': {
    ...registrationAt('insurance'),
    request: 'GET /payments/api/v3/users/*/insurance/*',
    ownRequest: 'GET /payments/api/v3/users/*/insurance',
  },
  'the details of a registration': {
    ...registrationAt('additional-details'),
    steps: ['Continue'],
    request: 'PATCH /accounts/patient/*',
  },
};

/** The registration was left before this step. */
function registrationAt(step: string): Opening {
  return {
    async send(chatId) {
      const { id, order } = await flowManager.startFlow(chatId);
      const done = order.slice(0, order.indexOf(step)).map((name): [string, true] => [name, true]);
      await flowManager.updateFlowById(id, Object.fromEntries(done));
      await backend.control(`POST /clinician/${chatId}/send/visit-registration`);
    },
  };
}

afterEach(() => configuration.set('PARTNER_TYPE', PartnerType.Zelk));

test.each(
  Object.keys(openings).flatMap((name) => [
    [name, 'Leo', LEO, ANA],
    [name, 'Ana', ANA, LEO],
  ]),
)('%s is about %s in a chat of theirs, whoever is active', async (name, _, patient, active) => {
  const { send, steps = [], request, ownRequest = request } = openings[name] ?? {};
  if (request === CONSENT.request && steps === saysNo) configuration.set('PARTNER_TYPE', PartnerType.ORVANE_CRESH);
  await logIn('ana');
  await backend.control('POST /clock/stop');
  memberProvider.setActiveMemberById(active);
  const fields = { owner: 'ana', memberId: patient, type: 'acute', visitType: 'virtual_doctor' };
  const { id: chatId } = await backend.control<{ id: string }>('POST /chats', fields);
  await backend.control(`POST /clinician/${chatId}/join`);
  await renderRoute(Routes.AppChat, { chatId });
  const before = new Set(backend.requests());
  fakeEventStream.streams = [];

  await send?.(chatId);
  await settle();
  await pressWhatWasSent(chatId);
  await take(...steps);

  const asked = (operation?: string) => backend.requests(operation).filter((one) => !before.has(one));
  const expected = patient === LEO ? request : ownRequest;
  if (expected) await waitFor(() => expect(asked(expected)).not.toEqual([]), { timeout: 5000 });
  if (request && patient === LEO) expect(asked(request).map(toText).join()).toContain(LEO);
  const addresses = fakeEventStream.streams.map(({ url }) => url);
  expect([...asked().map(toText), ...addresses].filter((one) => one.includes(active))).toEqual([]);
  if (active === LEO) expect(screen.queryAllByText(/Leo/)).toEqual([]);
});

/** The option or the button of the newest message. */
async function pressWhatWasSent(chatId: string): Promise<void> {
  const { messages } = await backend.control<{ messages: Question[] }>(`GET /chats/${chatId}`);
  const { options, button } = Object(messages.at(-1)?.data);
  const label: unknown = options?.[0]?.display ?? button?.code;
  const target = typeof label === 'string' && label !== 'open' && (await screen.findAllByText(label)).at(-1);
  if (target) await press(target);
  await settle();
}

function toText({ method, path, query, body }: ReturnType<typeof backend.requests>[number]): string {
  const plain = path.split('/').map((part) => (part.startsWith('e_') ? decryptPathId(decodeURIComponent(part)) : part));
  return `${method} ${plain.join('/')} ${JSON.stringify([query, body])}`;
}
