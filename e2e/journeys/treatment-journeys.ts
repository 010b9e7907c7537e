import { strict as assert } from 'node:assert';
import { addsCard } from '../harness/cards';
import { answers, hasChat, isWithClinician, NO, opensChat, rightToLeft, YES } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

const ED = 'erectile_dysfunction';
const REFUSED = '4000 0000 0000 0002';
const GOOD = '5555 5555 5555 4444';

const happens = (person: Person, event: string) => person.backend.post(`treatments/omar/${event}`);

async function chargesOf(person: Person, payer = 'omar'): Promise<string[]> {
  const ledger: Array<{ outcome: string; amount: number }> = await person.backend.get(`payments/${payer}/ledger`);
  return ledger.map(({ outcome, amount }) => `${outcome} ${amount}`);
}

async function entersAddress(person: Person): Promise<void> {
  await person.presses('+ Add an address');
  await person.types('Shipping address', '48 Maple Ave');
  await person.types('ZIP code', '02139');
  await person.types('City', 'Boston');
  await person.page.getByRole('button', { name: 'State', exact: true }).click();
  await person.page.getByTestId('wheelpicker-submit').click();
  await person.page.getByRole('button', { name: /^State [A-Z]{2}$/ }).waitFor();
  await person.picture('address');
  await person.presses('Ship to this address');
}

/** From the list of common care to the parcel at the door. */
async function getsTreatment(person: Person): Promise<void> {
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('omar');
  await person.opensApp();
  await isLedTo(person, 'button.tab.home', 'common_care');
  await person.presses(/Erectile dysfunction/);
  await answers(person, 'How long has it bothered you?', 'Some months');
  await answers(person, 'Before you get a medicine', NO, 'before-a-medicine');

  await person.sees('Choose your treatment');
  await person.sees('$18.00');
  await person.picture('preferences');
  await person.presses('Prefer something else?');
  await person.sees('Other medications');
  await person.picture('medications');
  await person.presses(/Sildenafil 100 mg/);
  await person.nolongerSees('Other medications');
  await person.presses(/× 4/);
  await person.presses(/Quarterly/);
  await person.sees('$43.20');
  await person.page.getByText('Your order', { exact: true }).scrollIntoViewIfNeeded();
  await person.picture('order');
  await person.presses('Continue');
  await person.sees('Where should your medication go?');
  await person.picture('no-address');
  await entersAddress(person);
  await person.sees('Quarterly total, once you accept the plan');
  await person.picture('checkout');
  await person.presses('Continue');
  await person.sees('A clinician looks at every order');
  await person.picture('ordered');
  assert.deepEqual(await chargesOf(person), []);

  await happens(person, 'approve');
  await person.presses('See my treatment plan');
  await person.sees('Your clinician has approved this plan');
  await person.sees(/48 Maple Ave/);
  await person.picture('approved');
  await person.presses('Accept the plan');
  await person.sees('We have your order');
  await person.picture('active');
  assert.deepEqual(await chargesOf(person), ['charged 4320']);

  await happens(person, 'deliver');
  await person.goesBack();
  await person.presses('Treatment plan');
  await person.sees('Delivered');
  await person.page.getByText('Delivered', { exact: true }).scrollIntoViewIfNeeded();
  await person.picture('delivered');
}

/** Its questions are answered, and nothing speaks against a medicine. */
async function hasChatAbout(person: Person, subject: string, owner = 'omar'): Promise<string> {
  await person.backend.post(`people/${owner}/has-address`);
  const greeting = { type: 'text', data: { text: 'Hello again.' } } as const;
  const fields = { type: 'post_anamnestic', subject, visitType: 'virtual_doctor', status: 'in_progress' };
  return hasChat(person, owner, [greeting], { ...fields, lastMedicineAnswer: { isClear: true, at: Date.now() } });
}

/** The clinician has prescribed it in the chat. */
async function hasApprovedPlan(person: Person): Promise<void> {
  const { send } = await isWithClinician(person, { owner: 'omar', chatId: await hasChatAbout(person, ED) });
  await send('treatment-plan');
  await person.presses('See my treatment plan');
  await person.sees('Your clinician has approved this plan');
}

/** The plan's card is refused; another one pays, once. */
async function acceptsWithOtherCard(person: Person): Promise<void> {
  await hasApprovedPlan(person);
  await person.picture('approved');
  await person.presses(/ending 4242/);
  await person.presses('Add another card');
  await addsCard(person, REFUSED);
  await person.sees(/ending 0002/);
  await person.presses('Accept the plan');
  await person.sees('We could not charge your card');
  await person.picture('refused');
  await person.presses('Choose another card');
  await person.presses('Add another card');
  await addsCard(person, GOOD);
  await person.sees(/ending 4444/);
  await person.presses('Accept the plan');
  await person.sees('Current order');
  assert.deepEqual(await chargesOf(person), ['refused 2300', 'charged 2300']);
}

/** Cancelled, taken up again, confirmed, unpaid and expired. */
async function followsPlan(person: Person): Promise<void> {
  await hasApprovedPlan(person);
  await person.presses('Accept the plan');
  await person.presses('Cancel the plan');
  await person.sees('Cancel your plan?');
  await person.picture('cancel');
  await person.page.getByRole('dialog').getByText('Cancel the plan').click();
  await person.sees(/Your plan ends on/);
  await person.picture('ending');
  await person.presses('Keep my plan');
  await person.nolongerSees(/Your plan ends on/);

  const reopens = async (event: string) => {
    await happens(person, event);
    await person.goesBack();
    await person.presses('See my treatment plan');
  };
  await reopens('confirm');
  await person.sees('Has anything changed?');
  await person.presses('Answer');
  await person.picture('confirmation');
  await person.presses('Yes');
  await person.sees('Please take a new assessment');
  await person.picture('new-assessment');
  await person.goesBack();
  await person.sees('Has anything changed?');
  await reopens('expire');
  await person.sees('It’s time for a new assessment');
  await person.picture('expired');
  await person.presses('Take the assessment');
  await answersAssessment(person);
  await person.sees('Your order is with a clinician');
  await person.picture('pending');
  await person.presses('Close');
  await person.sees('A clinician is looking at your order');
}

async function answersAssessment(person: Person): Promise<void> {
  await person.sees('Do you get chest pain');
  await person.presses(NO);
  await person.sees('Before you get a medicine');
  await person.picture('before-a-medicine');
  await person.presses(NO);
  await person.types('Systolic (mmHg)', '128');
  await person.types('Diastolic (mmHg)', '82');
  for (const choice of ['Sitting', 'Upper left', 'Save and close']) await person.presses(choice);
  await person.presses('Send my answers');
}

/** Opened by nothing but a treatment's name. The order begins a chat of its own. */
async function choosesStepByStep(person: Person): Promise<void> {
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('omar');
  await person.opensApp();
  const treatmentType = 'erectile-dysfunction';
  await isLedTo(person, 'button.tab.home', 'treatment_plan_navigation', { treatmentType });
  await person.sees('We recommend');
  await person.picture('recommendation');
  await person.presses('Choose another medication');
  await person.presses(/^100 mg/);
  await person.picture('medications');
  await person.presses('Continue');
  await person.sees('How often a month will you take it?');
  await person.picture('quantities');
  await person.presses(/^10 times/);
  await person.sees('You pay before each shipment.');
  await person.picture('shipping');
  await person.presses(/^Quarterly/);
  await person.sees('You’re almost there');
  await person.picture('summary');
  await person.presses('Continue');
  await entersAddress(person);
  await person.sees('Total today');
  await person.presses('Continue');
  await person.sees('How long has it bothered you?');
  const [kept] = await person.backend.get('treatments/omar');
  assert.deepEqual(kept.items[0], { price: 'sildenafil-100-every-3', quantity: 30 });
}

/** In a partner's edition, from a link in an e-mail. */
async function acceptsFromLink(person: Person): Promise<void> {
  await person.backend.post('clock/stop');
  const chatId = await hasChatAbout(person, 'birth_control', 'ana');
  await person.backend.post(`clinician/${chatId}/send/treatment-plan`);
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.page.getByTestId('button.tab.home').waitFor();
  await followsLink(person, appLink(`treatment_type=birth-control&chat_id=${chatId}`));
  await person.sees('Norethindrone 0.35 mg');
  await person.sees('Birth control');
  await person.picture('approved');
  await person.presses('Accept the plan');
  await person.sees('We have your order');
  await person.picture('active');
  assert.deepEqual(await chargesOf(person, 'ana'), ['charged 3300']);
  await person.presses('Cancel the plan');
  await person.picture('cancel');
  await person.presses('Keep the plan');

  await isLedTo(person, 'button.tab.home', 'treatment_plan_navigation', {
    treatmentType: 'erectile-dysfunction',
    showTreatmentPreferences: true,
  });
  await person.sees('$18.00');
  await person.picture('preferences');
  await person.presses('Prefer something else?');
  await person.sees('Other medications');
  await person.picture('medications');
}

/** Whom the treatment would harm is told so; whoever began on the website is welcomed. */
async function isWelcomedOrRejected(person: Person): Promise<void> {
  await person.backend.post('people/omar/web-treatment');
  await person.isLoggedInAs('omar');
  await person.opensApp();
  await person.sees('Your treatment awaits');
  await person.picture('welcome');
  await person.presses('Get started');
  await person.sees('Choose your treatment');
  await person.presses('Close');
  await person.sees('Leave your order?');
  await person.picture('leave');
  await person.presses('Leave');
  await person.sees('Tap to respond');
  await person.presses(/^Back$/);
  await person.page.getByTestId('button.tab.home').waitFor();

  await opensChat(person, { initChatData: { type: 'post_anamnestic', subject: ED, source: 'app' } });
  await answers(person, 'How long has it bothered you?', 'Some months');
  await answers(person, 'Before you get a medicine', YES);
  await person.sees('This treatment isn’t safe for you');
  await person.picture('rejected');
}

export const treatmentJourneys: Journey[] = [
  { name: 'treatment', walk: getsTreatment },
  { name: 'treatment-refused-card', walk: rightToLeft(acceptsWithOtherCard) },
  { name: 'treatment-plan', walk: followsPlan },
  { name: 'treatment-step-by-step', walk: rightToLeft(choosesStepByStep) },
  { name: 'treatment-welcome', walk: isWelcomedOrRejected },
  { name: 'treatment-partner', edition: 'wendril', walk: acceptsFromLink },
];
