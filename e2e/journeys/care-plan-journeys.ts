/*
 * Follows a care plan from the end of a visit through its tasks and archives, and walks through
 * the screens for finding and buying lab tests. The plan journeys stop the backend's clock before
 * anything else and reach the plan through its chat. The lab journeys are led straight to a route
 * from the home tab. Changes on the clinician's side are posted to the backend while the app is
 * open, so the screens have to follow them.
 */
import { strict as assert } from 'node:assert';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { hasChat, opensChat, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { isLedTo } from '../harness/open-route';
import type { Person } from '../harness/person';

/**
 * The links for the task carry this title in their names, so it must match the plan's wording
 * exactly.
 */
const TASK = 'Pick up your prescription';

/**
 * The name has to match in full. Several links contain the same task title and differ by the words
 * around it, such as "Details" or "Mark as done".
 */
const link = (person: Person, name: string) => person.page.getByRole('link', { name, exact: true });

/** From the end of a visit to its plan, where a task is done, taken back, done again and left. */
async function followsPlan(person: Person): Promise<void> {
  // The clock stops before the chat is made, so its times don't move on during the walk.
  await person.backend.post('clock/stop');
  const data = { text: 'Get well soon!' };
  const said: SaidMessage[] = [
    { type: 'doctor_diagnosis', data: { value: [{ id: 'swimmers_ear' }] } },
    { type: 'text', source: 'virtual_doctor', sender_id: 'nina-patel', data },
  ];
  // Nothing speaks against a medicine.
  const lastMedicineAnswer = { isClear: true, at: Date.now() };
  // The visit is still in progress, so that it can be ended below while the chat is open.
  const fields = { subject: 'ear_pain', title: 'Ear pain', visitType: 'virtual_doctor', status: 'in_progress' };
  const chatId = await hasChat(person, 'ana', said, { ...fields, lastMedicineAnswer });
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  // Ana is looking at the chat when the visit ends, so the note about the plan must arrive without
  // a reload.
  await person.backend.post(`clinician/${chatId}/end`);
  await person.sees('Your care plan was updated');
  await person.picture('visit-ended');
  await person.presses('Care plan');
  await person.sees(TASK);
  await person.picture('plan');

  await link(person, `Details ${TASK}`).click();
  await person.sees('Bring a photo ID');
  await person.picture('task');
  await person.goesBack();

  await link(person, `${TASK} Mark as done`).click();
  // The Undo link exists for a task that is done, so waiting for it shows that the mark has been
  // accepted before the next step.
  await link(person, `Undo ${TASK}`).waitFor();
  await person.picture('done');
  await link(person, `Undo ${TASK}`).click();
  await link(person, `${TASK} Mark as done`).click();
  await link(person, `Undo ${TASK}`).waitFor();
  // Leaving the plan and opening it again shows that the mark was kept and wasn't just a state of
  // the screen.
  await person.presses(/^Back$/);
  await opensChat(person, { chatId });
  await person.presses('Care plan');
  await person.presses('See completed tasks');
  await person.sees('Completed tasks');
  await person.sees(TASK);
  await person.picture('archive');
  const { tasks } = await person.backend.get(`care-plans/${chatId}`);
  const done = tasks.filter(({ isDone }: { isDone?: boolean }) => isDone);
  // The whole list is compared, so a task marked twice or another one marked by mistake would
  // fail.
  assert.deepEqual(
    done.map(({ subject }: { subject: string }) => subject),
    [TASK],
  );
}

/** The seeded plan, with something in every section and every archive. */
async function readsPlan(person: Person): Promise<void> {
  // The same id opens the chat and, further down, names the plan that is revised and released.
  const chatId = 'chat-visit-next-week';
  await person.backend.post('clock/stop');
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await opensChat(person, { chatId });
  await person.presses('Care plan');
  await person.presses('See past notes');
  await person.sees('Past notes');
  await person.picture('past-notes');
  await person.goesBack();
  await person.presses('See past medications');
  await person.sees('Past medications');
  await person.picture('past-medications');
  await person.goesBack();
  await person.presses('See past lab tests');
  await person.picture('past-lab-tests');
  await person.goesBack();
  await link(person, 'How it works Lipid panel').click();
  await person.sees('Bring a photo ID');
  await person.picture('lab');
  await person.goesBack();
  await person.picture('end-of-plan');

  await person.backend.post(`care-plans/${chatId}/revise`);
  // Going to the chat and back opens the plan anew after the revision has begun.
  await person.presses('Chat');
  await person.presses('Care plan');
  await person.sees('Your clinician is updating your care plan');
  await person.picture('revised');
  await person.backend.post(`care-plans/${chatId}/release`);
  // Here nobody leaves the plan: the notice has to go by itself once the plan is released.
  await person.nolongerSees('Your clinician is updating your care plan');
  // The plan was on the screen a moment ago, yet opening it without a connection must show the
  // failure and a way back.
  await person.losesConnection();
  await person.presses('Chat');
  await person.presses('Care plan');
  await person.sees('We couldn’t open your care plan');
  await person.picture('failed');
  await person.presses('Back to the chat');
  // The button has to select the chat's tab, not merely hide the message.
  await person.page.getByRole('tab', { name: 'Chat', selected: true }).waitFor();
}

/** Nothing in the app leads to these screens yet. */
async function findsLab(person: Person): Promise<void> {
  // Permission and position are set before the app asks for them. Otherwise the search would
  // depend on a browser prompt and on where the machine is.
  await person.phone.grantPermissions(['geolocation']);
  await person.phone.setGeolocation({ latitude: 42.3601, longitude: -71.0589 });
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await isLedTo(person, 'button.tab.home', 'lab_test_plan');
  await person.sees('Buy the lab tests');
  await person.picture('plan');
  await person.presses('See what is tested');
  await person.sees('Urinalysis');
  await person.picture('overview');
  await person.presses('Find a lab');
  await person.presses('Use my location');
  await person.sees('Harbor Labs Cambridge');
  await person.picture('labs');
  await person.page.getByTestId('open_filter').click();
  await person.picture('distance');
  // The distance is confirmed as it stands, so the list of labs is still there for the next step.
  await person.presses('Select');
  await person.page.getByTestId('location_list_0').click();
  await person.sees('Opening hours');
  await person.picture('details');
}

async function buysLabTest(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await isLedTo(person, 'button.tab.home', 'ipc_offer_screen');
  await person.sees('Pay at the lab');
  await person.picture('offer');
  // No way of paying has been chosen yet, so this follows the one selected at first, which leads
  // to a checkout.
  await person.presses('Continue');
  await person.sees('Total today');
  await person.picture('checkout');
  await person.goesBack();
  // The same button now leads elsewhere, because the choice above it has changed.
  await person.page.getByRole('radio', { name: /Pay at the lab/ }).click();
  await person.presses('Continue');
  await person.sees('Pay at Quest Diagnostic');
  // Two steps back: the first leaves the page about paying at the lab, the second the offer.
  await person.goesBack();
  await person.goesBack();
  // The route is the one that showed the tests to buy in the search above. With this progress it
  // shows that the results have come.
  await isLedTo(person, 'button.tab.home', 'lab_test_plan', { progress: 2 });
  await person.sees('Your results are here');
  await person.picture('status');
}

/**
 * The archives are read from right to left, which covers that layout for the plan's screens as
 * well.
 */
export const carePlanJourneys: Journey[] = [
  { name: 'care-plan-of-a-visit', walk: followsPlan },
  { name: 'care-plan-archives', walk: rightToLeft(readsPlan) },
  { name: 'lab-search', walk: findsLab },
  { name: 'lab-test-offer', walk: buysLabTest },
];
