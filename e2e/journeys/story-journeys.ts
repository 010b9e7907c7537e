/*
 * Takes two new members through everything in one go: sign-up, symptoms, payment, registration,
 * video visit, care plan, a child and logout. Members act through the page, while the clinician's
 * steps are posted to the backend. Both walks learn the chat's id and its owner's from newestChat
 * after paying, and need them for those posts and for the ledger. Steps that the walks share are
 * functions of their own, each of which expects the screen on which the one before it ended. The
 * ledger is compared last, so that it shows whatever the whole walk has charged.
 */
import { strict as assert } from 'node:assert';
import type { Chat } from '../../local-backend/src/chats/chat';
import { holdsToCamera } from '../harness/camera';
import { addsCard, GOOD_CARD, paysForOneVisit } from '../harness/cards';
import { answers, describesSoreThroat, hasChat, isAbout, NO, tellsOfNoah, YES } from '../harness/chat';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import { isOnPage } from '../harness/pager';
import { byKeyboard, type Person } from '../harness/person';
import { logsOut, opensChildren } from '../harness/profile-tab';
import {
  continues,
  endsRegistration,
  FACE,
  givesInsurance,
  namesContact,
  photographs,
  scansId,
  showsIdentity,
} from '../harness/registration';
import { DOCTOR, getsFrames, isCalledByVideo, MEMBER, opensLobby } from '../harness/video-call';
import { makesAccount, webPage } from '../harness/web-page';
import { findsPharmacy, givesDetails } from './prescription-journeys';

const opensTab = (person: Person, tab: string) => person.presses(person.page.getByTestId(`button.tab.${tab}`));

/** Of somebody new the first chat is the backend's newest. */
async function newestChat({ backend }: Person): Promise<Chat> {
  // Takes the head of the list and so relies on the backend's order. A later call gives another
  // chat once one has been begun, which is why the walks keep the first id and renewsPrescription
  // asks again.
  const [newest]: Chat[] = await backend.get('chats');
  // With no chat at all the walk stops here, and not later at a request for a chat named
  // “undefined”.
  assert(newest);
  return newest;
}

/** Through the results to the page of the likeliest condition, from which a button leads to the clinicians. */
async function findsOutWhatItIs(person: Person): Promise<void> {
  await isAbout(person);
  await describesSoreThroat(person);
  await person.presses(person.page.getByTestId('resultItem-0'));
  await person.sees('A cold is a mild infection');
  await person.presses(person.page.getByTestId('ptt-menu-0'));
  // The tap on the menu moves the pager, and the button wanted next is looked for inside it, so
  // the move has to be over first.
  await isOnPage(person.page, 2);
  await person.presses(person.page.getByTestId('pager').getByTestId('zelkmd_promo_button'));
  await person.sees('Which state are you in right now?');
  // Nothing is turned on the wheel: the state at which it already stands is taken.
  await person.presses(person.page.getByTestId('wheelpicker-submit'));
}

async function skipsPharmacy(person: Person): Promise<void> {
  await person.sees('Search by address');
  await person.presses('Skip for now');
}

/**
 * Needs a clinician who has joined and a finished registration, as both walks have it. Hanging up
 * ends only the call; the visit stays open until the caller posts its end.
 */
async function talksByVideo(person: Person, chatId: string): Promise<void> {
  const clinician = await isCalledByVideo(person, chatId);
  await opensLobby(person);
  await person.presses(/^Join$/);
  // Pictures have to arrive both ways: the member's page gets the doctor's, and the clinician's
  // page gets the member's. A call that works in one direction only fails here.
  await getsFrames(person.page, DOCTOR);
  await getsFrames(clinician, MEMBER);
  await person.presses('Hang up');
  await clinician.getByText('Waiting for the member to join.').waitFor();
}

/**
 * Logging out takes three places: the app's warning, the web page that confirms it, and the app
 * again after “Back”. Oscar meets Rosa's address here too, since his sign-up changes only the
 * first name and the sex.
 */
async function leaves(person: Person): Promise<void> {
  await logsOut(person);
  // Nobody has confirmed the address of the sign-up.
  await person.sees('Is rosa@example.com right?');
  // Looked for inside the dialog, so that a “Log out” on the screen behind it can't be pressed
  // instead.
  await person.presses(person.page.getByRole('alertdialog').getByText('Log out'));
  await webPage(person).getByText('You are logged out').waitFor();
  await person.presses('Back');
}

/**
 * Rosa, whom nobody knows, does it all by taps, from the welcome screen to her logout. Only the clinician's part is
 * played through the backend.
 */
async function goesAllTheWay(person: Person): Promise<void> {
  const { backend, page } = person;
  await backend.post('clock/stop');
  await person.opensApp();
  await person.presses('Get started');
  await person.presses(/^Accept$/);
  await makesAccount(person);
  await person.presses('Search a symptom or condition');
  await person.types(page.getByTestId('search_text_input'), 'Sore throat');
  await person.presses(page.getByTestId('option+sore throat'));
  await findsOutWhatItIs(person);

  await person.presses(/One visit/);
  await person.presses('Continue');
  await addsCard(person, GOOD_CARD);
  await person.presses('Confirm');
  await person.sees('A clinician will be with you soon.');
  // Read while the visit's chat is still the only one. The renewal further down begins another,
  // and the owner's id is still needed after the logout.
  const { id: chatId, ownerId } = await newestChat(person);
  await backend.post(`clinician/${chatId}/join`);
  await person.sees('I’ve read your answers.');
  await person.picture('clinician');

  await backend.post(`clinician/${chatId}/send/visit-registration`);
  await person.presses('Register for the visit');
  await continues(person);
  await scansId(person, `of=${ownerId}`);
  await continues(person);
  await person.types(/^Social Security Number/, '123456789');
  await continues(person);
  await person.sees('Take a selfie to verify identity');
  // The camera must already show the face when the selfie is taken.
  await holdsToCamera(person, FACE);
  await photographs(person, 'Take a selfie');
  await continues(person);
  await namesContact(person);
  await skipsPharmacy(person);
  await givesInsurance(person);
  await endsRegistration(person);
  await talksByVideo(person, chatId);

  await backend.post(`clinician/${chatId}/end`);
  await answers(person, 'How was your visit?', 'Great');
  await person.sees('Thank you for telling us.');
  await person.picture('visit-ended');
  await person.presses(page.getByTestId('care_plan_message'));
  await person.sees('Care at home');
  await person.picture('care-plan');
  await person.presses(/^Back$/);

  await opensTab(person, 'home');
  // The chat has been read by now, so the home tab must stop telling of new messages.
  await person.nolongerSees(/new message/);
  await renewsPrescription(person);
  await addsChild(person);
  await leaves(person);
  await person.sees('Already a member?');
  await person.picture('welcome');
  // Renewal and child are done by now, so a single amount also proves that neither has cost
  // anything.
  const charges: Array<{ what: string; amount: number }> = await backend.get(`payments/${ownerId}/ledger`);
  assert.deepEqual(
    charges.map(({ amount }) => amount),
    [3500],
  );
}

/**
 * Starts from the home tab and goes back at the end, so that addsChild can follow. The renewal is
 * a chat of its own, with its own clinician to join.
 */
async function renewsPrescription(person: Person): Promise<void> {
  await person.presses('Get a prescription');
  await person.presses('Renew a prescription');
  await person.presses('Let’s start');
  await person.presses(person.page.getByTestId('info_disclaimer_button'));
  await isAbout(person);
  await person.sees('What is the medication called?');
  // Fields of other screens may still be in the page, and Playwright refuses to fill when several
  // match. Only the visible one is left by the filter.
  await person.page.getByRole('textbox').filter({ visible: true }).fill('Lisinopril');
  await person.presses(/^send/i);
  await givesDetails(person);
  await person.presses('Select');
  await person.presses('Continue');
  await person.presses('Chat with a clinician now');
  await person.sees('A clinician will be with you soon.');
  // Asked for anew: the id that goesAllTheWay holds is that of the first visit.
  await person.backend.post(`clinician/${(await newestChat(person)).id}/join`);
  await answers(person, 'Before you get a medicine', NO);
  await person.presses('Yes, exactly');
  await person.presses(person.page.getByTestId('chatList').getByText('Choose a pharmacy'));
  await findsPharmacy(person);
  // The name typed at the start has to come through the clinician and the pharmacy unchanged.
  await person.sees('Waiting for you there: Lisinopril.');
  await person.picture('renewal');
  await person.presses(/^Back$/);
}

/**
 * Noah is added by answering in a chat, not in a form, so the list of children is opened a second
 * time to see him in it.
 */
async function addsChild(person: Person): Promise<void> {
  await opensChildren(person);
  await person.presses('Add a child');
  await tellsOfNoah(person);
  await answers(person, 'From now on', 'Done');
  await opensChildren(person);
  await person.sees('Noah');
  await person.picture('family');
  await person.presses(/^Back$/);
}

/** Oscar, a partner's member, books a video visit, pays on the card processor's page, and takes up a treatment. */
async function goesAllTheWayAtPartner(person: Person): Promise<void> {
  const { backend, page } = person;
  await backend.post('clock/stop');
  await person.opensApp();
  await person.presses('Create an account');
  await makesAccount(person, undefined, { firstName: 'Oscar', sex: 'Male' });
  await person.presses('Book a video visit');
  await person.presses('Sore throat');
  await findsOutWhatItIs(person);
  await person.presses('Choose a time for a video visit');
  await person.presses('Select, On-demand provider');
  await person.presses('Schedule');
  await person.sees('Everything looks good?');
  await person.picture('last-look');
  await person.presses('Confirm');
  // Insurance is passed over before the payment and given later, during the registration.
  await person.presses('Continue without insurance');
  await paysForOneVisit(person);
  await person.sees('A clinician will be with you soon.');
  await person.picture('paid');
  const { id: chatId, ownerId } = await newestChat(person);
  await backend.post(`clinician/${chatId}/join`);
  await person.sees('I’ve read your answers.');

  await backend.post(`clinician/${chatId}/send/visit-registration`);
  await person.presses('Register for the visit');
  await continues(person);
  await showsIdentity(person);
  // The backend's clock stands still, so these eight seconds pass only by this request. The form
  // for typing in the identity is expected after them.
  await backend.post('clock/advance', { milliseconds: 8000 });
  await person.sees('Enter info to verify your identity');
  await page.getByLabel(/^Social Security Number/).pressSequentially('123456789');
  await continues(person);
  await namesContact(person);
  await holdsToCamera(person, FACE);
  await skipsPharmacy(person);
  await givesInsurance(person);
  await person.presses(page.getByLabel(/employment status/).last());
  await person.presses(page.getByText('Self Employed', { exact: true }).last());
  await endsRegistration(person);
  await talksByVideo(person, chatId);

  // The treatment belongs to a second chat, put straight into the backend. Its id is kept apart
  // from the video visit's, which is still open and is ended further down.
  const fields = { type: 'post_anamnestic', subject: 'erectile_dysfunction', visitType: 'virtual_doctor' };
  const lastMedicineAnswer = { isClear: true, at: Date.now() };
  const treated = await hasChat(person, ownerId, [], { ...fields, status: 'in_progress', lastMedicineAnswer });
  await backend.post(`people/${ownerId}/has-address`);
  await backend.post(`clinician/${treated}/send/treatment-plan`);
  // The link names the treated chat, so the plan opens without a way through the tabs.
  await followsLink(person, appLink(`treatment_type=erectile-dysfunction&chat_id=${treated}`));
  await person.sees('Your clinician has approved this plan');
  await person.picture('treatment');
  await person.presses('Accept the plan');
  await person.sees('Current order');
  await person.picture('treatment-accepted');
  await person.presses(/^Back$/);

  // Goes to the video visit's chat, not to the treated one, and before its end. The mono test is
  // then expected both in the care plan message and on the care plan tab.
  const found = { type: 'doctor_diagnosis', data: { value: [{ id: 'mononucleosis' }] } };
  await backend.post(`chats/${chatId}/messages`, { messages: [found] });
  await backend.post(`clinician/${chatId}/end`);
  await answers(person, 'This visit has ended.', 'Rate your visit');
  await answers(person, 'How was your visit?', 'Okay');
  await answers(person, 'Do you know what to do next?', YES);
  await person.sees('Ask a question');
  await person.picture('visit-ended');
  await person.presses(page.getByTestId('care_plan_message'));
  await person.sees('Mono spot test');
  await person.picture('care-plan');
  await person.presses(/^Back$/);
  await opensTab(person, 'care_plan');
  await person.presses('I understand');
  await person.sees('Mono spot test');

  await opensTab(person, 'home');
  await addsChildAtPartner(person);
  await leaves(person);
  await person.sees('Care that knows you');
  await person.picture('welcome');
  // Number, size and order of the amounts all count: 3500 first, as for Rosa's visit, then 2300.
  const charges: Array<{ amount: number }> = await backend.get(`payments/${ownerId}/ledger`);
  assert.deepEqual(
    charges.map(({ amount }) => amount),
    [3500, 2300],
  );
}

/**
 * Here a child is added by a form behind the profile picker. “Add a child” stands on two screens
 * in a row, and the question seen between them keeps the second press from landing on the first.
 */
async function addsChildAtPartner(person: Person): Promise<void> {
  const { page } = person;
  await person.presses(page.getByTestId('screen.home.tab').getByTestId('profilePicker'));
  await person.presses('Add a child');
  await person.sees('Is somebody missing?');
  await person.presses('Add a child');
  await person.types('First name', 'Noah');
  await person.types('Last name', 'Lind');
  for (const [field, option] of [
    [/^You are the child’s/, 'Parent'],
    [/^Sex assigned/, 'Male'],
  ] as const) {
    await person.presses(page.getByLabel(field));
    // An exact match is needed: without it “Male” would also fit “Female”, since Playwright then
    // looks for a part of the text in either case.
    await person.presses(page.getByText(option, { exact: true }).last());
  }
  await person.types('Date of birth', '2019-04-05');
  // Only the beginning of an address is typed; the rest comes from the suggestion pressed next.
  await person.types('Street address', '12 Har');
  await person.presses(page.getByText(/Boston, MA/));
  await person.presses('Save');
  await person.sees('Consent for care');
  // The list holds the boxes that are there at this moment and doesn't wait for any. Without the
  // wait for the heading above it could be empty, and nothing would be ticked.
  for (const box of await page.getByRole('checkbox').all()) await person.presses(box);
  await person.presses(page.getByTestId('consent_question'));
  await person.sees('Noah Lind');
  await person.picture('family');
  await person.presses(/^Back$/);
  // The home tab now greets the child, so the logout that follows starts from Noah's profile and
  // not from Oscar's.
  await person.sees('Hi Noah');
}

export const storyJourneys: Journey[] = [
  { name: 'whole-story', walk: byKeyboard(goesAllTheWay) },
  {
    name: 'whole-story-at-partner',
    edition: 'wendril',
    walk: goesAllTheWayAtPartner,
  },
];
