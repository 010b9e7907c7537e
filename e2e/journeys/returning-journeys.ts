/*
 * Two long walks take a sore-throat chat from its first questions through payment, visit and care
 * plan, and leave it again and again on the way. The screens are driven through the person, while
 * the clinician's joining, writing and ending are posted to the backend. The chat's title, and the
 * child's name where there is one, lead back to the same chat each time; its id is fetched only
 * when the clinician has to be addressed. Smaller steps shared by both walks post a question,
 * answer it later and read the plan, so that a return fits in between.
 */
import { addsCard, GOOD_CARD, paysForOneVisit } from '../harness/cards';
import {
  answers,
  describesSoreThroat,
  getsResults,
  isAbout,
  isInNoDanger,
  NO,
  newestChatOf,
  takesOffer,
  tellsOfNoah,
} from '../harness/chat';
import { choosesFreeTime } from '../harness/free-time';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

/**
 * The title is matched as a whole, so it must be just what the list prints. The child also decides
 * which wording of the care plan is expected later.
 */
interface Chat {
  title: string;
  /** Every list says whose it is, unless it is the member's own. */
  child?: string;
}

/**
 * The tab's name completes the test id: 'care_plan' becomes button.tab.care_plan.
 */
const opensTab = (person: Person, tab: string) => person.presses(person.page.getByTestId(`button.tab.${tab}`));

/**
 * Needs a screen with the chat's header. From a chat, a tab has to be reachable afterwards,
 * because callers go on by pressing one.
 */
const leaves = (person: Person) => person.presses(person.page.getByTestId('chat_header_back_button'));

/**
 * Works from wherever the tab bar can be pressed. For a child it first waits for a label such as
 * "For Noah", so a list that doesn't say whose chat it is stops the walk here.
 */
async function returnsByChats(person: Person, { title, child }: Chat): Promise<void> {
  await opensTab(person, 'chats');
  if (child) await person.sees(`For ${child}`);
  await person.presses(person.page.getByText(title, { exact: true }));
}

/** Closes the app in the middle, and opens it again. */
async function returnsAfterReload(person: Person, chat: Chat): Promise<void> {
  // The chat needn't be left first: opening the app anew drops whatever screen or sheet was open,
  // and the way back is the chats tab.
  await person.opensApp();
  await returnsByChats(person, chat);
}

/** Ben tells of his child, who is ill. After every step he leaves, and goes on from another place. */
async function returnsAsParent(person: Person): Promise<void> {
  const { backend, page } = person;
  const chat = { title: 'Sore throat', child: 'Noah' };
  // The clock stands still from the start, so the clinician comes by the join post below and not
  // because time has passed.
  await backend.post('clock/stop');
  await backend.post('people/ben/pays-for-visits');
  await person.isLoggedInAs('ben');
  await person.opensApp();
  await person.presses('Care for your child');
  await tellsOfNoah(person);
  await answers(person, 'From now on', 'Done');
  await person.types(page.getByTestId('search_text_input'), 'sore throat');
  await person.presses(page.getByTestId('option+sore throat'));
  await isInNoDanger(person);
  // He leaves before the first question about the throat is answered. The answer after his return
  // proves that this question still stands open.
  await leaves(person);
  await opensTab(person, 'home');
  await returnsByChats(person, chat);
  await answers(person, 'throat been sore', 'Since today');
  await answers(person, 'drool', NO);
  await answers(person, 'have a fever?', NO);
  // Several answers may be given here: the first call marks the cough, and the second ends the
  // same question.
  await answers(person, 'Which of these came with it?', 'A cough');
  await answers(person, 'Which of these came with it?', 'Done');
  await person.types(page.getByRole('textbox'), 'He felt hot last night.');
  await person.presses(/^send/i);
  await getsResults(person, 'Common cold');

  await person.sees('Want to talk it over?');
  await leaves(person);
  // The tab is looked at while it is still empty; readsPlan finds it filled after the visit.
  await opensTab(person, 'care_plan');
  await person.sees('No care plan yet');
  await returnsByChats(person, chat);
  await takesOffer(person, 'Talk to a clinician');
  await person.sees('Which state are you in');
  // The wheel isn't turned, so the state it already shows is submitted.
  await person.presses(page.getByTestId('wheelpicker-submit'));
  await person.sees('Which plan would you like?');
  // The reload falls between the offer of plans and the choice of one. Afterwards the plans are
  // reached again by the button for paying.
  await returnsAfterReload(person, chat);
  await person.presses('Pay and see a clinician');
  await person.presses(/One visit/);
  await person.presses('Continue');
  await addsCard(person, GOOD_CARD);
  await person.presses('Confirm');

  await person.sees('A clinician will be with you soon.');
  await returnsAfterReload(person, chat);
  await person.sees('A clinician will be with you soon.');
  // The screens show only a title, but the posts for the clinician need the id. This walk has
  // begun Ben's latest chat, so the newest is the right one.
  const { id } = await newestChatOf(person, 'ben');
  await leaves(person);
  await opensTab(person, 'home');
  // The clinician joins while Ben is on the home tab, so he learns of it by a notice and not in
  // the open chat.
  await backend.post(`clinician/${id}/join`);
  await person.presses(/new message/);
  await returnsByChats(person, chat);
  await person.sees('I’ve read your answers about');
  await booksFollowUp(person, id);
  await person.sees(/Visit scheduled for/);
  await leaves(person);
  await person.opensApp();
  await person.sees('Join now to go on with your visit.');
  // The anchors keep the sentence "Join now to go on with your visit." from matching as well.
  await person.presses(/^Join$/);
  await person.sees(/Visit scheduled for/);
  // The question about the pharmacy is left open here, so that answersLater has to find it again
  // after the return.
  await isAsked(person, id);
  await leaves(person);
  await returnsByChats(person, chat);
  await answersLater(person);

  await backend.post(`clinician/${id}/end`);
  await person.sees('How was your visit?');
  // Leaves with the rating unanswered; it must still be asked on return.
  await leaves(person);
  await returnsByChats(person, chat);
  await answers(person, 'How was your visit?', 'Great');
  await readsPlan(person, chat);
}

async function booksFollowUp(person: Person, chatId: string): Promise<void> {
  await person.backend.post(`clinician/${chatId}/send/referral-schedule`);
  await person.presses('Choose a time');
  await choosesFreeTime(person);
  await person.picture('follow-up');
  await person.presses('Schedule this time');
  // Waits until the scheduler is gone from the page, so that the next steps look at the chat and
  // not at the sheet above it.
  await person.page.getByTestId('schedule_appointment').waitFor({ state: 'detached' });
}

async function isAsked(person: Person, chatId: string): Promise<void> {
  await person.backend.post(`clinician/${chatId}/send/pharmacy-request`);
  // The text is posted after the request. Once it shows, the request has had its turn too, and the
  // caller may leave.
  await person.backend.post(`clinician/${chatId}/write`, { text: 'I’ll be right back.' });
  await person.sees('I’ll be right back.');
}

async function answersLater(person: Person): Promise<void> {
  await person.sees('Choose a pharmacy');
  await person.picture('asked');
  await person.presses(/^Not now$/);
  await person.sees('Of course. Tell me when you know.');
}

/**
 * Expects the open chat of an ended visit, with the plan's message in it. The plan is read from
 * there, then on its tab, and at last the chat is opened once more after a reload.
 */
async function readsPlan(person: Person, chat: Chat): Promise<void> {
  await person.presses(person.page.getByTestId('care_plan_message'));
  await person.sees('Tasks');
  await person.picture('plan');
  await leaves(person);
  await opensTab(person, 'care_plan');
  // For Noah the plan speaks of a child; without a child in the chat, 'Prescriptions' is expected.
  await person.sees(chat.child ? /What was ordered for a child/ : 'Prescriptions');
  await person.picture('care-plan-tab');
  await returnsAfterReload(person, chat);
  await person.sees('Your care plan was updated');
  await person.picture('back-again');
}

/** Ben, a partner's member, is seen at once. The bar of the visit that goes on leads back to it, too. */
async function returnsAtPartner(person: Person): Promise<void> {
  const { backend, page } = person;
  const chat = { title: 'Sore throat' };
  // Other tabs may hold the same bar, so it is looked for only within the screen of the opened
  // tab: 'home' gives screen.home.tab.
  const returnsByBar = async (tab: string) => {
    await opensTab(person, tab);
    const bar = person.page
      .getByTestId(`screen.${tab}.tab`)
      .getByRole('button', { name: /^Your visit is in progress/ });
    await person.presses(bar);
  };
  await backend.post('clock/stop');
  await backend.post('people/ben/pays-for-visits');
  await person.isLoggedInAs('ben');
  await person.opensApp();
  await person.presses('Book a video visit');
  await person.presses('Sore throat');
  await isAbout(person);
  await person.sees('First: is any of this happening');
  await leaves(person);
  await opensTab(person, 'home');
  await returnsByChats(person, chat);
  await describesSoreThroat(person);
  await getsResults(person, 'Common cold');
  await person.sees('Want to talk it over?');
  await leaves(person);
  await opensTab(person, 'care_plan');
  // In this walk the tab first wants a notice confirmed. It is pressed once; readsPlan later opens
  // the tab without it.
  await person.presses('I understand');
  await person.sees('No care plan yet');
  await returnsByChats(person, chat);
  await takesOffer(person, 'Talk to a clinician');
  await person.sees('Which state are you in');
  await person.presses('Select');
  await person.sees(/or to see one by video later/);
  await returnsAfterReload(person, chat);
  await person.presses('Choose a time for a video visit');
  await person.presses(page.getByTestId('scheduler.day.2'));
  await person.presses(page.getByTestId('scheduler.slots').getByRole('checkbox', { name: /[AP]M, Dr/ }));
  await person.presses('Schedule');
  await person.presses('Close');
  await leaves(person);
  await returnsByChats(person, chat);
  // The first booking, two days ahead, is given up so that the queue can be taken instead. After
  // the cancelling the scheduler is open again, and a day can be pressed at once.
  await person.presses('Cancel');
  await person.presses('Cancel the visit');
  await person.presses(/^Ok(ay)?$/);
  await person.presses(page.getByTestId('scheduler.day.0'));
  await person.presses('Select, On-demand provider');
  await person.presses('Schedule');
  await person.sees('Everything looks good?');
  await person.picture('last-look');
  await person.presses('Confirm');

  // Waits for the plans before reloading, so that the visit is chosen but not yet paid when the
  // app closes.
  await person.sees(/One visit/);
  await returnsAfterReload(person, chat);
  await paysForOneVisit(person);
  await person.sees('A clinician will be with you soon.');
  await returnsAfterReload(person, chat);
  await person.sees('A clinician will be with you soon.');
  const { id } = await newestChatOf(person, 'ben');
  // Unlike the parent, Ben has the chat open when the clinician joins.
  await backend.post(`clinician/${id}/join`);
  await person.sees('I’ve read your answers.');
  await leaves(person);
  await returnsByBar('home');
  await person.sees('your payment has arrived');
  await leaves(person);
  await returnsByBar('care_plan');
  await isAsked(person, id);
  await returnsAfterReload(person, chat);
  await answersLater(person);

  await backend.post(`clinician/${id}/end`);
  await person.sees('This visit has ended.');
  await leaves(person);
  await opensTab(person, 'chats');
  await person.sees('Previous');
  await returnsByChats(person, chat);
  await readsPlan(person, chat);
}

/** The whole story, left after every step. What was begun, paid, booked or written is found again by every road. */
export const returningJourneys: Journey[] = [
  { name: 'whole-story-returning', walk: returnsAsParent },
  { name: 'whole-story-returning-at-partner', edition: 'wendril', walk: returnsAtPartner },
];
