import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeEventStream } from '#/platform/src/event-stream/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { runtimeKey } from '#/services/src/runtime-key';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { flowManager } from '#/vadaderovuz/src/flow-manager';
import { PartnerType } from '#/wire/src/editions';
import { sendables } from '../../../local-backend/src/clinician/sendables';
import { decryptPathId } from '../../../local-backend/src/services/main-backend/path-key';
import { TAP_TO_RESPOND } from './constants';
import { type Question, type Step, take, tap } from './test/ask-question';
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
  /** What is only there in the account holder's chat. */
  ownSteps?: Step[];
  /** That request, which names the child. Whatever lacks one asks by its chat or case, or is the account holder's affair. */
  request?: RegExp;
  /** The same in the account holder's chat, where it is another. */
  ownRequest?: RegExp;
  edition?: PartnerType;
}

const say = (message: Question) => (chatId: string) =>
  backend.control(`POST /chats/${chatId}/messages`, { messages: [message] });
const option = (valueHandler: object): Question => ({
  type: 'question',
  subtype: 'button',
  data: { options: [{ value: 'go', display: 'Go', valueHandler }] },
});
const wizard = (subtype: string, data?: object) =>
  option({ type: 'value-override-wizard', data: { subtype, ...data } });

const types = (label: string, text: string) => async () =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
const measures = { steps: [types('Systolic (mmHg)', '120'), 'Save and close'], request: /^POST .*\/measurements/ };
const history = { request: /^GET \/medical-chat\/v2\/medical-history/ };
const account = { request: /^GET .*\/zelk4c\/patients\/leo/, ownRequest: /^GET .*\/zelk4c\/patients\/authorized/ };
const registration = { request: /^POST .*\/track_event/ };
const keepsRecordsPrivate = {
  edition: PartnerType.ORVANE_CRESH,
  steps: [
    tap('consent_question'),
    async () => settle(() => fireEvent(screen.getByRole('switch'), 'valueChange', false)),
    tap('consent_question'),
  ],
  request: /^PATCH \/patient\/members\/v1\/leo .*"hieOptOut":true/,
  ownRequest: /^PATCH \/patient\/patient\/v1 .*"hieOptOut":true/,
};
const consent = { options: [{ key: 'care', text: 'Video visits', checked: true }] };
const plan = { edition: PartnerType.WENDRIL, request: /^GET .*\/care-plans/ };
const books = {
  steps: [
    tap('scheduler.day.2'),
    async () => press((await screen.findAllByRole('checkbox', { name: /[AP]M, Dr/ }))[0]!),
    'Schedule',
  ],
  request: /^POST \/patient\/intake\/v1\/appointments/,
};

/** What leads to a request about the patient. Everything else has to name nobody wrong. */
const known: Record<string, Partial<Opening> | undefined> = {
  'history-wizard': { request: /^GET .*\/members\/.*\/medical_history_data/ },
  'medical-history': history,
  'background-history': history,
  'allergy-check': history,
  'visit-registration': registration,
  'account-wizard': account,
  'account-wizard-scan': account,
  'profile-approval': { request: /^GET .*\/members\/.*\/me/ },
  'record-sync': { request: /\/jobs\/.*\/events\?patientId=/ },
  'referral-urgent-care': { request: /^POST \/main\/api\/v2\/chats / },
  'referral-blood-pressure': {
    ...measures,
    steps: [types('Diastolic (mmHg)', '80'), 'Sitting', 'Upper left', ...measures.steps],
  },
  'blood-pressure': measures,
  'referral-care-plan': plan,
  'treatment-plan': { ownSteps: ['See my treatment plan'] },
  'treatment-plan-reassessment': { ownSteps: ['Update my answers'] },
  payment: { request: /^POST .*\/payment-status/ },

  'open-blood-pressure': measures,
  'open-consent': { ...keepsRecordsPrivate, send: say(wizard('open-consent', consent)) },
  'open-scheduler': {
    ...books,
    async send(chatId) {
      const { caseId } = await backend.control<{ caseId: string }>(`GET /chats/${chatId}`);
      await say(wizard('open-scheduler', { caseId, patientState: 'MA', visitReasons: ['acute'] }))(chatId);
    },
  },
  'launch-medical-history-sync': {
    ...registration,
    async send(chatId) {
      backend.fail('GET /accounts/user/*/latest-identifiers', 200, { body: [] });
      await say(wizard('launch-medical-history-sync'))(chatId);
    },
  },
};

const openings: Record<string, Opening> = {
  ...Object.fromEntries(
    sendables.map(({ name }) => [
      name,
      { send: (chatId: string) => backend.control(`POST /clinician/${chatId}/send/${name}`), ...known[name] },
    ]),
  ),
  ...Object.fromEntries(
    Object.keys(valueOverrideWizards).map((name) => [name, { send: say(wizard(name)), ...known[name] }]),
  ),
  'a consent as a message': {
    ...keepsRecordsPrivate,
    send: say({ type: 'question', subtype: 'consent', data: consent }),
  },
  'a new chat': {
    send: say(option({ type: 'go-to-app-chat', data: { type: 'anamnestic', subject: 'cough' } })),
    request: /^POST \/main\/api\/v2\/chats /,
  },
  'a further complaint': {
    send: say({ type: 'complaint', data: {} }),
    steps: [async () => fireEvent.changeText(await screen.findByTestId('search_text_input'), 'Coug')],
    request: /^GET .*\/search\/intents/,
  },
  'a topic of the automated agent': {
    send: say({ type: 'intents_quick_links' }),
    steps: ['Cold or flu'],
    request: /^POST \/main\/api\/v2\/chats /,
  },
  'the reason of a partner’s visit': {
    edition: PartnerType.WENDRIL,
    send: (chatId) => backend.control(`POST /clinician/${chatId}/send/referral-schedule`),
    steps: [async () => fireEvent.changeText(await screen.findByTestId('search_text_input'), 'Coug'), 'Cough'],
    request: /^POST \/main\/api\/v2\/chats /,
  },
  'the waiting room': {
    send: async () => settle(() => fakeFeatureFlagClient.set('enable-psr-waiting-room', true)),
    request: /^GET \/patient\/intake\/v1\/appointments/,
  },
  'the emergency contact of a registration': {
    ...registrationAt('emergency-contact'),
    steps: ['Continue'],
    request: /^PATCH \/patient\/members\/v1/,
  },
  'the insurance of a registration': {
    ...registrationAt('insurance'),
    request: /^GET \/payments\/.*\/insurance\/leo/,
    ownRequest: /^GET \/payments\/.*\/insurance /,
  },
  'the details of a registration': {
    ...registrationAt('additional-details'),
    steps: ['Continue'],
    request: /^PATCH \/accounts\/patient/,
  },
};

/** The registration was left before this step. */
function registrationAt(step: string): Opening {
  return {
    async send(chatId) {
      const contact = { emergencyName: 'Luis', emergencyRelationship: 'Friend', emergencyPhone: '+16175550199' };
      await patientService.updateUserPatientProfile(contact);
      const { id, order } = await flowManager.startFlow(chatId);
      const done = order.slice(0, order.indexOf(step)).map((name): [string, true] => [name, true]);
      await flowManager.updateFlowById(id, Object.fromEntries(done));
      await backend.control(`POST /clinician/${chatId}/send/visit-registration`);
    },
  };
}

afterEach(() => {
  configuration.set('PARTNER_TYPE', PartnerType.Zelk);
  fakeFeatureFlagClient.flags = {};
});

test.each(
  Object.keys(openings).flatMap((name) => [
    [name, 'Leo', LEO, ANA],
    [name, 'Ana', ANA, LEO],
  ]),
)('%s is about %s in a chat of theirs, whoever is active', async (name, _, patient, active) => {
  const {
    send,
    steps = [],
    ownSteps = [],
    request,
    ownRequest = request,
    edition = PartnerType.Zelk,
  } = openings[name] ?? {};
  configuration.set('PARTNER_TYPE', edition);
  await logIn('ana');
  await backend.control('POST /clock/stop');
  memberProvider.setActiveMemberById(active);
  const visit = { type: 'acute', subject: 'birth_control', visitType: 'virtual_doctor' };
  const lastMedicineAnswer = { isClear: true, at: Date.now() };
  const fields = { owner: 'ana', memberId: patient, lastMedicineAnswer, ...visit };
  const { id: chatId } = await backend.control<{ id: string }>('POST /chats', fields);
  await backend.control(`POST /clinician/${chatId}/join`);
  await renderRoute(Routes.AppChat, { chatId });
  const before = new Set(backend.requests());
  fakeEventStream.streams = [];
  const asked = () => [
    ...backend
      .requests()
      .filter((one) => !before.has(one))
      .map(toText),
    ...fakeEventStream.streams.map(({ url }) => url),
  ];

  await send?.(chatId);
  await settle();
  await pressWhatWasSent(chatId);
  await take(...steps, ...(patient === LEO ? [] : ownSteps));

  const expected = patient === LEO ? request : ownRequest;
  const isExpected = (one: string) => expected?.test(one) && (patient !== LEO || one.includes(LEO));
  if (expected) await waitFor(() => expect(asked().filter(isExpected)).not.toEqual([]));
  expect(asked().filter((one) => one.includes(active))).toEqual([]);
  // A new chat may already ask whom it is about, and offers his bare name.
  if (active === LEO) expect(screen.queryAllByText(/.Leo|Leo./)).toEqual([]);
});

test('a parent of four chooses among the family, and nobody else', async () => {
  await logIn('ana');
  const address = { addressOne: '1 Main St', line1: '1 Main St', city: 'Boston', state: 'MA', zipCode: '02110' };
  const child = { ...address, lastName: 'Rivera', relationship: 'parent', sex: 'FEMALE', dob: '2019-04-02' } as const;
  for (const firstName of ['Zoe', 'Eva']) await accountsService.createNewPatient('ana', { ...child, firstName });
  await renderRoute(Routes.AppChat, { initChatData: { type: 'anamnestic', subject: 'cough' } });
  await press(await screen.findByTestId(TAP_TO_RESPOND));
  expect(screen.queryByText('None of the above')).toBeNull();
  await press(screen.getByText('Eva'));
  expect(await screen.findByText(/First: is any of this happening/)).toBeOnTheScreen();
  expect(screen.getByText(/children like Eva$/)).toBeOnTheScreen();
});

test('the care team’s chat on a child is headed with the child’s name', async () => {
  await logIn('ana');
  const fields = { owner: 'ana', memberId: LEO, type: 'care_team', visitType: 'care_team' };
  const { id } = await backend.control<{ id: string }>('POST /chats', fields);
  await renderRoute(Routes.AppChat, { chatId: id });
  expect(await screen.findByText('Care Team for Leo Rivera', {}, { timeout: 10_000 })).toBeOnTheScreen();
});

/** The option or the button of the newest message. */
async function pressWhatWasSent(chatId: string): Promise<void> {
  const { messages } = await backend.control<{ messages: Question[] }>(`GET /chats/${chatId}`);
  const { options, button } = Object(messages.at(-1)?.data);
  const label: unknown = options?.[0]?.display ?? button?.code;
  if (typeof label !== 'string' || label === 'open') return;
  const text = Container.getInstance(Ids.Content).getString(runtimeKey(label), label);
  const found = await screen.findAllByText(text);
  await press(found.at(-1)!);
  await settle();
}

function toText({ method, path, query, body }: ReturnType<typeof backend.requests>[number]): string {
  const plain = path.split('/').map((part) => (part.startsWith('e_') ? decryptPathId(decodeURIComponent(part)) : part));
  return `${method} ${plain.join('/')} ${JSON.stringify([query, body])}`;
}
