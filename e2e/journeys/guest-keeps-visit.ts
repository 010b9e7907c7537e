/*
 * Walks a guest from a symptom chat to a paid visit, then finds that visit again from a fresh
 * start. asksForClinician comes first, because it brings the chat to the point where an account is
 * asked for. confirms enters a phone number and serves the refused number, the accepted one and
 * the login after the logout. The accepted number has to be the same both times, since the visit
 * is looked for in the account made with it.
 */
import { addsCard, GOOD_CARD } from '../harness/cards';
import { answers, describesSoreThroat, getsResults, isAbout, opensSymptomSearch, takesOffer } from '../harness/chat';
import { comesAsGuest } from '../harness/guest';
import type { Journey } from '../harness/journey';
import { appLink, followsLink } from '../harness/links';
import type { Person } from '../harness/person';
import { logsOut } from '../harness/profile-tab';

async function asksForClinician(person: Person): Promise<void> {
  await opensSymptomSearch(person);
  await person.page.getByTestId('search_text_input').fill('sore throat');
  await person.presses(person.page.getByTestId('option+sore throat'));
  await isAbout(person);
  await describesSoreThroat(person);
  await getsResults(person, 'Common cold');
  // A guest has no id that could be written down here, so it is read from the first chat. The
  // search has to come before, since an empty list would make the destructuring throw.
  const [{ ownerId }] = await person.backend.get('chats');
  await person.backend.post(`people/${ownerId}/pays-for-visits`);
  await takesOffer(person, 'Talk to a clinician');
  await person.presses(/^Accept$/);
  await person.sees('Which state are you in right now?');
  await person.presses(person.page.getByTestId('wheelpicker-submit'));
  await answers(person, 'How would you like to go on?', /Chat with a clinician now/);
}

async function confirms(person: Person, phone: string): Promise<void> {
  await person.types('Phone number', phone);
  await person.presses(person.page.getByTestId('phone_prompt_next_button'));
}

/** Rosa, a guest, pays for a visit. She gives her phone number first, and finds the visit again after a restart and a logout. */
export const guestKeepsVisit: Journey = {
  name: 'guest-keeps-visit',
  async walk(person) {
    await person.backend.post('clock/stop');
    await comesAsGuest(person);
    await asksForClinician(person);
    await person.sees('everything here is erased');
    await person.picture('question');
    await person.presses('Create my account');
    // This number has to be one that is already taken, and the next one has to be free, or the
    // journey stops at the wrong answer.
    await confirms(person, '6175550111');
    await person.sees('belongs to another account');
    await person.picture('taken');
    await person.presses(/^Try again$/i);
    await confirms(person, '6175550177');
    await person.types('Code', '123456');

    await person.presses(/One visit/);
    await person.presses('Continue');
    await addsCard(person, GOOD_CARD);
    await person.presses('Confirm');
    await person.sees('A clinician will be with you soon.');
    await person.picture('waiting');

    await person.opensApp();
    await logsOut(person);
    await followsLink(person, appLink('launch_chat=true&chat_id=1'));
    await confirms(person, '6175550177');
    await person.types('Code', '123456');
    await person.presses(person.page.getByTestId('button.tab.chats'));
    await person.presses('Sore throat');
    await person.sees('A clinician will be with you soon.');
    await person.picture('still-waiting');
  },
};
