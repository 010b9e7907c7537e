/*
 * Checks payments from end to end: who has to pay for a visit, what goes onto the ledger, and when
 * money is held, charged or given back. Before each test the seeded state is reset, the clock is
 * stopped and a new token is issued for `ana`, so time passes where a test advances it. Tests go
 * in through the routes with `ask`, `pay` and `addCard`, or act on a chat directly with
 * `takeAction` and `answerChat`. The result is mostly read from the ledger as short lines in the
 * order of writing, so one charge too many makes a test fail.
 */
import type { InsuranceStatus } from '#/wire/src/payments';
import type { CaseTimeslot } from '#/wire/src/visits';
import { prescribedIn } from '../care-plan/care-plans';
import { type Chat, chats } from '../chats/chat';
import type { Phase } from '../chats/visit';
import { endVisit, takeAction } from '../clinician/doctor-service';
import { footerOf } from '../clinician/footers';
import { CARE_TEAM } from '../clinician/lines';
import { findOpen } from '../clinician/reply';
import { words } from '../clinician/sendable';
import { insuranceQuestion } from '../clinician/sendables/insurance-question';
import { paymentPage } from '../clinician/sendables/payment-page';
import { enter, takeCase, visitOf } from '../clinician/visit';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { resetAll } from '../core/seeded';
import { send } from '../core/test-client';
import { answerChat } from '../dialogue/answer-chat';
import { createChat } from '../dialogue/create-chat';
import { accountById, removeAccount } from '../people/accounts';
import { issuePair } from '../people/tokens';
import { appointments } from '../visits/appointments';
import { bookCaseVisit, cancelCaseVisit, freeTimes } from '../visits/case-visits';
import { clinicians } from '../visits/clinicians';
import { checkInToVisit } from '../visits/visit-course';
import { issueCardToken } from './cards';
import { applyVoucher } from './employer-plans';
import { insuranceWanted } from './insurance-request';
import { createInvoice, payInvoice } from './invoices';
import { receiptsIn } from './receipt';
import { announceNextPrice, announcePrice, owesForVisit, refundVisit, takeUpReview } from './visit-payment';
import { insurances, wallets } from './wallets';

const USER = '/payments/api/v3/users/authenticated';
/** With an illness that can be treated from here: nobody pays only to hear who else can help. */
function afterResults(type = 'anamnestic'): Chat {
  const chat = createChat(accountById('ana')!, { type, subject: type });
  chat.messages.push({ type: 'results', data: { value: [{ id: 'common_cold', prob: 0.6 }] } });
  return Object.assign(chat, { visitType: 'virtual_doctor', status: 'pending' });
}

const DAY = 24 * 60 * 60 * 1000;

let token = '';

beforeEach(async () => {
  // The reset comes first, so that the token is issued to the account as it stands after it and by
  // the stopped clock.
  resetAll();
  clock.stop();
  token = `Bearer ${(await issuePair('ana', 'drelm_app', 'main')).access_token}`;
});

/**
 * `replace` with a string swaps just the first capital U, so `POST U/invoices` becomes a path
 * under `USER`. A method such as PUT would lose its own U instead. Paths without a capital U go
 * through as they are.
 */
const ask = async (operation: string, body?: unknown) =>
  (await send(operation.replace('U', USER), { token, body })).reply;

/**
 * Pays for a cart of one item, where `id` is either an invoice or a price. The key travels as a
 * header and is left out of the body. Without a `cardId` the default card pays, which is why the
 * tests change cards with `addCard` alone.
 */
async function pay(
  id: string,
  { key, ...details }: { key?: string; promotionCode?: string; cardId?: string; chatId?: string } = {},
) {
  const headers: Record<string, string> = key ? { 'Idempotency-Key': key } : {};
  const body = { items: [{ id, quantity: 1 }], paymentMethodId: details.cardId, ...details };
  return (await send(`POST ${USER}/cart/pay`, { token, body, headers })).reply;
}

/**
 * Goes the way of a browser: the number becomes a token first, and the token becomes a source. The
 * new card is made the default, so it pays from here on. Its year comes from the test clock, so it
 * hasn't expired at the time it is added.
 */
async function addCard(number: string) {
  const cardToken = issueCardToken({ number, month: 12, year: new Date(clock.now()).getFullYear() });
  return (await ask('POST U/sources', { token: cardToken, type: 'card', makeDefault: true })).result;
}

/**
 * One line per entry, such as `charged 3500 Visa 4242`. An entry that was made without a card ends
 * in `undefined`.
 */
const ledger = () => wallets.get('ana').ledger.map(({ outcome, amount, card }) => `${outcome} ${amount} ${card}`);

test('nothing is charged twice: not under one key, not for one invoice, and no second membership', async () => {
  const { id } = await ask('POST U/invoices', { priceId: 'price-one-time' });
  expect(await pay(id, { key: 'first' })).toEqual(await pay(id, { key: 'first' }));
  // A new key finds no earlier entry in `findByKey`, so here it has to be the paid invoice that
  // prevents a second charge. The same goes for the fourth key and the membership below.
  await pay(id, { key: 'second' });
  await pay('price-membership', { key: 'third' });
  await pay('price-membership', { key: 'fourth' });
  expect(ledger()).toEqual(['charged 3500 Visa 4242', 'charged 2900 Visa 4242']);
});

test('a purchase that a browser sends again by itself is charged once', async () => {
  const body = { singlePaidOrder: true, idempotencyKey: 'one press' };
  const purchase = 'POST /main/payments/api/v2/offerItems/offer-renewal/purchase/';
  // Here the key is part of the body, unlike in `pay`. The first request writes the entry, and the
  // other two find it by the key.
  for (let times = 0; times < 3; times += 1) await send(purchase, { token, body });
  expect(ledger()).toEqual(['charged 3500 Visa 4242']);
});

/**
 * Picks the receipts out of a chat: texts with a dollar sign that also contain "with" or "on
 * Visa". That takes in both "You paid $35 with Visa 4242." and "We hold $35 on Visa 4242 until
 * your visit is over." A message without text becomes the string "undefined", which passes neither
 * test.
 */
const receiptsOf = (chatId: string) =>
  chats.current
    .find(({ id }) => id === chatId)
    ?.messages.map(({ data }) => String(data?.text))
    .filter((text) => /with|on Visa/.test(text) && text.includes('$'));

test('the chat says once what was paid for it, and with which card', async () => {
  const chatId = 'chat-clinician-active';
  await addCard('4000 0000 0000 0002');
  // This card is declined, so the attempt leaves a refusal on the ledger but no receipt in the
  // chat.
  await pay('price-one-time', { chatId });
  await addCard('5555 5555 5555 4444');
  // The repeated key gets the first outcome again, and the new key meets a visit that is already
  // paid. Neither may add a second receipt.
  for (const key of ['first', 'first', 'second']) await pay('price-one-time', { chatId, key });
  expect(receiptsOf(chatId)).toEqual(['You paid $35 with MasterCard 4444.']);
});

describe('what is paid is not paid again by another screen, with an invoice and a key of its own', () => {
  const chatId = 'chat-clinician-active';
  // A new key for each purchase, so that the idempotency key can't be what stops the second one.
  const buy = async (item: string, singlePaidOrder = false) => {
    const body = { singlePaidOrder, idempotencyKey: newId('key') };
    await send(`POST /main/payments/api/v2/offerItems/${item}/purchase/`, { token, body });
  };
  // Each call makes an invoice of its own too, so that neither the key nor the invoice links the
  // two payments. What is left to link them is the chat.
  const payVisit = async () => {
    const { id } = await ask('POST U/invoices', { priceId: 'price-one-time' });
    return pay(id, { key: newId('key'), chatId });
  };
  const join = () => pay('price-membership', { key: newId('key'), chatId });

  // The last column is what the first purchase costs, and the ledger must hold that one line. A
  // visit and a membership are tried in both orders, since either covers the other: the visit
  // first leaves 3500, the membership first leaves 2900.
  test.each([
    ['a visit', payVisit, payVisit, 3500],
    ['a visit, then by the membership that covers it', payVisit, join, 3500],
    ['a membership, then the visit that it covers', join, payVisit, 2900],
    ['a plan', () => buy('plan-monthly'), () => buy('plan-yearly'), 2900],
    ['the review of a renewal', () => buy('offer-renewal', true), () => buy('offer-renewal', true), 3500],
  ])('%s', async (_, first, second, amount) => {
    await first();
    await second();
    expect(ledger()).toEqual([`charged ${amount} Visa 4242`]);
  });
});

test.each([
  ['4000 0000 0000 0002', 'declined'],
  ['4000 0000 0000 9995', 'insufficient funds'],
  ['4000 0000 0000 0069', 'expired'],
])('the card %s is %s, and another one pays the same invoice', async (number, reason) => {
  const { id } = await ask('POST U/invoices', { priceId: 'price-one-time' });
  // The new card becomes the default and so is the one that gets refused. The refusal stays on the
  // ledger but doesn't close the invoice, and the second `pay` with the same id succeeds on the
  // MasterCard.
  await addCard(number);
  expect((await pay(id)).error).toContain(reason);
  expect((await addCard('5555 5555 5555 4444')).card.brand).toBe('MasterCard');
  expect(await pay(id)).toEqual({ invoiceId: id });
  expect(ledger()).toEqual([`refused 3500 Visa ${number.slice(-4)}`, 'charged 3500 MasterCard 4444']);
});

test('the code that comes with the payment counts, not one that was tried before', async () => {
  const { id } = await ask('POST U/invoices', { priceId: 'price-one-time' });
  const update = (promotionCode: string) => ask(`PATCH U/invoices/${id}/update`, { promotionCode });
  // An expired code is reported inside the discount and leaves the total at 3500, while
  // `welcome20` works in lower case too and takes off a fifth: 3500 - 700 = 2800.
  expect(await update('SUMMER')).toMatchObject({
    total: 3500,
    discount: { error: expect.stringContaining('expired') },
  });
  expect(await update('welcome20')).toMatchObject({ total: 2800 });
  // At the payment an expired code is an error and nothing is charged, although `welcome20` had
  // worked on the same invoice just before. The ledger therefore ends with one entry, at 3500 and
  // not at 2800.
  expect(await pay(id, { promotionCode: 'SUMMER' })).toEqual({ error: expect.stringContaining('expired') });
  await pay(id, { promotionCode: '' });
  expect(ledger()).toEqual(['charged 3500 Visa 4242']);
});

test('a membership renews until its renewal is cancelled; a refused renewal can be settled with another card', async () => {
  await pay('price-membership');
  clock.advance(31 * DAY);
  // The purchase and the first renewal. Nothing is requested in between: advancing the clock is
  // enough to renew.
  expect(ledger()).toHaveLength(2);
  await addCard('4000 0000 0000 0002');
  clock.advance(31 * DAY);
  const settle = async () => (await send(`POST ${USER}/subscriptions/resolve-incomplete`, { token })).status;
  // The default card is still the one that is declined, so settling fails and adds a refusal of
  // its own to that of the renewal.
  expect(await settle()).toBe(402);
  await addCard('5555 5555 5555 4444');
  // The first call charges the new card. The second finds nothing left to settle and gets a 409 in
  // place of another charge.
  expect([await settle(), await settle()]).toEqual([200, 409]);
  expect(ledger().at(-1)).toBe('charged 2900 MasterCard 4444');

  const [{ id }] = await ask('GET U/subscriptions');
  await ask(`POST /main/payments/api/v2/user/subscriptions/${id}/autoRenew/cancel`);
  clock.advance(60 * DAY);
  // Five entries: the purchase, one renewal, the refused renewal, the refused attempt to settle it
  // and the settled one. Sixty days after the cancellation there is no sixth, and the subscription
  // is no longer listed.
  expect([ledger().length, await ask('GET U/subscriptions')]).toEqual([5, []]);
});

test('nobody pays for a time without the membership, nor after the renewal was called off', async () => {
  await pay('price-membership');
  await addCard('4000 0000 0000 0002');
  clock.advance(100 * DAY);
  // A hundred days span three monthly renewals, but there is one refusal: after it the membership
  // isn't tried again by itself.
  expect(ledger()).toEqual(['charged 2900 Visa 4242', 'refused 2900 Visa 0002']);
  await addCard('5555 5555 5555 4444');
  await ask('POST U/subscriptions/resolve-incomplete');
  clock.advance(20 * DAY);
  // One charge settles it, however long the gap was. The months without a membership aren't made
  // up for, and twenty days later nothing more is due.
  expect(ledger().slice(2)).toEqual(['charged 2900 MasterCard 4444']);

  await addCard('4000 0000 0000 0002');
  clock.advance(20 * DAY);
  const [{ id }] = await ask('GET U/subscriptions');
  await ask(`POST /main/payments/api/v2/user/subscriptions/${id}/autoRenew/cancel`);
  // The card would pay now, so the 409 that follows comes from the cancellation and not from
  // another refusal. The ledger stays at four entries: charged, refused, charged, refused.
  await addCard('5555 5555 5555 4444');
  expect((await send(`POST ${USER}/subscriptions/resolve-incomplete`, { token })).status).toBe(409);
  expect([ledger().length, await ask('GET U/subscriptions')]).toEqual([4, []]);
});

test('a deleted account pays for no further time', async () => {
  await pay('price-membership');
  removeAccount(accountById('ana')!);
  clock.advance(40 * DAY);
  // The wallet outlives the account. `charge` finds no account, therefore looks up no card, and
  // records a refusal whose card is `undefined`, even though Visa 4242 paid the first time.
  expect(ledger()).toEqual(['charged 2900 Visa 4242', 'refused 2900 undefined']);
});

// A month without the day of the purchase ends the period on its last day: 31 January leads to 28
// February, and 29 February to the 28th a year later. The row in between crosses the end of a
// year.
test.each([
  ['2027-01-31T12:00', 'price-membership', '2027-02-28T12:00'],
  ['2027-12-28T12:00', 'price-membership', '2028-01-28T12:00'],
  ['2028-02-29T12:00', 'price-membership-year', '2029-02-28T12:00'],
])('what was paid on %s (%s) is due again on %s', async (start, price, end) => {
  // The dates name no zone, so JavaScript reads them as local time, both here and in the
  // expectation. The clock is moved by the distance from where it stands to the start.
  clock.advance(Date.parse(start) - clock.now());
  await pay(price);
  const [{ current_period_end }] = await ask('GET U/subscriptions');
  // The period's end is given in seconds, while `Date` takes milliseconds.
  expect(new Date(current_period_end * 1000)).toEqual(new Date(end));
});

test('the review of a renewal includes the talk about it', async () => {
  wallets.get('ana').paysForVisits = true;
  // Both chats belong to the same user, who does pay for visits, so the difference comes from the
  // type of the chat alone.
  expect([owesForVisit(afterResults('renew_rx')), owesForVisit(afterResults())]).toEqual([false, true]);
});

// The last column says whether the visit has to be paid after the insurance was given. An
// insurance in doubt counts in the user's favour here, where `paysForVisits` isn't set.
test.each<[string, InsuranceStatus | undefined, boolean]>([
  ['none', undefined, true],
  ['one that has ended', 'inactive', true],
  ['one outside the network', 'outOfNetwork', true],
  ['one in doubt', 'unknown', false],
  ['one that pays', 'active', false],
])(
  'who was asked for their insurance and has %s goes on to a clinician, and pays where it doesn’t',
  (_, status, pays) => {
    insuranceWanted.set('ana', true);
    const chat = afterResults();
    enter(chat, 'payment');
    expect(announcePrice(chat)).toBe('Without insurance, a visit costs $35.');
    // For "none" this stores `undefined`, so the action below reports an insurance that isn't
    // there, and the user still goes on.
    insurances.set(chat.memberId, status && { status });
    takeAction(chat, { key: 'insurance_given' });
    expect(announcePrice(chat)).toBe(pays ? 'You’ll pay $35 for your visit.' : undefined);
    // Written straight onto the ledger to leave cards and invoices out of it. Without
    // `coversUntil` the entry counts for good, so its time of 0 does no harm in `stillCounts`.
    wallets
      .get('ana')
      .ledger.push({ id: '1', at: 0, outcome: 'charged', amount: 3500, what: 'Visit', chatId: chat.id });
    takeAction(chat, { key: 'visit_paid' });
    expect(visitOf(chat).phase).toBe('waiting_room');
  },
);

// `paysForVisits` is set in this test, so an insurance in doubt doesn't spare the user the price:
// the full $35 is named, where the test before asks for nothing. An active one leaves about $25.
test.each<[string, InsuranceStatus | undefined, string]>([
  ['one that pays', 'active', 'a visit here comes to about $25.'],
  ['one in doubt', 'unknown', 'We couldn’t confirm that your insurance pays, so a visit costs $35.'],
  ['none', undefined, 'Without insurance, a visit costs $35.'],
])('where the footer can’t ask, the chat asks for the insurance before the payment: %s', (_, status, told) => {
  wallets.get('ana').paysForVisits = true;
  insuranceWanted.set('ana', true);
  const chat = afterResults();
  visitOf(chat).hasOverlay = true;
  takeAction(chat, { key: 'chat_now' });
  // The last message is the question about the insurance. The answer has to carry its id to be
  // taken as the answer to it.
  const { _id: question_id = '' } = chat.messages.at(-1)!;
  insurances.set(chat.memberId, status && { status });
  answerChat(accountById('ana')!, chat, { type: 'answer', data: { value: 'given' }, question_info: { question_id } });
  // What is said about the price has to come before the page that asks for the payment, so the
  // last two messages are compared in that order.
  const [said, page] = chat.messages.slice(-2);
  expect([said?.data?.text, page?.type]).toEqual([expect.stringContaining(told), 'sdk_zelk_md_payments']);
});

test.each([false, true])(
  'who goes on without insurance by mistake can still add it (generic footer: %s)',
  (hasOverlay) => {
    insuranceWanted.set('ana', true);
    const chat = afterResults();
    visitOf(chat).hasOverlay = hasOverlay;
    enter(chat, 'payment');
    takeAction(chat, { key: 'insurance_given' });
    const offersIt = () => JSON.stringify(footerOf(chat)).includes('"add_insurance"');
    expect(offersIt()).toBe(true);
    takeAction(chat, { key: 'add_insurance' });
    // Where the overlay is on, the question is asked in the chat as a message. Otherwise the
    // footer asks it through the flow of its payment. In both cases the offer to add an insurance
    // goes away while the question is open.
    const asked = hasOverlay ? findOpen(chat, insuranceQuestion) : footerOf(chat).require_payment?.flow;
    expect([!!asked, offersIt()]).toEqual([true, false]);
    insurances.set(chat.memberId, { status: 'active' });
    takeAction(chat, { key: 'insurance_given' });
    expect([owesForVisit(chat), offersIt()]).toEqual([false, false]);
  },
);

test('who comes back to the question about the insurance finds it once, and no visit begins by its answer after one', () => {
  insuranceWanted.set('ana', true);
  const chat = afterResults();
  visitOf(chat).hasOverlay = true;
  takeAction(chat, { key: 'chat_now' });
  // Takes the number of messages and the last one in a single step: `length` is bound first and
  // then serves as the index. The count must be the same after the second `chat_now`, as the open
  // question is used again.
  const { length, [length - 1]: asked } = chat.messages;
  takeAction(chat, { key: 'chat_now' });
  expect(chat.messages).toHaveLength(length);
  endVisit(chat);
  const question_info = { question_id: asked?._id ?? '' };
  // The question is answered after the visit has ended. The price is still told, but the phase has
  // to stay `closed` and not move on to a payment or the waiting room.
  answerChat(accountById('ana')!, chat, { type: 'answer', data: { value: 'none' }, question_info });
  expect([visitOf(chat).phase, chat.messages.at(-1)?.data?.text]).toEqual([
    'closed',
    'Without insurance, a visit costs $35.',
  ]);
});

test('nobody is asked for an insurance where nothing is left to pay', () => {
  insuranceWanted.set('ana', true);
  expect([owesForVisit(afterResults('renew_rx')), owesForVisit(afterResults())]).toEqual([false, true]);
  // While there is something to pay, the question takes two messages. Once the employer's voucher
  // covers the visit, a single one says that it is free.
  expect(insuranceQuestion.say(afterResults())).toHaveLength(2);
  applyVoucher('ana', { employerName: 'Harbor Books' });
  expect(owesForVisit(afterResults())).toBe(false);
  expect(insuranceQuestion.say(afterResults())).toEqual([words(CARE_TEAM.free)]);
});

test('an insurance that is added during a paid visit counts from the next one on', async () => {
  const chat = chats.current.find(({ id }) => id === 'chat-clinician-active')!;
  wallets.get('ana').paysForVisits = true;
  // The visit is paid in full before the insurance is known. In the reverse order the payment
  // would be held and settled after the visit, and there would be nothing to put off until the
  // next one.
  await pay('price-one-time', { chatId: chat.id });
  insurances.set('ana-member', { status: 'active' });
  const saysSo = () => JSON.stringify(insuranceQuestion.say(chat)).includes(CARE_TEAM.insuredLater);
  const during = saysSo();
  endVisit(chat);
  // The hint that the insurance counts later belongs to the running visit and has to go once that
  // is over.
  expect([during, saysSo()]).toEqual([true, false]);
});

test('the receipt comes once, however often the clinician asks for the payment', async () => {
  wallets.get('ana').paysForVisits = true;
  const chatId = 'chat-clinician-active';
  const answersRequest = async () => {
    await send(`POST /control/clinician/${chatId}/send/payment`);
    const chat = chats.current.find(({ id }) => id === chatId)!;
    const question_id = chat.messages.at(-1)?._id ?? '';
    // Pays on the first round only. On the second the clinician's request is answered without a
    // new payment, and the receipt must not be repeated.
    if (!ledger().length) await pay('price-one-time', { key: 'first', chatId });
    answerChat(accountById('ana')!, chat, { type: 'answer', data: { value: 'done' }, question_info: { question_id } });
  };
  await answersRequest();
  clock.advance(60_000);
  await answersRequest();
  expect(receiptsOf(chatId)).toEqual(['You paid $35 with Visa 4242.']);
});

test('only the renewal whose review was paid says so', async () => {
  const body = { singlePaidOrder: true, idempotencyKey: 'review' };
  await send('POST /main/payments/api/v2/offerItems/offer-renewal/purchase/', { token, body });
  const start = () => createChat(accountById('ana')!, { type: 'renew_rx', subject: 'renew_rx' });
  // Both chats exist before the first of them takes up the review, so it is `takeUpReview` and not
  // the creation of the chat that claims the payment. The second finds none left and has no
  // receipt.
  const said = [start(), start()].map((chat) => {
    takeUpReview(chat);
    return receiptsIn(chat).map(({ data }) => Object(data).text);
  });
  expect(said).toEqual([['You paid $35 with Visa 4242.'], []]);
});

test('an insured visit is held on the card, and charged after it with what the insurance left', async () => {
  insurances.set('ana-member', { status: 'active' });
  expect(await ask('POST U/payment-status', { checkTypes: ['membership'] })).toEqual({ requiresPayment: true });
  const chatId = 'chat-clinician-active';
  const { cart } = await ask('POST U/payment-status', { chatId, checkTypes: ['visit'] });
  await send(`POST ${USER}/cart/pay`, { token, body: { items: [{ id: cart.items[0].id }], chatId } });
  // Money on hold already counts as payment, as `stillCounts` accepts `held` as well as `charged`.
  expect(await ask('POST U/payment-status', { chatId })).toMatchObject({ window: 'visit' });
  await send(`POST /control/clinician/${chatId}/end`);
  // The end of the visit takes the hold through `captureHold`: the first entry turns from held to
  // released in place, and a new one charges 2500 on the same card. The user pays $25 in all, not
  // $60.
  expect(ledger()).toEqual(['released 3500 Visa 4242', 'charged 2500 Visa 4242']);
  expect(receiptsOf(chatId)).toEqual([
    'We hold $35 on Visa 4242 until your visit is over.',
    'You paid $25 with Visa 4242.',
  ]);
});

test('another visit in the same chat is paid anew, but not a question soon after the first', async () => {
  wallets.get('ana').paysForVisits = true;
  const chatId = 'chat-clinician-active';
  const owes = async () => (await ask('POST U/payment-status', { chatId, checkTypes: ['visit'] })).requiresPayment;
  const payVisit = (key: string) => pay('price-one-time', { key, chatId });
  const offered = () => JSON.stringify(footerOf(chats.current.find(({ id }) => id === chatId)!));
  await payVisit('first');
  await send(`POST /control/clinician/${chatId}/end`);
  // Two days after the end the payment still covers questions, and after another two it doesn't.
  // What the visit's payment covers therefore ends between the second and the fourth day.
  clock.advance(2 * 86_400_000);
  expect([await owes(), offered()]).toEqual([false, expect.stringContaining('More questions cost nothing')]);
  clock.advance(2 * 86_400_000);
  expect([await owes(), offered()]).toEqual([true, expect.stringContaining('Another visit costs $35.')]);
  await payVisit('second');
  // The second entry covers the chat again, because `findVisitPayment` searches from the end of
  // the ledger and skips those that no longer count.
  expect([await owes(), ledger()]).toEqual([false, ['charged 3500 Visa 4242', 'charged 3500 Visa 4242']]);
});

test.each([
  ['a membership pays', 'price-membership', 'charged 2900'],
  ['what was paid was given back', 'price-one-time', 'refunded 3500'],
])('no price stands beside another visit where %s, and it costs nothing', async (_, priceId, entry) => {
  const chat = chats.current.find(({ id }) => id === 'chat-clinician-active')!;
  wallets.get('ana').paysForVisits = true;
  // It has found nothing, and so she can only say who else helps.
  chat.interview = { script: 'general', given: [] };
  await pay(priceId, { chatId: chat.id });
  // The refund changes the outcome of the entry that is there and adds none, hence a single line
  // on the ledger in both cases.
  if (entry.startsWith('refunded')) refundVisit(chat);
  await send(`POST /control/clinician/${chat.id}/end`);
  // Four days are enough for the payment of the first visit to run out, so it can't be what makes
  // the next one free. A monthly membership is still running.
  clock.advance(4 * DAY);
  expect([announceNextPrice(chat), owesForVisit(chat)]).toEqual([undefined, false]);
  expect(ledger()).toEqual([`${entry} Visa 4242`]);
});

test('a membership that an employer pays for covers visits until it ends', async () => {
  const chat = chats.current.find(({ id }) => id === 'chat-clinician-active')!;
  wallets.get('ana').paysForVisits = true;
  expect(owesForVisit(chat)).toBe(true);
  await ask('POST /main/payments/api/v1/codes/HARBOR/apply', {});
  // Tries to pay although the visit is covered already. The ledger has to stay empty.
  await pay('price-one-time', { chatId: chat.id });
  expect([owesForVisit(chat), await ask('POST U/payment-status', { chatId: chat.id }), ledger()]).toEqual([
    false,
    { requiresPayment: false, window: 'membership' },
    [],
  ]);
  // Ten years on, the employer's membership must be over and the visit owed again.
  clock.advance(10 * 365 * DAY);
  expect(owesForVisit(chat)).toBe(true);
});

test('an invoice pays for one visit, and for no later one', async () => {
  const chatId = 'chat-clinician-active';
  const { id } = await ask('POST U/invoices', { priceId: 'price-one-time' });
  await pay(id, { chatId, key: 'first' });
  // While the visit is still covered, paying the same invoice under another key succeeds without a
  // charge. Later the invoice is closed: it can neither pay for another visit nor be changed,
  // which the 410 shows.
  expect(await pay(id, { chatId, key: 'again' })).toEqual({ invoiceId: id });
  await send(`POST /control/clinician/${chatId}/end`);
  clock.advance(4 * DAY);
  expect(await pay(id, { chatId, key: 'later' })).toEqual({ error: 'invoice_closed' });
  expect((await send(`PATCH ${USER}/invoices/${id}/update`, { token, body: { promotionCode: '' } })).status).toBe(410);
  expect(ledger()).toEqual(['charged 3500 Visa 4242']);
});

test('a visit to come doesn’t pay for the review of a renewal, nor the other way round', async () => {
  const review = () => ask('GET /main/payments/api/v2/user/orders/exist');
  const chatId = 'chat-clinician-active';
  await pay('price-one-time', { chatId });
  // Both cost 3500, so they can't be told apart by their amount. The visit's payment belongs to a
  // chat, and must not be taken for a paid review.
  expect(await review()).toEqual({ exist: false });
  const body = { singlePaidOrder: true };
  await send('POST /main/payments/api/v2/offerItems/offer-renewal/purchase/', { token, body });
  expect(await review()).toEqual({ exist: true });
  expect(ledger()).toEqual(['charged 3500 Visa 4242', 'charged 3500 Visa 4242']);
});

// The third column is what the user is told, the last what the ledger holds after both refunds. A
// hold is released rather than refunded. With a coupon the entry stays `charged 0`, as there is no
// money to give back and so nothing to say. A membership that was bought for the visit is refunded
// whole and ends.
test.each<[paidWith: string, InsuranceStatus | undefined, string | undefined, ledger: string[]]>([
  ['nothing', undefined, undefined, []],
  ['a card', undefined, 'You get the $35 for the visit back.', ['refunded 3500 Visa 4242']],
  ['an insurance', 'active', 'We no longer hold the $35 for the visit on your card.', ['released 3500 Visa 4242']],
  ['a coupon', undefined, undefined, ['charged 0 Visa 4242']],
  [
    'a membership',
    undefined,
    'You get the $29 for the membership back, and it has ended.',
    ['refunded 2900 Visa 4242'],
  ],
])('what was paid for a visit with %s is given back once', async (paidWith, status, told, entries) => {
  insurances.set('ana-member', status && { status });
  const chatId = 'chat-clinician-active';
  const readStatus = () => ask('POST U/payment-status', { chatId, checkTypes: ['visit'] });
  // Takes the invoice that the payment status offers, or the plain price where it comes without a
  // cart. The id is kept to be compared with that of the next invoice.
  const id = (await readStatus()).cart?.items[0].id ?? 'price-one-time';
  if (paidWith === 'a membership') await pay('price-membership', { chatId });
  else if (paidWith !== 'nothing') await pay(id, { chatId, promotionCode: paidWith === 'a coupon' ? 'FREEVISIT' : '' });
  const chat = chats.current.find((one) => one.id === chatId)!;
  // The second call has to return nothing: the entry no longer counts as paid after the first.
  expect([refundVisit(chat), refundVisit(chat)]).toEqual([told, undefined]);
  expect(ledger()).toEqual(entries);
  if (!told) return;
  // Another visit has to be paid, by an invoice of its own.
  const { requiresPayment, cart } = await readStatus();
  expect([requiresPayment, cart?.items[0].id === id]).toEqual([true, false]);
});

describe('what a visit brings was paid for', () => {
  // Looked up at each call, because the body of `describe` runs before the state is reset for a
  // test.
  const omar = () => accountById('omar')!;
  let chat: Chat;

  /** With an illness that takes a prescription. */
  beforeEach(() => {
    // The outer `beforeEach` runs before this one, so the flag and the chat are set up after its
    // reset and last for the test.
    wallets.get('omar').paysForVisits = true;
    chat = createChat(omar(), { type: 'anamnestic', subject: 'sore_throat' });
    chat.messages.push({
      type: 'results',
      timestamp: clock.now(),
      data: { value: [{ id: 'strep_throat', prob: 0.9 }] },
    });
    takeCase(chat);
  });

  // Ten seconds pass after each message, so that a reply that waits for the clock is there before
  // the next step.
  const write = (text: string) => {
    answerChat(omar(), chat, { type: 'text', source: 'virtual_doctor', data: { text } });
    clock.advance(10_000);
  };
  // Makes a step out of a value. The question is looked up when the step runs, so the same step
  // answers whichever question came last by then.
  const answers = (value: unknown) => () => {
    const { _id: question_id = '' } = chat.messages.findLast(({ type }) => type === 'question')!;
    answerChat(omar(), chat, { type: 'answer', data: { value }, question_info: { question_id } });
  };
  // The vocabulary of the table below, whose rows read as a story. A step works on the chat as the
  // one before left it, so their order matters.
  const steps = {
    'asks for her': () => {
      takeAction(chat, { key: 'chat_now' });
      clock.advance(10_000);
    },
    // Pays an invoice of its own for this chat and then asks for the clinician, so that the visit
    // begins within this step.
    pays() {
      payInvoice('omar', createInvoice('price-one-time', undefined), { chatId: chat.id });
      steps['asks for her']();
    },
    'leaves a message of a danger': () => {
      takeAction(chat, { key: 'leave_message' });
      write('My chest hurts');
    },
    'writes of a danger': () => write('My chest hurts'),
    'writes on': () => write('Can I have an antibiotic?'),
    'asks for a medicine': answers('medicine'),
    Yes: answers(true),
    No: answers(false),
    ends: () => takeAction(chat, { key: 'end_visit' }),
    'is silent': () => clock.advance(601_000),
  };

  // The columns are tied together: where the payment stays charged there is a prescription, and
  // where it was refunded or never made there is none, even if the talk goes on and asks for a
  // medicine. A danger that comes up after a completed visit takes neither away, as the fifth row
  // shows. The last row pays after an unpaid message and gets the full visit.
  test.each<[steps: Array<keyof typeof steps>, paid: string[], brought: string[]]>([
    [['pays', 'No', 'ends'], ['charged 3500'], ['Amoxicillin']],
    [['pays', 'Yes', 'ends', 'asks for her', 'asks for a medicine', 'No', 'ends'], ['refunded 3500'], []],
    [['pays', 'writes of a danger', 'Yes', 'ends'], ['refunded 3500'], []],
    [
      ['pays', 'writes of a danger', 'Yes', 'is silent', 'writes on', 'asks for a medicine', 'No', 'ends'],
      ['refunded 3500'],
      [],
    ],
    [['pays', 'No', 'ends', 'asks for her', 'writes of a danger', 'Yes', 'ends'], ['charged 3500'], ['Amoxicillin']],
    [['leaves a message of a danger', 'Yes', 'writes on', 'No', 'ends'], [], []],
    [['leaves a message of a danger', 'Yes', 'ends', 'pays', 'No', 'ends'], ['charged 3500'], ['Amoxicillin']],
  ])('%j', (taken, paid, brought) => {
    for (const step of taken) steps[step]();
    const charges = wallets.get('omar').ledger.map(({ outcome, amount }) => `${outcome} ${amount}`);
    expect([charges, prescribedIn(chat).map(({ name }) => name)]).toEqual([paid, brought]);
  });

  test('a booked visit that is joined and not paid stays booked, and one page in the chat leads to the payment', () => {
    visitOf(chat).hasOverlay = true;
    const [time] = freeTimes(chat).slots?.ctm ?? [];
    bookCaseVisit(chat, time!);
    // The start is given in seconds and the clock runs in milliseconds. The visit is joined
    // exactly when it begins.
    clock.advance(time!.startTime * 1000 - clock.now());
    const visit = appointments.current.at(-1)!;
    const join = () => {
      checkInToVisit(visit, chat);
      const pages = chat.messages.filter(({ type }) => type === 'sdk_zelk_md_payments');
      // A page is left when no message refers back to its id. Joining twice gives two pages but
      // leaves one open, so the earlier one has been closed by then.
      const left = pages.filter(
        ({ _id }) => !chat.messages.some(({ question_info }) => question_info?.question_id === _id),
      );
      return [pages.length, left.length, visit.record.status, chat.doctor];
    };
    expect([join(), join()]).toEqual([
      [1, 1, 'booked', undefined],
      [2, 1, 'booked', undefined],
    ]);
    steps.pays();
    const booked = clinicians.find(({ id }) => id === time?.resourceId);
    // Once it is paid, the visit is fulfilled by the clinician whose time was booked, not by just
    // anyone who is free.
    expect([visit.record.status, chat.doctor?.title]).toEqual(['fulfilled', booked?.name]);
  });

  // The last two columns are the phases before and after a late payment. After a cancellation the
  // payment opens a visit right away. After a move the new time stands, and the user stays booked.
  test.each<[what: string, change: (later: CaseTimeslot) => void, phase: Phase, phaseOncePaid: Phase]>([
    ['cancelled', () => cancelCaseVisit(chat), 'triage', 'waiting_room'],
    ['moved', (later) => bookCaseVisit(chat, later), 'booked', 'booked'],
  ])('nobody is asked to pay for a visit that was joined and %s', (_, change, phase, phaseOncePaid) => {
    visitOf(chat).hasOverlay = true;
    const [time, later] = freeTimes(chat).slots?.ctm ?? [];
    bookCaseVisit(chat, time!);
    takeAction(chat, { key: 'live_visit' });
    // Kept before the change, because afterwards the page is no longer open and `findOpen` can't
    // return it. Its id is needed to answer it below.
    const request = findOpen(chat, paymentPage);
    change(later!);
    expect([request?.type, findOpen(chat, paymentPage), visitOf(chat).phase]).toEqual([
      'sdk_zelk_md_payments',
      undefined,
      phase,
    ]);
    // On the page that is still open elsewhere.
    payInvoice('omar', createInvoice('price-one-time', undefined), { chatId: chat.id });
    answerChat(omar(), chat, { type: 'answer', data: {}, question_info: { question_id: request?._id ?? '' } });
    expect(visitOf(chat).phase).toBe(phaseOncePaid);
  });

  // The last column counts the messages about a refund. Moving a visit keeps its payment for the
  // new time, and a payment that was used by a visit isn't given back when a later booking is
  // cancelled.
  test.each<[what: string, happen: (times: CaseTimeslot[]) => void, ledger: string, told: number]>([
    ['is cancelled', () => cancelCaseVisit(chat), 'refunded', 1],
    ['is moved', ([, later]) => bookCaseVisit(chat, later!), 'charged', 0],
    ['took place, and another one is cancelled', sees, 'charged', 0],
  ])('a booked visit that was paid and %s: %#', (_, happen, outcome, told) => {
    const { ctm = [] } = freeTimes(chat).slots ?? {};
    // The code takes a fifth off 3500, so the refund has to name the $28 that were paid and not
    // the list price.
    payInvoice('omar', createInvoice('price-one-time', 'WELCOME20'), { chatId: chat.id });
    bookCaseVisit(chat, ctm[0]!);
    happen(ctm);
    const refunds = chat.messages.filter(({ data }) => data?.text === 'You get the $28 for the visit back.');
    expect([wallets.get('omar').ledger[0]?.outcome, refunds.length]).toEqual([outcome, told]);
  });

  // Has a visit at once and ends it, then books another and cancels that one. As a function
  // declaration it is hoisted, so the table above can name it.
  function sees(): void {
    steps['asks for her']();
    steps.ends();
    bookCaseVisit(chat, freeTimes(chat).slots!.ctm![0]!);
    cancelCaseVisit(chat);
  }

  test.each(['payment', 'leaving_message', 'message_left', 'closed'] as const)(
    'whoever pays on a page of the chat is let in, also from the phase %s',
    (phase) => {
      visitOf(chat).hasOverlay = true;
      takeAction(chat, { key: 'chat_now' });
      const { _id: question_id = '' } = chat.messages.at(-1)!;
      // Sets the phase after the page was sent, so that the answer arrives in a phase that didn't
      // ask for it, even after the visit was closed.
      enter(chat, phase);
      payInvoice('omar', createInvoice('price-one-time', undefined), { chatId: chat.id });
      answerChat(omar(), chat, { type: 'answer', data: {}, question_info: { question_id } });
      expect(visitOf(chat).phase).toBe('waiting_room');
    },
  );

  // One day lies within the time that the first payment covers, five days lie beyond it. What is
  // announced ahead for that moment must match what is said once the clock gets there.
  test.each([1, 5])('a visit that is booked for %i days after it says what it costs then', async (days) => {
    for (const step of ['pays', 'No', 'ends'] as const) steps[step]();
    const at = clock.now() + days * DAY;
    const announced = announcePrice(chat, at);
    clock.advance(days * DAY);
    expect(announced).toBe(announcePrice(chat));
  });
});

test('a visit that is to come names its price to whoever has to pay for it', async () => {
  // `visitAt` is in seconds, so this is one day ahead.
  const chat = Object.assign(afterResults(), { visitAt: clock.now() / 1000 + 86_400 });
  // Reads the price from the footer in two phases, and gives `undefined` where neither amount is
  // named. The states below build on each other: first nothing to pay, then the full price, then
  // about $25 with an insurance, and at last no price at all, as the membership covers the visit.
  const named = () =>
    (['triage', 'booked'] as const).map((phase) => {
      enter(chat, phase);
      return /about \$25|\$35/.exec(JSON.stringify(footerOf(chat)))?.[0];
    });
  expect(named()).toEqual([undefined, undefined]);
  wallets.get('ana').paysForVisits = true;
  expect(named()).toEqual(['$35', '$35']);
  insurances.set('ana-member', { status: 'active' });
  expect(named()).toEqual(['about $25', 'about $25']);
  await pay('price-membership', { key: 'member' });
  expect(named()).toEqual([undefined, undefined]);
});
