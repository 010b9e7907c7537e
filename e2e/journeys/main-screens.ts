import assert from 'node:assert/strict';
import { clinicianReport } from '../../local-backend/src/services/phone-frame/cards/reports';
import { signsAgreements } from '../harness/agreements';
import { hasChat, opensChat } from '../harness/chat';
import { findCutTexts } from '../harness/find-cut-texts';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

/** The main screens, by what has no words: on the narrowest phone, where a long text is the first to find no room. */
const looksAround = (owner: string) => async (person: Person) => {
  const { page, backend } = person;
  const cut: string[] = [];
  const holds = async (screen: string) => {
    await person.picture(screen);
    for (const text of await findCutTexts(page)) cut.push(`${screen}: ${text}`);
  };

  await page.setViewportSize({ width: 320, height: 640 });
  await backend.post('clock/stop');
  const fields = { visitType: 'virtual_doctor', status: 'in_progress', title: 'Sore throat' };
  const visit = await hasChat(person, owner, clinicianReport.say(), fields);
  await person.isLoggedInAs(owner);
  await person.opensApp();
  await page.getByTestId('home_buttons').waitFor();
  if (owner === 'diego') await signsAgreements(person);
  await holds('home');

  await opensChat(person, { chatId: visit });
  await page.getByTestId('irr_message').waitFor();
  await holds('chat');
  await page.getByTestId('irr_message').click();
  await page.getByTestId('irr_screen').waitFor();
  await holds('results');
  await page.getByTestId('back_from_irr_screen').click();
  await backend.post(`clinician/${visit}/end`);
  await person.goesBack();

  await page.getByTestId('button.tab.chats').click();
  await holds('chats');
  await page.getByTestId('button.tab.care_plan').click();
  await holds('care-plan');
  await page.getByTestId('button.tab.profile').click();
  await page.getByTestId('screen.profile.tab').waitFor();
  await holds('profile');
  assert.deepEqual(cut, []);
};

const withLargeText = (walk: Journey['walk']) => async (person: Person) => {
  // As if the browser's own setting were 150 %: before the app's code reads it.
  await person.page.addInitScript(() => {
    new MutationObserver(() => {
      document.documentElement?.style.setProperty('font-size', '24px');
    }).observe(document, { childList: true });
  });
  await walk(person);
};

export const mainScreenJourneys: Journey[] = [
  { name: 'main-screens-large-text', walk: withLargeText(looksAround('ana')) },
  { name: 'main-screens-spanish', locale: 'es-US', walk: looksAround('diego') },
];
