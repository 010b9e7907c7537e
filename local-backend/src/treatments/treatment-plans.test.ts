/*
 * Follows treatment plans from order through review, acceptance, payment, renewal and end, mostly
 * over the HTTP routes and sometimes by calling the plan functions directly. The helpers build on
 * one another: asks opens a chat with a clear answer, order posts a plan for it, and accepted has
 * that plan approved and accepted. Time moves by clock.advance, which sets off reviews, deliveries
 * and renewals. The wallet's ledger then shows what was charged or refused.
 */
import type { NewTreatmentPlan, TreatmentPlan, TreatmentPlanInfo } from '#/wire/src/treatments';
import { type Chat, chats } from '../chats/chat';
import { clock } from '../core/clock';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { createChat, newChat } from '../dialogue/create-chat';
import { wallets } from '../payments/wallets';
import { accountById } from '../people/accounts';
import { beginnings } from '../people/beginnings';
import { issuePair } from '../people/tokens';
import { hearMedicineAnswer } from '../prescribing/medicine-check';
import { healthRecords } from '../profile/health-records';
import { cardsFor } from '../services/analytics/content-cards';
import { inSpanish } from '../spanish/in-spanish';
import { review } from './clinician-review';
import { acceptPlan } from './parcels';
import { createPlan, nextOrder, prescribe } from './treatment-plans';

const DAY = 24 * 60 * 60 * 1000;
const PLANS = '/main/api/v2/treatment-plans';

let token = '';

beforeEach(async () => {
  resetAll();
  // Stopped before anything is scheduled, so that periods and reviews come due where a test
  // advances the clock.
  clock.stop();
  token = `Bearer ${(await issuePair('omar', 'drelm_app', 'main')).access_token}`;
  for (const id of ['omar', 'ana']) beginnings['has-address']?.begin(accountById(id)!);
});

/**
 * Reads token at the time of the call, so it uses the one the latest beforeEach issued. Requests
 * through it are made as omar; tests about ana call the plan functions instead.
 */
const ask = (operation: string, body?: unknown) => send(operation, { token, body });
/**
 * Refused attempts are listed as well as charges, in ledger order, so a retry shows up as an entry
 * of its own.
 */
const charges = () => wallets.get('omar').ledger.map(({ outcome, amount }) => `${outcome} ${amount}`);
const infoOf = async (id: string): Promise<TreatmentPlanInfo> => (await ask(`GET ${PLANS}/${id}/info`)).reply;

/** The interview asks the question before a medicine. */
function asks(id: string, subject = 'erectile_dysfunction'): Chat {
  const chat = createChat(accountById(id)!, { type: 'post_anamnestic', subject });
  // Without an answer the decision can come back as 'ask', and decidePlan then leaves the status
  // as it was.
  hearMedicineAnswer(chat, true);
  return chat;
}

async function order(changes: Partial<NewTreatmentPlan> = {}): Promise<TreatmentPlan> {
  const chat = asks('omar');
  // The changes are spread last and replace whole fields: a test that passes medications must give
  // the full list, while shipping stays monthly unless it is passed too.
  const plan: Partial<NewTreatmentPlan> = {
    drelmpyCaseId: chat.caseId,
    medications: [{ price: 'sildenafil-50-every-1', quantity: 6 }],
    shipping: { price: 'shipping-every-1', quantity: 1 },
    ...changes,
  };
  return (await ask(`POST ${PLANS}`, plan)).reply;
}

async function accepted(changes?: Partial<NewTreatmentPlan>): Promise<string> {
  const { id } = await order(changes);
  // Approval has to come first, since accepting a plan that is still pending is answered with 409.
  await ask('POST /control/treatments/omar/approve');
  await ask(`POST ${PLANS}/${id}/accept`);
  return id;
}

test('a plan is paid once the member accepts what the clinician approved, and then once a period', async () => {
  const { id, case_id } = await order();
  // Still pending here, so nothing may be paid yet. The day that follows lets the review go
  // through and post its widget in the chat.
  expect((await ask(`POST ${PLANS}/${id}/accept`)).status).toBe(409);
  clock.advance(DAY);
  const chat = chats.current.find(({ caseId }) => caseId === case_id);
  expect(chat?.messages.at(-1)?.type).toBe('treatment_plan_widget');

  expect((await ask(`POST ${PLANS}/${id}/accept`)).reply.status).toBe('active');
  // Accepting a second time must not charge again. The single charge is 6 tablets at 300 plus 500
  // for shipping, which makes 2300.
  await ask(`POST ${PLANS}/${id}/accept`);
  expect(charges()).toEqual(['charged 2300']);
  clock.advance(DAY);
  expect((await ask(`GET ${PLANS}/${id}/orders`)).reply).toMatchObject([{ shipping_status: 'delivered' }]);
  // With the day before, 31 days have passed since acceptance, enough to cross the end of a
  // monthly period and charge once more.
  clock.advance(30 * DAY);
  expect(charges()).toEqual(['charged 2300', 'charged 2300']);
});

test('who hasn’t paid the next order reads so in the chat and on the home tab, until another card pays', async () => {
  const id = await accepted();
  const [card] = wallets.get('omar').cards;
  // This is the wallet's own card object, so setting refusal on it makes the coming renewal fail.
  card!.refusal = 'Your card was declined.';
  clock.advance(31 * DAY);
  // A function, because the cards have to be read anew after the payment.
  const told = () => cardsFor('omar').map(({ title }) => title);
  expect(told()).toContain('Your next order is not paid');
  const chat = chats.current.find(({ ownerId, subject }) => ownerId === 'omar' && subject === 'erectile_dysfunction');
  expect(chat?.messages.map(({ data }) => data?.text)).toContainEqual(expect.stringMatching(/^Your card was refused/));
  card!.refusal = undefined;
  // Naming the same card again is enough: changePlan stores the id, sees that the plan is unpaid
  // and tries the payment at once. The refusal must therefore be lifted before this call.
  await ask(`PUT ${PLANS}/${id}`, { paymentMethod: card?.id });
  expect(told()).not.toContain('Your next order is not paid');
});

test.each([
  ['omar', 'erectile_dysfunction', 'sildenafil-50', undefined, 'approved'],
  ['omar', 'erectile_dysfunction', 'sildenafil-50', [212, 124], 'rejected'],
  ['ana', 'erectile_dysfunction', 'sildenafil-50', undefined, 'rejected'],
  ['ana', 'birth_control', 'norethindrone-035', undefined, 'approved'],
])('%s asks for %s, %s, with a blood pressure of %j: %s', async (id, subject, medication, pressure, status) => {
  const account = accountById(id)!;
  // The zeros only satisfy the destructuring; without a pressure no reading is stored, and the
  // omar row shows that a missing reading does not prevent approval.
  const [systolic = 0, diastolic = 0] = pressure ?? [];
  const reading = { effectiveDateTime: new Date().toISOString(), systolic, diastolic, pulse: null };
  if (pressure) healthRecords.get(account.user.member_id).measurements.push(reading);
  const { caseId } = asks(id, subject);
  const kept = createPlan(account, {
    drelmpyCaseId: caseId,
    medications: [{ price: `${medication}-every-1`, quantity: 4 }],
  });
  // createPlan only stores the plan, so the review has to be started by hand here.
  review(kept);
  clock.advance(DAY);
  expect(kept.plan.status).toBe(status);
});

test('nobody gets the same treatment twice at a time, and whoever has cancelled one gets another', async () => {
  const id = await accepted();
  const statusOfNext = async () => {
    const next = await order();
    // A minute is enough for the review to decide. The status is then read from the list, because
    // the reply to the order was made before that.
    clock.advance(60_000);
    return (await ask(`GET ${PLANS}`)).reply.find((plan: TreatmentPlan) => plan.id === next.id)?.status;
  };
  expect(await statusOfNext()).toBe('rejected');
  // The refusal is the last message of the first chat in the list. Matching its Spanish form
  // checks the translation along with the reason.
  expect(inSpanish(String(chats.current[0]?.messages.at(-1)?.data?.text))).toMatch(/^Ya recibe Sildenafil/);
  // Cancelling only marks the subscription to end with its period. The plan is still active, yet
  // it no longer stands in the way of a new one.
  await ask(`POST ${PLANS}/${id}/cancel`);
  expect(await statusOfNext()).toBe('approved');
});

test('what a clinician prescribes by herself is for the patient of the chat', () => {
  const prescribed = (id: string, subject: string, member_id?: string) =>
    prescribe(newChat(accountById(id)!, { type: 'anamnestic', subject, member_id }))?.plan.treatment_type;
  // Sinus pain has no entry in USUAL, and the last chat is for another patient than the account's
  // owner, so both give undefined.
  expect([
    prescribed('omar', 'erectile_dysfunction'),
    prescribed('omar', 'sinus_pain'),
    prescribed('ana', 'birth_control'),
    prescribed('ana', 'birth_control', 'maya'),
  ]).toEqual(['ed', undefined, 'bc', undefined]);
});

test('pills for every day last until the next parcel, and its price says for how long', () => {
  const medications = [{ price: 'norethindrone-035-every-1', quantity: 28 }];
  const kept = createPlan(accountById('ana')!, { drelmpyCaseId: asks('ana').caseId, medications });
  review(kept);
  clock.advance(60_000);
  // 28 daily pills last four weeks, so the price named every-1 renews after 28 days and not after
  // a month. Hence one order on day 27 and two on day 28.
  expect(nextOrder(kept).items[0]?.recurring).toEqual({ interval: 'week', interval_count: 4 });
  acceptPlan(kept);
  clock.advance(27 * DAY);
  expect(kept.orders).toHaveLength(1);
  clock.advance(DAY);
  expect(kept.orders).toHaveLength(2);
});

test('three months at once cost less', async () => {
  await accepted({
    medications: [{ price: 'sildenafil-50-every-3', quantity: 18 }],
    shipping: { price: 'shipping-every-3', quantity: 1 },
    coupons: ['three-months'],
  });
  // 18 tablets at 300 make 5400, the coupon takes off 540, and quarterly shipping is free, which
  // leaves 4860.
  expect(charges()).toEqual(['charged 4860']);
});

test('a cancelled plan ends with what is paid, unless it is resumed before', async () => {
  const kept = await accepted();
  await ask(`POST ${PLANS}/${kept}/cancel`);
  const resumed = await accepted();
  // Run in turn, since resume undoes the endsWithPeriod that cancel has just set.
  for (const action of ['cancel', 'resume']) await ask(`POST ${PLANS}/${resumed}/${action}`);
  expect(await infoOf(kept)).toMatchObject({ subscription_cancel_at_period_end: true, subscription_status: 'active' });
  clock.advance(31 * DAY);
  expect(await infoOf(kept)).toMatchObject({ subscription_status: 'canceled' });
  expect(await infoOf(resumed)).toMatchObject({ subscription_status: 'active' });
  // Two first payments and one renewal, that of the resumed plan.
  expect(charges()).toHaveLength(3);
});

test('a card that is refused holds the next order back until another one pays', async () => {
  const id = await accepted();
  const [card] = wallets.get('omar').cards;
  card!.refusal = 'Your card was declined.';
  clock.advance(31 * DAY);
  expect(await infoOf(id)).toMatchObject({ subscription_status: 'past_due' });
  // The spread copies the refusal too, so it has to be cleared. As the card is not the default,
  // the plan must be told to use it.
  wallets.get('omar').cards.push({ ...card!, id: 'good', isDefault: false, refusal: undefined });
  await ask(`PUT ${PLANS}/${id}`, { paymentMethod: 'good' });
  expect(await infoOf(id)).toMatchObject({ subscription_status: 'active' });
  expect(charges()).toEqual(['charged 2300', 'refused 2300', 'charged 2300']);
});

test('an assessment copies the plan; a copy of a running one takes over what is paid', async () => {
  const id = await accepted();
  const { reply: copy } = await ask(`POST ${PLANS}/clone`, { planId: id });
  // No status was asked for and the source is running, so the copy inherits its status and
  // subscription, and the source is retired without a new charge.
  expect(copy).toMatchObject({ status: 'active' });
  await ask('POST /control/treatments/omar/expire');
  await ask(`POST ${PLANS}/clone`, { planId: copy.id, status: 'pending' });
  const { reply: plans } = await ask(`GET ${PLANS}`);
  // In order of creation, as keep appends. The second stays expired because clonePlan retires only
  // a source that is not over yet, and the third starts without a subscription, so a month later
  // nothing more is charged.
  expect(plans.map(({ status }: TreatmentPlan) => status)).toEqual(['retired', 'expired', 'pending']);
  clock.advance(31 * DAY);
  expect(charges()).toEqual(['charged 2300']);
});
