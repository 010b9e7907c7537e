/*
 * Walks through the app in Spanish as Diego, first for a whole visit with a clinician, then for
 * his health profile and a logout. Along the way readsNoEnglish takes a picture of a screen and
 * fails if its text holds a common English word. Diego's side goes through the page, while the
 * clinician's side is posted to the backend under the id of his newest chat, so that chat has to
 * exist before the first of those posts.
 */
import assert from 'node:assert/strict';
import { signsAgreements } from '../harness/agreements';
import { answers, newestChatOf, opensChat } from '../harness/chat';
import type { Journey } from '../harness/journey';
import type { Person } from '../harness/person';
import { logsOut, opensProfileTab } from '../harness/profile-tab';
import { webPage } from '../harness/web-page';

/** Words that no Spanish text has. */
const ENGLISH = /\b(the|your?|with|and|for|when|are|is|to|this|not|add|save|remove|close)\b/i;

/**
 * Filters the page's text line by line, so that a failure lists the very lines still in English.
 * The picture comes first, and so there is one even of a screen that then fails. Words count whole
 * and in either case: “Close” is caught, “closet” isn't.
 */
async function readsNoEnglish(person: Person, screen: string): Promise<void> {
  await person.picture(screen);
  // The text is read once, without waiting for the screen to fill. A new call needs a wait for
  // something on that screen before it, or it may check the screen before.
  const lines = (await person.page.locator('body').innerText()).split('\n');
  assert.deepEqual(
    lines.filter((line) => ENGLISH.test(line)),
    [],
    `There is English on the screen ${screen}`,
  );
}

const opensTab = (person: Person, tab: string) => person.presses(person.page.getByTestId(`button.tab.${tab}`));

/** Diego goes all the way from a sore throat to the care plan, and no word of it is in English. */
async function isCaredForInSpanish(person: Person): Promise<void> {
  const { backend, page } = person;
  await backend.post('clock/stop');
  await person.isLoggedInAs('diego');
  await person.opensApp();
  await signsAgreements(person);
  await readsNoEnglish(person, 'home');

  await opensChat(person, { initChatData: { type: 'anamnestic', subject: 'sore_throat' } });
  await answers(person, '¿Para quién es?', 'Para mí');
  // One sign may stand before the word but nothing after it, so an answer like “No lo sé” isn't
  // taken for “No”.
  await answers(person, '¿le está pasando ahora', /^\W?No$/);
  await answers(person, '¿Desde cuándo le duele la garganta?', 'Desde hoy');
  await answers(person, '¿Babea porque no puede tragar', /^\W?No$/);
  await answers(person, '¿Tiene fiebre?', /^\W?No$/);
  await answers(person, '¿Qué más apareció', /Nada de esto|Ninguna de las anteriores/);
  await answers(person, '¿Fuma', /^\W?No$/);
  await answers(person, '¿Hay algo más', 'Omitir');
  await page.getByTestId('irr_screen').getByText('Resfriado común').first().waitFor();
  await readsNoEnglish(person, 'results');
  await person.presses(page.getByTestId('back_from_irr_screen'));
  await person.presses(page.getByTestId('chat.footer').getByRole('button', { name: 'Hablar con un profesional' }));
  await person.sees('¿En qué estado se encuentra ahora?');
  await person.presses(page.getByTestId('wheelpicker-submit'));
  await person.sees('Un profesional le atenderá pronto.');
  await readsNoEnglish(person, 'interview');

  const { id } = await newestChatOf(person, 'diego');
  await backend.post(`clinician/${id}/join`);
  await person.sees('Le atiende la Dra. Patel');
  await backend.post(`clinician/${id}/send/allergy-check`);
  await person.sees('¿están al día sus alergias?');
  await readsNoEnglish(person, 'allergies');
  await backend.post(`clinician/${id}/send/diagnosis`);
  await person.sees('Este es mi diagnóstico.');
  await readsNoEnglish(person, 'clinician');
  // The diagnosis goes into the chat before the visit ends. The care plan opened at the end is
  // expected to name the rapid strep test that belongs to it.
  const found = { type: 'doctor_diagnosis', data: { value: [{ id: 'strep_throat' }] } };
  await backend.post(`chats/${id}/messages`, { messages: [found] });
  await backend.post(`clinician/${id}/end`);
  await person.sees('¿Cómo fue su consulta?');
  await readsNoEnglish(person, 'end-of-visit');

  await person.goesBack();
  await opensTab(person, 'care_plan');
  await person.sees('Prueba rápida de estreptococo');
  await readsNoEnglish(person, 'care-plan');
}

/**
 * Covers what the visit doesn't touch. Only the health profile is searched for English here; the
 * login page after the logout is checked by its Spanish greeting and a picture.
 */
async function looksAfterOwnAccount(person: Person): Promise<void> {
  await person.isLoggedInAs('diego');
  await person.opensApp();
  await signsAgreements(person);
  await opensProfileTab(person, 'Mi perfil de salud');
  await person.presses('Agregar a afecciones crónicas');
  await person.types('Buscar', 'asm');
  await person.presses('Asma');
  await readsNoEnglish(person, 'health-profile');

  await person.opensApp();
  await logsOut(person);
  await person.presses(webPage(person).getByRole('link', { name: 'Iniciar sesión de nuevo' }));
  await webPage(person).getByText('Nos alegra verle de nuevo.').waitFor();
  await person.picture('log-in-again');
}

export const spanishJourneys: Journey[] = [
  { name: 'spanish-care', locale: 'es-US', walk: isCaredForInSpanish },
  { name: 'spanish-account', locale: 'es-US', walk: looksAfterOwnAccount },
];
