/*
 * Works the treatment screens as a member would, by presses and typed text, against the local
 * backend, and then compares the screen with what the backend holds: charges, plans, addresses and
 * requests. Many tests make one request fail, lose its answer or hold it back, since the main
 * concern is that nothing is paid, ordered or copied twice and nothing outdated is shown. The
 * tests also reach straight into the backend's memory, such as wallets and kept plans, to bring
 * about what the member doesn't do. Helpers build on one another: a plan is ordered, then approved
 * and opened, then accepted. In the second half the order starts from the member's choice of a
 * medicine instead.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { isPaymentUnclear } from '#/payments/src/charging/pay';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { endSession } from '#/utils/src/async/session-scope';
import { readUnfinished } from '#/utils/src/unfinished';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import type { NewTreatmentPlan } from '#/wire/src/treatments';
import { chats } from '../../../local-backend/src/chats/chat';
import { issueCardToken } from '../../../local-backend/src/payments/cards';
import { addCard, type LedgerEntry, removeCard, wallets } from '../../../local-backend/src/payments/wallets';
import { accountById } from '../../../local-backend/src/people/accounts';
import { hearMedicineAnswer } from '../../../local-backend/src/prescribing/medicine-check';
import { treatmentPlans } from '../../../local-backend/src/treatments/kept-plans';
import { AddressPickerDefaultImpl } from './address/address-picker-model';
import { placeLeftOrder } from './flow/plan-order';
import { triggerWebflowForTreatmentPlan } from './plan/assessment';
import { TreatmentPlanService } from './plan/treatment-plan-service';
import { createTreatmentPlanFromResponse } from './records/treatment-plan';

/**
 * The case's subject is spelled this way, an order's `treatmentType` is "ed", and the app's own
 * type is "erectile-dysfunction"; they are not interchangeable.
 */
const ED = 'erectile_dysfunction';
const PLANS = '/main/api/v2/treatment-plans';
/**
 * The star stands for the plan's id, which the tests don't know beforehand. The same pattern
 * serves to fail, hold and count acceptances.
 */
const ACCEPT = `POST ${PLANS}/*/accept`;

/**
 * Waits for the text, but fails where two elements show it. Where a covered screen or a popup
 * repeats a label, the tests take the last match instead.
 */
const pressText = async (text: string | RegExp) => press(await screen.findByText(text));
/**
 * The outcomes stand in the order they happened, so a comparison covers both how often a card was
 * charged and what came before.
 */
const charges = async () =>
  (await backend.control<LedgerEntry[]>('GET /payments/omar/ledger')).map(({ outcome }) => outcome);
/** Before the screen can change. */
const doubleTap = async (text: string) => {
  // The button is looked up once and both presses go out in one `settle`. Two calls of `pressText`
  // would let the first press take effect in between.
  const button = await screen.findByText(text);
  await settle(() => [1, 2].map(() => fireEvent.press(button)));
};
/**
 * Changes the backend only: an open screen learns of it when it next reads the plan, which is why
 * several tests go back and open the flow again.
 */
const happens = (event: string) => backend.control(`POST /treatments/omar/${event}`);

beforeEach(async () => {
  // Stopped before the login, so whatever a test creates is created with the clock already
  // standing still.
  await backend.control('POST /clock/stop');
  await logIn('omar');
});

/** Orders a plan for a new case; gives that case and its chat. */
async function ordersPlan() {
  const created = await api.createCase({ type: 'post_anamnestic', subject: ED, source: 'app' });
  // As in its interview.
  const chat = chats.current.find(({ id }) => id === created.id);
  if (chat) hearMedicineAnswer(chat, true);
  // The address has to exist before the order, which refers to it by id.
  const { id: shippingAddress } = await addsAddress('1 Main St');
  // Both prices are monthly ones: the medication and its shipping are ordered for the same
  // interval.
  const plan = await api.createTreatmentPlan({
    drelmpyCaseId: created.chief_case_id ?? '',
    medications: [{ price: 'sildenafil-50-every-1', quantity: 6 }],
    shipping: { price: 'shipping-every-1', quantity: 1 },
    shippingAddress,
    paymentMethod: 'card-omar',
    treatmentType: 'ed',
    additionalSubscriptionItems: [],
    coupons: [],
  });
  // These are the parameters the plan's route takes. The chat has the id of the created case,
  // while the plan belongs to the chief case, so the two ids must not be swapped.
  return { chiefCaseId: plan.case_id, chatId: created.id, symptomCode: ED };
}

/**
 * The addresses differ in their first line alone, so the tests tell them apart by it.
 */
const addsAddress = (line1: string) =>
  api.createAddress({
    address: { line1, city: 'Boston', state: 'MA', postal_code: '02110', country: 'US' },
    is_default: true,
  });

async function opensPlan(event?: string) {
  const flow = await ordersPlan();
  await happens('approve');
  // The event has to come before the screen is rendered, so that the first read of the plan
  // already includes it.
  if (event) await happens(event);
  await renderRoute(Routes.TreatmentPlanNavigation, flow);
  await screen.findByText('Accept the plan');
  return flow;
}

/**
 * Leaves one "charged" entry in the ledger, which tests that go on from here have to count in.
 */
async function acceptedPlan() {
  const flow = await opensPlan();
  await pressText('Accept the plan');
  await screen.findByText('We have your order');
  return flow;
}

test('an approved plan of which nothing can be read offers another try', async () => {
  const flow = await ordersPlan();
  await happens('approve');
  // The request succeeds but brings no usable plan, so the screen has to notice this from the
  // content rather than the status. It happens once, so the second try gets the real answer.
  backend.fail(`GET ${PLANS}/*/info`, 200, { times: 1 });
  await renderRoute(Routes.TreatmentPlanNavigation, flow);
  await pressText('Try again');
  await screen.findByText('Accept the plan');
});

test('whoever needs an assessment that the app lacks is sent to the clinician', async () => {
  // Takes the member's first record, if there is one, and overrides its type; `Object` gives a
  // value typed as any, so the spelling isn't checked.
  const plan = createTreatmentPlanFromResponse({
    ...(await api.getUserTreatmentPlans())[0],
    ...Object({ treatment_type: 'bc' }),
  });
  // Nothing of this screen is tested, but the message needs a rendered app to appear in.
  await renderScreen(null);
  // The call has to do both: reject, so that its caller doesn't go on as if an assessment had
  // begun, and tell the member what to do instead.
  await act(() => expect(triggerWebflowForTreatmentPlan(plan, 'reassessment_required')).rejects.toThrow());
  await screen.findByText('Please write to your clinician');
});

describe('an acceptance', () => {
  test('pays once for two taps, and leads to the running plan', async () => {
    await opensPlan();
    // Keeps the first acceptance under way while the second press comes; without it the first
    // might be over by then and the test would prove little.
    const release = backend.hold(ACCEPT);
    await pressText('Accept the plan');
    await pressText('Accept the plan');
    await release();
    await screen.findByText('We have your order');
    // The status screen takes the place of the one for accepting, so Back leads out of the flow
    // and not to a plan that is already paid.
    expect([openScreens(), await charges()]).toEqual([[TEST_ROUTE, Routes.TreatmentPlanStatusScreen], ['charged']]);
    await press(screen.getByRole('button', { name: 'Back' }));
    expect(openScreens()).toEqual([TEST_ROUTE]);
  });

  // To the member the three failures look alike, yet in the second the plan was accepted and the
  // card charged. A retry that simply accepted again would be wrong there.
  test.each([
    ['got lost', 'offline'],
    ['was done, but whose answer got lost,', 'reply lost'],
    ['the service failed', 500],
  ] as const)('that %s is made once when the member tries again', async (_, failure) => {
    await opensPlan();
    backend.fail(ACCEPT, failure, { times: 1 });
    await pressText('Accept the plan');
    await screen.findByText('We don’t know yet whether your payment went through');
    await pressText('Try again');
    await screen.findByText('We have your order');
    expect([openScreens()?.length, await charges()]).toEqual([2, ['charged']]);
    // The doubt about the payment is kept outside the screen, so it has to be cleared once the
    // outcome is known.
    expect(await isPaymentUnclear()).toBe(false);
    // Where only the answer was lost, the first request did its work, so the second try must find
    // that out without sending another acceptance.
    expect(backend.requests(ACCEPT)).toHaveLength(1);
  });

  test('with a refused card ends when the member wants no other, and can be made again', async () => {
    await opensPlan();
    // No `times` here, so the refusal lasts until the returned function is called further down.
    const accepted = backend.fail(ACCEPT, 402);
    await pressText('Accept the plan');
    await pressText('Not now');
    // A spinner left behind would mean the screen still waits for a payment that the member has
    // given up.
    expect(screen.queryByTestId('activity')).toBeNull();
    accepted();
    await pressText('Accept the plan');
    await screen.findByText('We have your order');
    expect(await charges()).toEqual(['charged']);
  });

  test('asks first whether anything has changed; left unanswered, it changes nothing', async () => {
    await opensPlan('confirm');
    await pressText('Accept the plan');
    // Closing the question is not an answer, so the acceptance stops before any charge; the next
    // press asks again.
    await press(await screen.findByLabelText('Close'));
    expect(await charges()).toEqual([]);
    await pressText('Accept the plan');
    await pressText('No, nothing has changed');
    await screen.findByText('We have your order');
    expect(await charges()).toEqual(['charged']);
  });

  test('is not called paid with another card that is refused too, nor shown with one that was removed', async () => {
    const { chiefCaseId } = await acceptedPlan();
    const wallet = wallets.get('omar');
    // The card that the plan uses starts to refuse, so the renewal below fails and leaves
    // something to pay.
    wallet.cards[0]!.refusal = 'Your card was declined.';
    await happens('renew');
    const [response] = await api.getUserTreatmentPlans(chiefCaseId);
    const plan = createTreatmentPlanFromResponse(response!);
    const bad = { number: '4000 0000 0000 0002', month: 12, year: 2040 };
    const good = { number: '5555 5555 5555 4444', month: 12, year: 2040 };
    addCard(wallet, issueCardToken(bad), true);
    // `void` keeps `settle` from waiting for the call, which can't end before the member has
    // chosen a card in the lines below.
    await settle(() => void TreatmentPlanService.handleUpdatePaymentMethod(plan));
    await pressText('Use this card');
    await screen.findByText(/not paid yet/);
    addCard(wallet, issueCardToken(good), true);
    await pressText('Choose another card');
    await pressText('Use this card');
    await screen.findByText('Your plan is now paid with this card');
    // In order: the acceptance, the renewal on the refusing card, the first new card that refuses
    // as well, and the second one that works.
    expect(await charges()).toEqual(['charged', 'refused', 'refused', 'charged']);
    // The card that paid was added last, so it is the one removed. The plan's preview must not go
    // on naming it and shows the 4242 card again.
    removeCard(wallet, wallet.cards.at(-1)!.id);
    const { order_preview } = await api.getTreatmentPlanInfo(plan.id);
    expect(order_preview?.payment_method?.card.last4).toBe('4242');
  });

  test('that fails after a logout tells nobody', async () => {
    await opensPlan();
    backend.fail(ACCEPT);
    // Held and failing at once: the request is still open at the logout, and its failure arrives
    // when nobody is logged in to be told.
    const release = backend.hold(ACCEPT);
    await pressText('Accept the plan');
    await logOut();
    await release();
    expect(openScreens()).not.toContain(Routes.PopupModal);
  });

  test('first asks where it should go, where no address is known', async () => {
    const flow = await ordersPlan();
    await happens('approve');
    // Emptied only now, because ordering the plan needed an address. The app has not read the
    // addresses yet at this point.
    accountById('omar')!.addresses = [];
    await renderRoute(Routes.TreatmentPlanNavigation, flow);
    await screen.findByLabelText('Ship to: Add');
    await addsAddress('9 Elm St');
    await pressText('Accept the plan');
    // The first press did not pay: it led to the choice of an address. Accepting takes a second
    // press, once the address stands on the plan.
    await pressText('9 Elm St');
    await screen.findByLabelText(/^Ship to: 9 Elm St/);
    await pressText('Accept the plan');
    await screen.findByText('We have your order');
    expect(await charges()).toEqual(['charged']);
  });

  test('shows no address that was perhaps corrected, without an answer', async () => {
    await opensPlan();
    await press(await screen.findByLabelText('Ship to: 1 Main St', { exact: false }));
    await press(await screen.findByLabelText(/^Edit, 1 Main St/));
    await settle(() => fireEvent.changeText(screen.getByLabelText('Shipping address'), '9 Elm St'));
    // The correction is saved but the app isn't told, so from here on it can't know whether the
    // old or the new address holds.
    backend.fail('PUT /main/api/v2/addresses/*', 'reply lost', { times: 1 });
    await pressText('Ship to this address');
    // Reading fails as well, so the app can't settle the question. It set in after the save, which
    // had to reach the backend.
    const reconnect = backend.fail('GET /main', 'offline');
    await settle(() => NavService.back());
    // Showing "1 Main St" would be a guess, so the list offers another try instead. The plan below
    // does the same and can't be accepted meanwhile.
    expect([screen.getAllByText('Try again').length, screen.queryByText(/^1 Main St/)]).toEqual([1, null]);
    await settle(() => NavService.back());
    expect(screen.queryByText('Accept the plan')).toBeNull();
    reconnect();
    await pressText('Try again');
    expect(await screen.findByLabelText(/^Ship to: 9 Elm St/)).toBeOnTheScreen();
  });

  test('waits for the address that was chosen before', async () => {
    await opensPlan();
    await addsAddress('9 Elm St');
    await press(await screen.findByLabelText(/^Ship to/));
    // The change of address stays open while the member already presses the button; a charge at
    // that moment might go with the former address.
    const release = backend.hold(`PUT ${PLANS}/*`);
    await pressText('9 Elm St');
    await pressText('Accept the plan');
    expect(await charges()).toEqual([]);
    await release();
    await pressText('Accept the plan');
    await screen.findByText('We have your order');
    expect(await charges()).toEqual(['charged']);
  });

  test('is not asked for again when the next screen doesn’t load', async () => {
    await opensPlan();
    // Hits the read that follows a successful acceptance, so the card is charged by the time the
    // error shows. The retry may only repeat the read.
    const loads = backend.fail(`GET ${PLANS}`);
    await pressText('Accept the plan');
    const again = await screen.findByText('Try again');
    loads();
    await press(again);
    await screen.findByText('We have your order');
    expect(await charges()).toEqual(['charged']);
  });
});

describe('a running plan', () => {
  const cancel = async () => {
    await pressText('Cancel the plan');
    // The label stands on the page and again in the question above it; the last match is the one
    // in the question.
    await press((await screen.findAllByText('Cancel the plan')).at(-1)!);
  };

  test('says so when it could not be cancelled or resumed', async () => {
    await acceptedPlan();
    backend.fail(`POST ${PLANS}/*/cancel`, 500, { times: 1 });
    await cancel();
    await pressText('Ok');
    await cancel();
    // Set after the cancellation has gone through, so that there is something to resume. It fails
    // once, and the second press succeeds.
    backend.fail(`POST ${PLANS}/*/resume`, 500, { times: 1 });
    await pressText('Keep my plan');
    await pressText('Ok');
    await pressText('Keep my plan');
    await screen.findByText('Cancel the plan');
  });

  test.each([
    ['cancelled', 'cancel', 'Keep my plan'],
    ['resumed', 'resume', 'Cancel the plan'],
  ] as const)(
    'that was %s, though the answer got lost, says so, or nothing where it can’t be read',
    async (_, action, then) => {
      await acceptedPlan();
      // Only a cancelled plan can be resumed, so this row first cancels, before any failure is set
      // up.
      if (action === 'resume') await cancel();
      backend.fail(`POST ${PLANS}/*/${action}`, 'reply lost', { times: 1 });
      // Together with the lost answer this leaves the app without knowledge: the change was made,
      // but neither the reply nor a new read says so.
      const read = backend.fail(`GET ${PLANS}/*/info`, 'offline');
      await (action === 'cancel' ? cancel() : pressText('Keep my plan'));
      await pressText('Ok');
      const again = await screen.findByText('Try again');
      // Either line would claim a state that the app doesn't know, so neither may show until the
      // plan has been read again.
      expect(screen.queryByText(/Next order|Your plan ends on/)).toBeNull();
      read();
      await press(again);
      expect(await screen.findByText(then)).toBeOnTheScreen();
    },
  );

  // The last column also covers a change of card whose answer got lost: the member gets a message,
  // and the plan, read anew, still has to come off hold.
  test.each([
    ['by its alert', 'Change the card', 'reply lost'],
    ['in the order itself', /ending 4242/, undefined],
  ] as const)('on hold is paid with another card that is chosen %s', async (_, control, failure) => {
    const flow = await acceptedPlan();
    const wallet = wallets.get('omar');
    wallet.cards[0]!.refusal = 'Your card was declined.';
    await happens('renew');
    // The renewal failed on the backend only. Leaving the flow and opening it again makes the app
    // read the plan and show the alert.
    await settle(() => NavService.back());
    await settle(() => NavService.navigate(Routes.TreatmentPlanNavigation, flow));
    await screen.findByText('We could not charge your card');
    addCard(wallet, issueCardToken({ number: '5555 5555 5555 4444', month: 12, year: 2040 }), true);
    if (failure) backend.fail(`PUT ${PLANS}/*`, failure, { times: 1 });
    await press(await screen.findByText(control));
    await press(await screen.findByLabelText(/^MasterCard 4444/));
    await pressText('Use this card');
    if (failure) await pressText('Ok');
    await screen.findByText('Current order');
    expect(screen.queryByText('We could not charge your card')).toBeNull();
  });

  test('that was cancelled on another device says so to whoever comes back, but never what held before a change', async () => {
    const { chiefCaseId } = await acceptedPlan();
    const [plan] = await api.getUserTreatmentPlans(chiefCaseId);
    // Sent past the screen, as another device would do it, so the open screen still shows a
    // running plan until the app comes to the front.
    await api.cancelTreatmentPlan(plan!.id);
    await settle(() => fakeAppState.change('active'));
    const resume = screen.getByText('Keep my plan');
    // Holds the reload that the next line starts. The press on resume overtakes it, so once
    // released it belongs to the time before the change and must not bring the cancelled state
    // back.
    const release = backend.hold(`GET ${PLANS}/*/orders`, { times: 1 });
    await settle(() => fakeAppState.change('active'));
    await press(resume);
    await release();
    expect(screen.getByText('Cancel the plan')).toBeOnTheScreen();
  });

  test('that is confirmed at the second try asks for nothing more', async () => {
    const flow = await acceptedPlan();
    await happens('confirm');
    await settle(() => NavService.back());
    await settle(() => NavService.navigate(Routes.TreatmentPlanNavigation, flow));
    // The answer to the question goes through the same endpoint as an acceptance, hence the same
    // pattern.
    backend.fail(ACCEPT, 'offline', { times: 1 });
    await pressText('Answer');
    await pressText('No, nothing has changed');
    // The retry has to carry the answer already given, or the member would be asked the question a
    // second time.
    await pressText('Try again');
    expect(await screen.findByText('Cancel the plan')).toBeOnTheScreen();
    expect(screen.queryByText('Has anything changed?')).toBeNull();
  });

  test('whose orders can’t be read says nothing of how far they are, and asks for them again', async () => {
    await opensPlan();
    backend.fail(`GET ${PLANS}/*/orders`, 500, { times: 1 });
    await pressText('Accept the plan');
    const again = await screen.findByText('Try again');
    // With the orders unread the app can't know how far they are, so it must not fall back on the
    // words for a new one.
    expect(screen.queryByText('We have your order')).toBeNull();
    await press(again);
    expect(await screen.findByText('We have your order')).toBeOnTheScreen();
  });

  test('whose order doesn’t tell where it goes offers no address that can’t be pressed', async () => {
    const flow = await acceptedPlan();
    // Written straight into the backend's memory, because the member has no way to take an address
    // off an order.
    for (const order of treatmentPlans.current.flatMap(({ orders }) => orders)) order.shipping_address = undefined;
    await settle(() => NavService.back());
    await settle(() => NavService.navigate(Routes.TreatmentPlanNavigation, flow));
    await screen.findByLabelText(/^Ship to: 1 Main St/);
    // The one that is left belongs to the plan and can be pressed; the order without an address
    // shows no such line at all.
    expect(screen.getAllByText('Ship to')).toHaveLength(1);
  });

  test('ships to the address that is shown', async () => {
    await acceptedPlan();
    await addsAddress('9 Elm St');
    // Only the first change fails. The screen must then drop the address it was about to show, and
    // the second attempt goes through.
    backend.fail(`PUT ${PLANS}/*`, 500, { times: 1 });
    const choose = async () => {
      await press(await screen.findByLabelText(/^Ship to/));
      await pressText('9 Elm St');
    };
    await choose();
    await pressText('Ok');
    expect(screen.queryByText(/9 Elm St/)).toBeNull();
    await choose();
    expect(await screen.findByLabelText(/^Ship to: 9 Elm St/)).toBeOnTheScreen();
  });

  test('that has expired by the time another address is chosen has no next order', async () => {
    await acceptedPlan();
    await addsAddress('9 Elm St');
    // The open screen doesn't know of the expiry. It learns of it through the change of address
    // and has to drop the next order then.
    await happens('expire');
    await press(await screen.findByLabelText(/^Ship to/));
    await pressText('9 Elm St');
    await screen.findByText('Current order');
    expect(screen.queryByText('Next order')).toBeNull();
  });
});

test('whoever may be assessed anew finds the assessment in place of the screen that offers it', async () => {
  // One registry serves the whole app, so the spy on it has to be taken off again at the end of
  // the test.
  const registry = Container.getInstance(Ids.WebFlowsRegistry);
  // Gives back the screens that are open when the flow starts, which reveals whether the offering
  // screen had closed by then.
  const triggerFlow = jest.spyOn(registry, 'triggerFlow').mockImplementation(async () => openScreens());
  const onDone = jest.fn();
  const page = { enableAssessment: true, webflowName: WEB_FLOWS.ED_ASSESSMENT, onDone, onCancel: jest.fn() };
  await renderRoute(Routes.AssessmentRejectedScreen, page);
  await doubleTap('Start the assessment');
  // `onDone` gets a promise, which resolves to the list recorded by the spy: only the route below
  // is left, so the assessment opens in place of the offer.
  expect(await onDone.mock.calls[0][0]).toEqual([TEST_ROUTE]);
  expect(onDone).toHaveBeenCalledTimes(1);
  triggerFlow.mockRestore();
});

test.each([undefined, 'reply lost'] as const)(
  'an address is removed once the member has said so (%s)',
  async (failure) => {
    await ordersPlan();
    // The model is used without its own screen, but its question needs a rendered app to show in.
    await renderRoute(Routes.UpdateZelk);
    const model = new AddressPickerDefaultImpl(jest.fn(), undefined, 'erectile-dysfunction');
    // Gives the model time to load the addresses before one is removed.
    await settle();
    const [address] = await api.getAddresses();
    // Not awaited, since the call stays open until the question is answered by the press that
    // follows.
    await settle(() => void (address && model.onRemoveItem(address)));
    await pressText('Cancel');
    expect(model.addresses).toHaveLength(1);
    if (failure) backend.fail('DELETE /main/api/v2/addresses/*', failure);
    await settle(() => void (address && model.onRemoveItem(address)));
    await pressText('Yes');
    // Where the answer got lost, the address is gone from the backend, so the model has to drop it
    // as well instead of keeping what it last knew.
    expect([model.addresses, await api.getAddresses()]).toEqual([[], []]);
  },
);

test('of a copied plan and its source, the one that still counts opens', async () => {
  const flow = await ordersPlan();
  await happens('expire');
  const [source] = await api.getUserTreatmentPlans(flow.chiefCaseId);
  // The case now has two plans, an expired one and its pending copy, and the flow has to pick the
  // copy.
  await api.cloneTreatmentPlan({ planId: source?.id ?? '', status: 'pending' });
  await renderRoute(Routes.TreatmentPlanNavigation, flow);
  await press(await screen.findByLabelText('Close'));
  expect(await screen.findByText('A clinician is looking at your order')).toBeOnTheScreen();
});

test('a new assessment copies the plan once, also when the answer got lost', async () => {
  const flow = await ordersPlan();
  await happens('expire');
  await renderRoute(Routes.TreatmentPlanNavigation, flow);
  await pressText('Take the assessment');
  backend.fail(`POST ${PLANS}/clone`, 'reply lost', { times: 1 });
  // The questionnaire isn't filled in. Its callback is taken from the route's parameters and
  // called, as the screen would do at its end.
  const { finishQuestionnaire } = Object(NavService.getCurrentRoute()?.params);
  await settle(() => finishQuestionnaire('response'));
  await pressText('Try again');
  await screen.findByText('Your order is with a clinician');
  // The source and one copy. A retry that cloned again after the lost answer would make it three.
  expect(await api.getUserTreatmentPlans('')).toHaveLength(2);
});

test('a case without a plan offers another try, and a flow that was left replaces nothing', async () => {
  await renderRoute(Routes.TreatmentPlanNavigation, { chiefCaseId: 'case-new' });
  expect(await screen.findByText('Try again')).toBeOnTheScreen();
  // The retry is still reading when the member leaves. Its answer comes too late and must not put
  // a screen over the one they went back to.
  const release = backend.hold(`GET ${PLANS}`);
  await pressText('Try again');
  await settle(() => NavService.back());
  await release();
  expect(openScreens()).toEqual([TEST_ROUTE]);
});

describe('a choice', () => {
  const onDone = jest.fn();
  const chooses = async () => {
    // One mock serves the whole group, so the calls of the test before are cleared here.
    onDone.mockReset();
    const created = await api.createCase({ type: 'post_anamnestic', subject: ED, source: 'app' });
    await renderRoute(Routes.TreatmentPlanNavigation, {
      treatmentType: 'erectile-dysfunction',
      chatId: created.id,
      chiefCaseId: created.chief_case_id,
      showTreatmentPreferences: true,
      onDone,
    });
    await screen.findByText('Continue');
    return created.chief_case_id;
  };

  // With "reply lost" the backend has the order, with "offline" it has none. The member sees the
  // same message in both cases, and the tests below rest on this difference.
  const ordersWithLostReply = async (failure: 'reply lost' | 'offline' = 'reply lost') => {
    await addsAddress('1 Main St');
    await pressText('Continue');
    await pressText('1 Main St');
    await screen.findByText('•••• 4242');
    backend.fail(`POST ${PLANS}`, failure, { times: 1 });
    // The medicine's screen is still mounted beneath the checkout with a button of the same name,
    // so the last one is pressed.
    await press(screen.getAllByText('Continue').at(-1)!);
    await screen.findByText('Send it again');
  };

  test('never shows the price of another one', async () => {
    await chooses();
    await screen.findByText('$23.00');
    // Holds the preview for 10 tablets while the one for 4 is answered. Released late, it must not
    // replace the newer price. The prices lie $3 a tablet apart: $17 for 4, $35 for 10, so the
    // first $23 fits 6.
    const release = backend.hold('POST /main/api/v2/treatment-plans/orders/preview', { times: 1 });
    await pressText('× 10');
    await pressText('× 4');
    await screen.findByText('$17.00');
    await release();
    expect(screen.getByText('$17.00')).toBeOnTheScreen();
    backend.fail('POST /main/api/v2/treatment-plans/orders/preview', 500, { times: 1 });
    await pressText('× 10');
    // After a failed preview the former price has to go, since it belongs to another quantity.
    expect(screen.queryByText('$17.00')).toBeNull();
    await pressText('Try again');
    expect(await screen.findByText('$35.00')).toBeOnTheScreen();

    const mend = backend.fail('POST /main/api/v2/treatment-plans/orders/preview', 200, { body: {} });
    await pressText('× 4');
    expect(await screen.findByText('Try again')).toBeOnTheScreen();
    // An answer without a total must not be taken for zero, which would be shown as free.
    expect(screen.queryAllByText('FREE')).toEqual([]);
    mend();
    await pressText('Try again');
    expect(await screen.findByText('$17.00')).toBeOnTheScreen();
  });

  test('is ordered once, also when the answer to the order got lost', async () => {
    await chooses();
    await ordersWithLostReply();
    await pressText('Send it again');
    // The chat comes after the order and may take longer than the usual wait, hence the raised
    // limit.
    await screen.findByText('How long has it bothered you?', {}, { timeout: 20_000 });
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.AppChat]);
    // The array holds one matcher, so it also checks that there is exactly one plan: the lost
    // order was found again and not placed anew.
    expect([onDone.mock.calls.length, await api.getUserTreatmentPlans('')]).toEqual([1, [expect.anything()]]);
  });

  test.each(['reply lost', 'offline'] as const)(
    'that the app was closed upon (%s) is ordered once at its next start',
    async (failure) => {
      await chooses();
      await ordersWithLostReply(failure);
      await settle(placeLeftOrder);
      // While the session lasts, the order still belongs to the open flow and is left alone: no
      // plan if it never arrived, one if it did.
      expect(await api.getUserTreatmentPlans('')).toHaveLength(failure === 'offline' ? 0 : 1);
      await settle(endSession);
      // The first start settles the order, and the second must find nothing left to do. The number
      // is compared only so that a failure names its start.
      for (const start of [1, 2]) {
        await settle(placeLeftOrder);
        expect([start, await api.getUserTreatmentPlans('')]).toEqual([start, [expect.anything()]]);
      }
      expect(onDone).toHaveBeenCalledTimes(1);
    },
  );

  const approve = (isMeant: (id: string) => boolean) => {
    for (const { plan } of treatmentPlans.current) if (isMeant(plan.id)) plan.status = 'approved';
  };

  // The clinician's plan is made through the member's own call and approved at once, by its id, so
  // that the member's order keeps its status. Without a price it has no medicine.
  const prescribes = async (drelmpyCaseId: string, price?: string) => {
    const medications = price ? [{ price, quantity: 6 }] : [];
    const hers: Partial<NewTreatmentPlan> = { drelmpyCaseId, treatmentType: 'ed', medications };
    const { id } = await api.createTreatmentPlan(hers as NewTreatmentPlan);
    approve((one) => one === id);
  };

  /** What happens between an order without an answer and the next start. */
  const meanwhile = {
    'turned down by the clinician': () => happens('reject'),
    'approved by the clinician': () => approve(() => true),
    'whose medicine the clinician has chosen herself': (_: string, caseId: string) =>
      prescribes(caseId, 'sildenafil-50-every-1'),
    'whose chat was deleted': async (chatId: string) => {
      await api.deleteChat(chatId);
    },
    'beside which the clinician has chosen another medicine': (_: string, caseId: string) =>
      prescribes(caseId, 'tadalafil-10-every-1'),
  };

  // The left order is placed only if it is still wanted. If it had arrived, the clinician's
  // decision stands. If it had not, a plan with the same medicine takes its place, while one with
  // another medicine stands beside it. With the chat deleted, nothing new is ordered.
  test.each([
    ['turned down by the clinician', 'reply lost', ['rejected']],
    ['approved by the clinician', 'reply lost', ['approved']],
    ['whose medicine the clinician has chosen herself', 'offline', ['approved']],
    ['beside which the clinician has chosen another medicine', 'offline', ['approved', 'pending']],
    ['whose chat was deleted', 'reply lost', ['canceled']],
    ['whose chat was deleted', 'offline', []],
  ] as const)('%s (%s): the next start leaves %j', async (event, failure, statuses) => {
    const caseId = await chooses();
    await ordersWithLostReply(failure);
    // Read while the order is still kept as unfinished; the key has to be the one it is stored
    // under.
    const { chatId = '' } = (await readUnfinished<{ chatId?: string }>('treatment-order')) ?? {};
    await settle(endSession);
    await meanwhile[event](chatId, caseId);
    await settle(placeLeftOrder);
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(statuses);
  });

  test.each([
    ['sent again', ['approved', 'pending'], () => pressText('Send it again')],
    ['given up', ['approved', 'canceled'], () => pressText('Give it up')],
    ['placed at the next start', ['approved', 'pending'], () => settle(endSession).then(() => settle(placeLeftOrder))],
  ] as const)('that is %s leaves what the clinician has approved meanwhile', async (_, statuses, goesOn) => {
    const drelmpyCaseId = await chooses();
    await ordersWithLostReply();
    await prescribes(drelmpyCaseId);
    // Puts the clinician's plan first, so the app can't find its own order by its place in the
    // list. Taking the first one would cancel or replace the approved plan.
    treatmentPlans.current.reverse();
    await goesOn();
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(statuses);
  });

  test('that the app was closed upon once it had changed is ordered at the next start as it stands last', async () => {
    await addsAddress('9 Elm St');
    await chooses();
    await ordersWithLostReply();
    // Closes the message about the failed order, which leaves the checkout. This helper and
    // `changes` are declared further down, which works because tests run after the whole group has
    // been set up.
    await returns(1);
    await changes.shippingAddress();
    await screen.findByText('Total today');
    await waitFor(() => expect(screen.getAllByText('Continue').at(-1)).toBeEnabled());
    // Stops the app while it looks for the former order, before the changed one is sent. The next
    // start can therefore only know the new address from what was stored earlier.
    const release = backend.hold(`GET ${PLANS}`, { times: 1 });
    await continues();
    await settle(endSession);
    await settle(placeLeftOrder);
    await release();
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(['canceled', 'pending']);
  });

  test('without an answer that another tab has placed, too, is kept once', async () => {
    await chooses();
    await ordersWithLostReply();
    // Sends the recorded order once more, word for word, as another tab with the same choice
    // would.
    await api.createTreatmentPlan(backend.requests(`POST ${PLANS}`).at(-1)?.body as NewTreatmentPlan);
    await pressText('Send it again');
    await screen.findByText('How long has it bothered you?', {}, { timeout: 20_000 });
    const statuses = (await api.getUserTreatmentPlans('')).map(({ status }) => status);
    // Sorted, because it doesn't matter which of the two equal orders survives, only that one
    // does.
    expect(statuses.sort()).toEqual(['canceled', 'pending']);
  });

  test('that another tab places meanwhile is kept once', async () => {
    await addsAddress('1 Main St');
    await chooses();
    await pressText('Continue');
    await pressText('1 Main St');
    await screen.findByText('•••• 4242');
    // Holds only the app's own order, so the other tab's identical one, sent next, is placed
    // before it.
    const release = backend.hold(`POST ${PLANS}`, { times: 1 });
    await continues();
    await api.createTreatmentPlan(backend.requests(`POST ${PLANS}`).at(-1)?.body as NewTreatmentPlan);
    await release();
    await screen.findByText('How long has it bothered you?', {}, { timeout: 20_000 });
    const statuses = (await api.getUserTreatmentPlans('')).map(({ status }) => status);
    expect(statuses.sort()).toEqual(['canceled', 'pending']);
  });

  test('leaves another plan of the case as it is when its own order is sent again', async () => {
    const drelmpyCaseId = await chooses();
    const former: Partial<NewTreatmentPlan> = { drelmpyCaseId, treatmentType: 'ed' };
    await api.createTreatmentPlan(former as NewTreatmentPlan);
    await ordersWithLostReply();
    await pressText('Send it again');
    await screen.findByText('How long has it bothered you?', {}, { timeout: 20_000 });
    // The former plan belongs to the same case and treatment but isn't this order, so sending
    // again must neither take it for the lost one nor cancel it.
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(['pending', 'pending']);
  });

  const continues = async () => press(screen.getAllByText('Continue').at(-1)!);
  // All steps back go out in one `settle`, so the screens in between don't settle first.
  const returns = (times: number) => settle(() => Array.from({ length: times }, () => NavService.back()));

  /** By what the order calls it: from the checkout back to what is to change, and to the checkout again. */
  const changes = {
    async medications() {
      // From the checkout past the addresses to the medicine. The address then has to be chosen
      // again on the way forward.
      await returns(2);
      await pressText('× 10');
      await pressText('Continue');
      await pressText('1 Main St');
    },
    async shippingAddress() {
      await returns(1);
      await pressText('9 Elm St');
    },
    async paymentMethod() {
      // The checkout has several such buttons; the last one belongs to the card.
      await press(screen.getAllByText('Edit').at(-1)!);
      await press(await screen.findByLabelText(/^MasterCard 4444/));
      await pressText('Use this card');
      await screen.findByText('•••• 4444');
    },
  };

  test.each([
    ['medications', 'is under way'],
    ['medications', 'got no answer'],
    ['shippingAddress', 'is under way'],
    ['shippingAddress', 'got no answer'],
    ['paymentMethod', 'got no answer'],
  ] as const)('whose %s changes while its order %s is ordered as it stands last', async (part, state) => {
    // A second card for the rows that change the payment. The order still starts with the 4242
    // card, as the checkout shows.
    addCard(wallets.get('omar'), issueCardToken({ number: '5555 5555 5555 4444', month: 4, year: 2040 }), false);
    await addsAddress('9 Elm St');
    await chooses();
    const release = state === 'is under way' ? backend.hold(`POST ${PLANS}`, { times: 1 }) : undefined;
    if (release) {
      await addsAddress('1 Main St');
      await pressText('Continue');
      await pressText('1 Main St');
      await screen.findByText('•••• 4242');
      await continues();
    } else {
      await ordersWithLostReply();
      // Closes the message above the checkout, so that `changes` starts from the checkout in both
      // states.
      await returns(1);
    }
    await changes[part]();
    await screen.findByText('Total today');
    // The button stays disabled for a while after a change; pressing it too early would order
    // nothing.
    await waitFor(() => expect(screen.getAllByText('Continue').at(-1)).toBeEnabled());
    await continues();
    // The former order is let through only after the new one was asked for, so it arrives late and
    // still has to end up cancelled.
    await release?.();
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(['canceled', 'pending']);
    // Only the exact path counts, which leaves out requests such as previews.
    const orders = backend.requests(`POST ${PLANS}`).filter(({ path }) => path === PLANS);
    const [former, last] = orders.map(({ body }) => Object(body));
    expect(last[part]).not.toEqual(former[part]);
    // The second order equals the first in everything but the changed part, so nothing else got
    // lost on the way.
    expect([orders.length, last]).toEqual([2, { ...former, [part]: last[part] }]);
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.AppChat]);
  });

  test('that is being changed when its order arrives is not left for the chat', async () => {
    await addsAddress('9 Elm St');
    await addsAddress('1 Main St');
    await chooses();
    await pressText('Continue');
    await pressText('1 Main St');
    await screen.findByText('•••• 4242');
    const release = backend.hold(`POST ${PLANS}`, { times: 1 });
    await continues();
    await returns(1);
    await release();
    // The order went through while the member was choosing another address. Opening the chat now
    // would take that choice away from them.
    expect(openScreens()?.at(-1)).toBe(Routes.AddressPicker);
    await pressText('9 Elm St');
    await screen.findByText('•••• 4242');
    await continues();
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(['canceled', 'pending']);
  });

  test('of a medication without a price for three months ships every month', async () => {
    const options = await api.getTreatmentPlanOptions('erectile-dysfunction');
    for (const { medication_data, prices } of options.medications) {
      // Takes the last price off this medicine, the one for three months, in the fetched options,
      // which are then served in place of the real ones.
      if (medication_data.name === 'Tadalafil') prices.pop();
    }
    backend.fail('GET /main/api/v2/treatment-plans/erectile-dysfunction/options', 200, { body: options });
    await chooses();
    // Chosen while the first medicine still allows it. The change to one without that price must
    // fall back to monthly, or the order would have no valid price.
    await pressText('Quarterly');
    await pressText('Prefer something else?');
    await pressText('Tadalafil 10 mg');
    await screen.findByText('Monthly total');
    expect(screen.queryByText('Quarterly')).toBeNull();
    expect(screen.getAllByText('Continue').at(-1)).toBeEnabled();
  });

  test('that is given up leads home, and is not placed at the next start', async () => {
    await chooses();
    await ordersWithLostReply();
    await pressText('Give it up');
    await settle(endSession);
    await settle(placeLeftOrder);
    // The order had arrived although its answer was lost, so giving it up has to cancel it on the
    // backend, and the next start adds nothing.
    expect((await api.getUserTreatmentPlans('')).map(({ status }) => status)).toEqual(['canceled']);
    expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab);
  });

  test('ships to a new address that is saved once, also after a double tap', async () => {
    await chooses();
    await pressText('Continue');
    await doubleTap('+ Add an address');
    const type = (label: string, text: string) =>
      settle(() => fireEvent.changeText(screen.getByLabelText(label), text));
    // The spaces at the end are meant: the saved city below comes without its space.
    await type('ZIP code', '02110 ');
    await type('City', 'Boston ');
    await press(screen.getByLabelText('State Picker'));
    await press(await screen.findByTestId('wheelpicker-submit'));
    // Post office boxes are refused in either spelling, and blanks alone count as no address.
    for (const nowhere of ['P.O. Box 12', 'po box 12', '  ']) {
      await type('Shipping address', nowhere);
      expect(screen.getByRole('button', { name: 'Ship to this address' })).toBeDisabled();
    }
    await type('Shipping address', '5 Oak St');
    await pressText('Ship to this address');
    await screen.findByText('Total today');
    // The array has one entry, so a second form from the double tap may not have saved another
    // address.
    expect(await api.getAddresses()).toMatchObject([{ address: { line1: '5 Oak St', city: 'Boston' } }]);
  });

  test('of another medication closes the list, also after a double tap', async () => {
    await chooses();
    await doubleTap('Prefer something else?');
    await pressText('Tadalafil 10 mg');
    // Had the two taps opened the list twice, one of them would still be here after the choice.
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.TreatmentPreferencesScreen]);
  });
});
