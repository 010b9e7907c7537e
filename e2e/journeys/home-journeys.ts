import assert from 'node:assert/strict';
import { signsAgreements } from '../harness/agreements';
import { answers, isAbout, rightToLeft } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';

async function comesHome(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.page.getByTestId('home_buttons').waitFor();
}

async function scrollsToCards(person: Person): Promise<void> {
  await person.page.getByRole('img', { name: 'card 1/3' }).waitFor();
  await person.page.mouse.move(195, 500);
  await person.page.mouse.wheel(0, 2000);
}

/** Switches to another app and back. */
async function returnsToApp(person: Person): Promise<void> {
  for (const value of ['hidden', 'visible']) {
    await person.page.evaluate((state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, value);
  }
}

async function looksAround(person: Person): Promise<void> {
  await comesHome(person);
  await person.picture('home');
  await person.page.getByTestId('test_visit_intake').scrollIntoViewIfNeeded();
  await person.picture('more-options');
  await scrollsToCards(person);
  await person.picture('cards');
  await person.page.getByRole('button', { name: 'Read more' }).focus();
  await person.page.getByRole('img', { name: 'card 2/3' }).waitFor();
  await person.picture('second-card');
}

async function startsChat(person: Person): Promise<void> {
  const scripts: string[] = [];
  await person.isLoggedInAs('ana');
  person.page.on('request', (request) => {
    if (request.resourceType() === 'script') scripts.push(request.url().replace(/^.*\/|-[\da-f]+\.js$/g, ''));
  });
  await person.opensApp();
  await person.sees('Get treatment now');
  assert.ok(scripts.includes('pc-home-tab'), String(scripts));
  assert.deepEqual(
    scripts.filter((name) => /chat|irr|photo|camera|2024/.test(name)),
    [],
  );

  await person.sees('Hi Ana');
  await person.presses('Search a symptom or condition');
  await person.types('Type to search', 'cough');
  await person.page.getByTestId('option+cough').click();
  await person.sees('Who is this about?');
  await person.picture('chat');
}

const OPTIONS: Array<[title: string, leadsTo: string | RegExp]> = [
  ['Get treatment now', 'Who is this about?'],
  ['Common care', 'Strains, stiffness and sciatica'],
  ['Manage a condition', 'Your visit is next week'],
  ['Mental health', 'Who is this about?'],
  ['Care for your child', 'Who is this visit for?'],
  ['Annual check-up', 'Your visit is next week'],
  ['Ask a clinician', 'Who is this about?'],
  ['COVID-19 check', /adults|18/],
  ['Wellness visit', 'Your visit is next week'],
  ['Start a visit', 'Who is this about?'],
  ['More ways to get care', 'In an emergency, call 911.'],
];

async function triesEachOption(person: Person): Promise<void> {
  await person.isLoggedInAs('ana');
  for (const [title, leadsTo] of OPTIONS) {
    await person.opensApp();
    await person.presses(title);
    await person.sees(leadsTo);
    await person.picture(title.toLowerCase().replaceAll(' ', '-'));
  }
}

async function usesCards(person: Person): Promise<void> {
  await comesHome(person);
  await scrollsToCards(person);
  await person.presses('close card');
  await person.nolongerSees('Time for your yearly check-up');
  await person.picture('dismissed');
  await person.presses('Read more');
  await person.page.locator('iframe[src$="/better-sleep"]').waitFor();
  await person.picture('opened');

  await person.opensApp();
  await person.page.getByRole('img', { name: 'card 1/2' }).waitFor();
  const cards = await (await fetch(`${person.backend.address}/analytics/engagement/content-cards`)).json();
  assert.equal(cards.find(({ id }: { id: string }) => id === 'card-sleep').clicked, true);

  await person.presses('Ask now');
  await isAbout(person);
  await person.types(person.page.getByRole('textbox'), 'May I swim with an earache?');
  await person.presses(/^send/i);
  await answers(person, 'Which of these fits best?', 'It’s not about an illness');
  await answers(person, 'a pharmacist can answer', 'Talk to a clinician');
  await person.sees(/joined at/);
  await person.picture('asked');
}

/** The two cards that wait behind flags on a partner's home tab. */
async function meetsFlaggedCards(person: Person): Promise<void> {
  await person.backend.setFlag('enable-home-tab-notifier', true);
  await person.backend.setFlag('enable-static-knowledge-content-card', true);
  await person.isLoggedInAs('ana');
  await person.opensApp();
  await person.sees('Know your blood pressure');
  await person.picture('notifier');
  await person.presses(/^Close$/);
  await person.nolongerSees('Know your blood pressure');
  await person.page.getByRole('img', { name: 'card 1/4' }).scrollIntoViewIfNeeded();
  await person.sees('Have a health question?');
  await person.picture('knowledge-card');

  await person.presses('Have a health question?');
  await person.sees(/^Got it/);
  await person.picture('knowledge-disclaimer');
  await person.presses(/^Got it/);
  await person.nolongerSees(/^Got it/);
  await person.page.getByRole('textbox').last().waitFor();
}

async function joinsLiveVisit(person: Person): Promise<void> {
  await person.backend.post('chats/chat-clinician-active/booking', { inMinutes: 0 });
  await comesHome(person);
  await returnsToApp(person);
  await person.sees('is waiting for you');
  await person.picture('popup');
  await person.presses('Join');
  await person.sees('A photo of the swelling would help me');
  await person.nolongerSees('is waiting for you');
}

async function checksIn(person: Person): Promise<void> {
  await person.backend.post('chats/chat-visit-today/booking', { inMinutes: 10 });
  await comesHome(person);
  await person.sees('It’s time to check in');
  await person.picture('popup');
  await person.page.getByTestId('ScheduledVisit.check_in').click();
  await person.sees('write down when your head hurts');
  assert.equal((await person.backend.get('chats/chat-visit-today')).isCheckedIn, true);
  await person.picture('chat');
}

async function followsBanner(person: Person): Promise<void> {
  await comesHome(person);
  await person.presses(/new message/);
  await person.sees('Sinus pain');
  await returnsToApp(person);
  await person.page.getByTestId('sticky_banner').waitFor();
  await person.picture('banner');
  await person.presses('Finish visit');
  await person.sees('A photo of the swelling would help me');
  await person.page.getByTestId('sticky_banner').waitFor({ state: 'detached' });
}

async function loadsAgain(person: Person): Promise<void> {
  await comesHome(person);
  await person.backend.plan({ path: '/main/api/v2/homepage', status: 500 });
  await person.opensApp();
  await person.sees('Try again');
  await person.picture('failed');
  await person.backend.mend();
  await person.backend.plan({ path: '/main/api/v2/homepage', delay: 2500 });
  await person.presses('Try again');
  await person.picture('loading');
  await person.sees('Get treatment now');
}

async function readsSpanish(person: Person): Promise<void> {
  await person.isLoggedInAs('diego');
  await person.opensApp();
  await signsAgreements(person);
  await person.sees('Hola, Diego');
  await person.sees('Reciba atención ahora');
  await person.picture('home');
}

export const homeJourneys: Journey[] = [
  { name: 'main-home', walk: looksAround },
  { name: 'main-home-right-to-left', walk: rightToLeft(looksAround) },
  { name: 'main-home-spanish', locale: 'es-US', walk: readsSpanish },
  { name: 'main-home-chat', walk: startsChat },
  { name: 'main-home-options', walk: triesEachOption },
  { name: 'main-home-cards', walk: usesCards },
  { name: 'home-flagged-cards', edition: 'wendril', walk: meetsFlaggedCards },
  { name: 'main-home-live-visit', walk: joinsLiveVisit },
  { name: 'main-home-check-in', walk: checksIn },
  { name: 'main-home-sticky-banner', walk: followsBanner },
  { name: 'main-home-failed', walk: loadsAgain },
];
