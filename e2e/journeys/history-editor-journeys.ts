/*
 * Fills in the medical history forms that a clinician sends into a chat, with checks on saving, on
 * failed requests and on what is in view. withClinician prepares the backend and the chat, then
 * runs the given walks one after another for the same person. Each walk begins with isSent, which
 * puts the form into the chat, and the reply in the chat or the changed card shows that it was
 * saved. Searches go through finds and are closed by savesSearch.
 */
import assert from 'node:assert/strict';
import { isWithClinician, newestChatOf, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

/** Nothing is known of him yet. */
const PATIENT = 'ben';
const HISTORY = '/medical-chat/v2/medical-history';

/**
 * The flags are set before the chat begins. The walks share one chat and one history, so a later
 * one starts with what the earlier ones saved.
 */
const withClinician =
  (...walks: Array<Journey['walk']>) =>
  async (person: Person) => {
    await person.backend.setFlag('enable-surgeries-search-common-results', true);
    await person.backend.setFlag('medical-history-status-condition', true);
    await isWithClinician(person, { owner: PATIENT });
    for (const walk of walks) await walk(person);
  };

/**
 * The chat is looked up anew at each call, because its id is not fixed.
 */
const isSent = async (person: Person, name: string) =>
  person.backend.post(`clinician/${(await newestChatOf(person, PATIENT)).id}/send/${name}`);
/**
 * The rows have buttons of the same name, such as "+Add", so the button is looked for within the
 * row's group.
 */
const inRow = (person: Person, title: string, name: string) =>
  person.page.getByRole('group', { name: title }).getByRole('button', { name }).click();
/**
 * Reads go to the same path as saves, so just the POST requests are counted.
 */
const saves = async (person: Person) =>
  (await person.backend.requests(HISTORY)).filter(({ method }) => method === 'POST');

/** Waits for the chat to rest: a tap on what still moves is tried again after scrolling. */
async function savesSearch(person: Person): Promise<void> {
  await person.presses(/^Save$/);
  await person.page.getByTestId('search_text_input').waitFor({ state: 'detached' });
  await person.page.waitForTimeout(600);
}

/** Without scrolling. */
async function hasInView(person: Person, text: string): Promise<void> {
  // The text has to lie wholly between the list's top and bottom edges. With a list from 100 to
  // 600, a text at 590 that is 20 high ends at 610 and fails. A missing box fails too.
  const list = await person.page.getByTestId('chatList').boundingBox();
  const box = await person.page.getByText(text).last().boundingBox();
  assert.ok(list && box && box.y >= list.y && box.y + box.height <= list.y + list.height, `"${text}" is out of view`);
}

/**
 * The search has to be open already. It stays open after a choice, so several entries can be found
 * in a row before savesSearch.
 */
async function finds(person: Person, text: string, name: RegExp): Promise<void> {
  await person.page.getByTestId('search_text_input').fill(text);
  await person.page.getByTestId(name).first().click();
}

async function fillsUnifiedForm(person: Person): Promise<void> {
  await isSent(person, 'medical-history');
  await person.sees('+Add');
  await person.picture('unified');
  await inRow(person, 'Chronic conditions', '+Add');
  await finds(person, 'asth', /^option\+Asthma/);
  await finds(person, 'migr', /^option\+Migraine/);
  await person.picture('search');
  await savesSearch(person);
  await inRow(person, 'Medications & supplements', '+Add');
  await finds(person, 'ibu', /^option\+Ibuprofen/);
  await savesSearch(person);
  await inRow(person, 'Allergies', 'None');
  await person.picture('unified-filled');
  await hasInView(person, 'Save & Continue');
  // The double click tries to save twice; the count below allows one POST. That count has to be
  // taken in this walk, before fillsCards saves more.
  await person.page.getByRole('button', { name: 'Save & Continue' }).dblclick();
  await person.sees('I can see what you added');
  await person.picture('unified-saved');
  assert.equal((await saves(person)).length, 1);
}

async function fillsCards(person: Person): Promise<void> {
  await isSent(person, 'background-history');
  await person.sees('MISSING INFO');
  await person.picture('cards');
  await hasInView(person, 'A few questions about your past');
  await hasInView(person, 'Surgeries & medical procedures');
  await person.presses(/^Add$/);
  // Chosen without typing, from what the search shows at first.
  await person.presses('Appendectomy');
  await person.picture('common-surgeries');
  await savesSearch(person);
  await person.presses('No known family conditions');
  await person.picture('cards-filled');
  await person.presses('Choose, Tobacco');
  await person.sees('Do you smoke or use tobacco?');
  await person.picture('substance-use');
  await person.presses('I used to');
  // The question has to be gone before the picture, or it could still cover the cards.
  await person.nolongerSees('Do you smoke or use tobacco?');
  await person.picture('substance-use-answered');
  await person.presses('Confirm');
  await person.nolongerSees('Choose');
  await person.sees('I used to');
  await person.picture('cards-saved');
}

async function losesConnection(person: Person): Promise<void> {
  // Aborts requests one level below the history's path, while the rest of the chat goes on
  // working. mend has to use the same pattern, since unroute finds the route by it.
  const failAll = () => person.phone.route(`**${HISTORY}/*`, (route) => route.abort('connectionfailed'));
  const mend = () => person.phone.unroute(`**${HISTORY}/*`);
  await failAll();
  await isSent(person, 'allergy-check');
  await person.sees('We couldn’t load the medical history');
  await person.picture('not-loaded');
  await mend();
  await person.presses('Try again');
  await person.sees('I don’t have any');
  await person.picture('loaded');
  await person.presses(/^Add$/);
  await finds(person, 'lat', /^option\+Latex/);
  await savesSearch(person);
  // Cut off again after the search is saved, so that the load has worked and the final save is
  // what fails.
  await failAll();
  await person.presses('I’m done');
  await person.sees('We couldn’t save this');
  await person.picture('not-saved');
  await hasInView(person, 'We couldn’t save this');
  await mend();
  // The same button is pressed again without a new search: the added entry has to survive the
  // failed save.
  await person.presses('I’m done');
  await person.sees('I can see what you added');
}

async function seesImportedRecords(person: Person): Promise<void> {
  await isSent(person, 'record-sync');
  await person.sees('Getting your records');
  // Moves the backend's clock on by seven seconds instead of waiting for the records.
  await person.backend.post('clock/advance', { milliseconds: 7000 });
  await person.sees('I can see your records now');
  await isSent(person, 'medical-history');
  await person.sees('Loratadine 10 mg tablet');
  await person.picture('imported');
  await person.presses('Save & Continue');
  await person.sees('Thank you for looking it over');
}

/**
 * One walk for three journeys, which differ in edition or reading direction. The unified form
 * comes first.
 */
const fillsBothForms = withClinician(fillsUnifiedForm, fillsCards);

export const historyEditorJourneys: Journey[] = [
  { name: 'history-editor', walk: fillsBothForms },
  { name: 'history-editor-on-white', edition: 'wendril', walk: fillsBothForms },
  { name: 'history-editor-right-to-left', walk: rightToLeft(fillsBothForms) },
  { name: 'history-editor-offline', walk: withClinician(losesConnection) },
  { name: 'history-editor-imported', walk: withClinician(seesImportedRecords) },
];
