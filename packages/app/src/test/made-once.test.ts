import { createAddress } from '#/addresses/src/shipping/addresses-api';
import { BloodPressureModel } from '#/common-components/src/blood-pressure/blood-pressure-model';
import { getInitChatData } from '#/common-components/src/health-chat/get-init-chat-data';
import { api } from '#/drelmpy-http-api-client/src/api';
import { addEntry } from '#/me/src/group-editor/change-group';
import { addChild } from '#/me/src/manage-profiles/add-child';
import { EditModel } from '#/medical-history-wizard/src/edit/edit-model';
import { addEntry as addToSection } from '#/medical-history-wizard/src/section-requests';
import { SECTIONS } from '#/medical-history-wizard/src/sections';
import { Store } from '#/medical-history-wizard/src/store';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { ScheduleAppointmentModel } from '#/scheduler/src/schedule-appointment-model';
import { ScheduleAppointmentModelV2 } from '#/scheduler-v2/src/scheduler/schedule-appointment-model';
import type { SchedulerParams } from '#/scheduler-v2/src/scheduler/scheduler-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { appStore, logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { startCase } from '#/utils/src/chats/start-case';
import { IntentResultAction, IntentType } from '#/wire/src/search';
import { healthRecords } from '../../../../local-backend/src/profile/health-records';
import { appointments } from '../../../../local-backend/src/visits/appointments';
import { setActiveChatData } from '../actions/chats';
import { HomeButtonsBridge } from '../services/home/home-buttons-bridge';
import { findChangingOperations } from './changing-operations';

/** Something that a member makes, books or sends. */
interface Creation {
  /** The request that does it. */
  operation: string;
  /** Opens what the button stands on, and gives what it does. It resolves with whether the member is done. */
  open: () => Promise<() => Promise<boolean>>;
  /** What the backend has of it. */
  count: () => number | Promise<number>;
  /** How many there are more afterwards: one, but for what takes the place of another. */
  made?: 0;
}

const CHILD = {
  ...({ firstName: 'Zoe', lastName: 'Rivera', relationship: 'parent', sex: 'FEMALE', dob: '2022-01-01' } as const),
  ...{ state: 'MA', city: 'Boston', zipCode: '02110', addressOne: '12 Harbor St', line1: '12 Harbor St' },
};

const resolves = (work: Promise<unknown>) =>
  work.then(
    () => true,
    () => false,
  );

const entriesOf = (memberId: string) => () =>
  healthRecords.get(memberId).profile.items.flatMap(({ items }) => items.filter(({ type }) => type !== 'question'))
    .length;

const bookedVisits = () => appointments.current.filter(({ record }) => record.status === 'booked').length;

/** The member chooses another time when the first attempt failed. */
async function openScheduler(params: SchedulerParams) {
  const model = new ScheduleAppointmentModelV2(params);
  await settle(() => model.init());
  const moved = model.appointment?.id;
  if (moved) await settle(() => model.handleOnReschedulePress());
  let day = 1;
  return async () => {
    await model.retry?.();
    if (model.retry || (model.appointment && model.appointment.id !== moved)) return !model.retry;
    if (!model.isRescheduling && model.appointment) await model.handleOnReschedulePress();
    day += 1;
    model.handleDayItemSelect({ date: model.times.scheduledItems[day]?.date ?? '', index: day });
    const row = model.times.selectedDaySlots?.find(({ slots }) => slots.length > 0);
    model.times.selectSlot({ slot: row!.slots[0]!, index: 0, schedule: row!.schedule });
    await model.handleOnSchedulePress();
    return !model.retry && model.appointment?.id !== moved;
  };
}

const listedChats = async () => (await api.getCasesWithContent({})).cases.length;

const creations: Record<string, Creation> = {
  'a chat about a symptom': {
    operation: 'POST /main/api/v2/chats',
    async open() {
      const selection = { action: IntentResultAction.StartHealthDialogue, code: 'rash', name: 'Rash' };
      return () => resolves(startCase(getInitChatData({ selection, userId: 'ana', memberId: 'leo' })));
    },
    count: listedChats,
  },
  'a chat that prepares a visit': {
    operation: 'POST /main/api/v2/chats',
    async open() {
      const selected_intents = [{ id: 1, type: IntentType.Intent, label: 'Cough' }];
      return () => resolves(startCase({ type: 'intake', subject: 'intake', source: 'app', selected_intents }));
    },
    count: listedChats,
  },
  'a child': {
    operation: 'POST /accounts/patient/*',
    open: async () => () => resolves(addChild(CHILD, () => {})),
    count: async () => (await api.getMembers()).members.length,
  },
  'an entry of the health profile': {
    operation: 'POST /main/api/v2/members/*/me/observations',
    async open() {
      const { items } = await api.getMe2('me', 'leo');
      const group = items.find(({ title }) => title === 'Allergies')!;
      return () => resolves(addEntry('leo', group, ['Peanuts']));
    },
    count: entriesOf('leo'),
  },
  'an entry of the medical history': {
    operation: 'POST /main/api/v2/members/*/me/observations',
    open: async () => () =>
      resolves(addToSection('leo', SECTIONS.CHRONIC_CONDITIONS, { name: 'Asthma', value: ['Asthma'] }, [])),
    count: entriesOf('leo'),
  },
  'a medication': {
    operation: 'POST /main/api/v2/members/*/medication',
    async open() {
      const store = new Store([], undefined, undefined, 'leo');
      await store.fetchCdmMedicationData();
      const model = new EditModel(store);
      model.texts = { medicationName: 'Fish oil', form: 'Capsule', dosage: '1,000 mg' };
      const onDone = jest.fn(async () => {});
      return async () => {
        await model.handleMedicationsSubmit(onDone);
        return onDone.mock.calls.length > 0;
      };
    },
    count: () => healthRecords.get('leo').medications.length,
  },
  'a blood-pressure reading': {
    operation: 'POST /main/api/v2/members/*/measurements',
    async open() {
      const model = new BloodPressureModel(() => ({ memberId: 'leo', allFieldsOptional: true }));
      model.change('systolic', '120');
      return async () => {
        await model.handleSubmit();
        return model.saved.length > 0;
      };
    },
    count: () => healthRecords.get('leo').measurements.length,
  },
  'a video visit': {
    operation: 'POST /patient/intake/v1/appointments',
    open: () => openScheduler({ caseId: 'case-new', patientState: 'MA', visitReasons: ['acute'] }),
    count: bookedVisits,
  },
  'a video visit that is moved': {
    operation: 'POST /patient/intake/v1/appointments/*/reschedule',
    open: () => openScheduler({ appointmentId: 'appointment-chat-visit-today' }),
    count: bookedVisits,
    made: 0,
  },
  'a primary-care visit': {
    operation: 'POST /patient/patient/v1/cases/*/appointment',
    async open() {
      Container.registerProvider(Ids.HomeButtonsProvider, () => new HomeButtonsBridge());
      const chatId = 'chat-visit-next-week';
      const { chief_case_id: chiefCaseId } = await api.getCase(chatId);
      appStore.dispatch(setActiveChatData({ chatId, chiefCaseId }));
      const model = new ScheduleAppointmentModel(chatId);
      await model.load();
      const { slots = [] } = model.calendar.days.find((day) => day.slots.length > 0) ?? {};
      return async () => (await model.confirm(slots[0]!)) === 'booked';
    },
    count: bookedVisits,
    made: 0,
  },
  'an address': {
    operation: 'POST /main/api/v2/addresses',
    open: async () => async () =>
      !!(await createAddress({ address: { line1: '1 Main St', city: 'Boston', state: 'MA', zipCode: '02110' } }, '')),
    count: async () => (await api.getAddresses()).length,
  },
};

beforeEach(() => logIn('ana'));

describe.each(Object.entries(creations))('%s', (_, { operation, open, count, made = 1 }) => {
  test.each([
    ['the reply is lost', false],
    ['the connection breaks before the reply', true],
  ])('is there once when %s and the member presses again', async (_way, isOffline) => {
    const press = await open();
    const before = await count();
    backend.fail(operation, 'reply lost', { times: 1 });
    const reconnect = isOffline ? backend.fail('GET /*', 'offline') : () => {};
    let isDone = false;
    await settle(
      () =>
        void press().then((result) => {
          isDone = result;
        }),
    );
    reconnect();
    fakeAlerts.reset();
    if (!isDone)
      await settle(
        () =>
          void press().then((result) => {
            isDone = result;
          }),
      );
    expect([isDone, (await count()) - before]).toEqual([true, made]);
  });

  test('is there once after a double tap', async () => {
    const press = await open();
    const before = await count();
    await settle(() => void [press(), press()]);
    expect((await count()) - before).toBe(made);
  });
});

test('a visit that could not be prepared is not taken for another that was prepared since', async () => {
  await logIn('ana');
  const prepare = (label: string, id: number) =>
    startCase({ type: 'intake', subject: 'intake', selected_intents: [{ id, type: IntentType.Intent, label }] });
  const reconnect = backend.fail('/*', 'offline');
  await expect(prepare('Cough', 1)).rejects.toThrow();
  reconnect();
  const other = await prepare('Headache', 2);
  expect((await prepare('Cough', 1)).id).not.toBe(other.id);
});

/** What else the app asks its services to do, by why it may be repeated. */
const harmless: Record<string, string> = {
  'The newest login or code counts, and the ones before are forgotten': `
    associateDrelmUserToIdentityUser confirmEmailAssociation confirmLogin confirmPhoneAssociation
    confirmZelk4CPhoneAssociation linkExternal loginEmail loginPhone pellorAssociate pellorLogin refreshToken
    resendVerificationEmail revokeTokens triggerEmailAssociation triggerEmailLogin triggerEmailPasswordLogin
    triggerPhoneAssociation triggerPhoneLogin triggerResetPassword triggerZelk4CPhoneAssociation updateIdentityToken
    updateLoginEmailForUser updateLoginPhoneForUser`,
  'A guest’s account in which nothing has been done yet is missed by nobody': 'registerIdentityUser registerUser',
  'It only asks': `
    checkPaymentStatus cta fetchTreatmentPlanSummaryPreview getPreviewInvoice getStaticContent getUploadPhotoURL
    refreshZelkMDFooter selectMedication selectMedicationForm`,
  'It reports something, and the member sees none of it': `
    sendAck sendDeviceData sendMetric trackServerEvent triggerDependentSync`,
  'It names what is to be, which is the same the second time': `
    activateUserSubscription addMemberRiskFactor cancelIntakeAppointment cancelTreatmentPlan cancelUserSubscription
    intakeAppointmentCheckIn patchIntakeAppointment postIdentifiers postUserOnboarding removeMedication requestLiveVisit
    resolveIncompleteSubscriptions resumeTreatmentPlan saveCaseNote selectAppointment sendUserLocation setUserFlag
    submitLegalAgreements submitLegalAgreementsPeds updateChat updateFlowById updateInsurance updateInvoice
    updateLastVisitRegion updateLegalAgreement updateMedication updateMember updateMemberPatientProfile updatePatient
    updateReadMessages updateTaskStatusBatch updateUser updateUserLanguage updateUserPatientProfile`,
  'Nothing in the app calls it': 'createInsurance createSubscription',
  'A key or a single use makes one payment of it, which the tests of the payments hold': `
    applyVoucher createInvoice createSource payCart purchaseProductByOfferItemId`,
  'The tests of the chat’s engine, its footer and the questionnaires lose its reply': `
    answerQuestionnaireQuestion initQuestionnaire postZelkMDFooterAction sendCaseMessage sendFooterAction
    sendQuestionnaireMessage sendZelkMDFooterActionV2`,
  'It is looked for before it is made, which the tests of the treatments and of the flows hold': `
    acceptTreatmentPlan cloneTreatmentPlan createTreatmentPlan startFlow`,
};

test('whatever the app can make, book, send or pay is tried here, or may be repeated for a reason', async () => {
  const tried = Object.values(creations).map(({ operation }) => new RegExp(`^${operation.replaceAll('*', '[^/]+')}$`));
  const changing = await findChangingOperations();
  const untried = [...changing.keys()].filter((name) => !tried.some((row) => row.test(changing.get(name)!)));
  const excused = Object.values(harmless).flatMap((names) => names.trim().split(/\s+/));
  expect(untried.sort()).toEqual(excused.sort());
});
