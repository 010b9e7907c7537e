/*
 * Checks that several tabs of one browser agree on who is logged in, and that the app also works
 * where nothing can be stored. The tabs share one browser context, and with it cookies and
 * localStorage. A journey changes the login in one tab and then brings the others to the front to
 * see whether they followed. What remains in storage is checked as well, since unsent words and a
 * guest's data must not stay readable.
 */
import assert from 'node:assert/strict';
import { becomesTrue } from '../harness/becomes-true';
import { opensChat } from '../harness/chat';
import { comesAsGuest } from '../harness/guest';
import type { Journey } from '../harness/journey';
import { appLink, followsLink, opensLastEmail } from '../harness/links';
import { Person } from '../harness/person';
import { logsOut, opensProfileTab } from '../harness/profile-tab';
import { readKept } from '../harness/read-kept';
import { logsInWithPassword } from '../harness/web-page';

const PASSWORD = 'blue-kettle-42';

/** The same person in another tab of their browser. */
export async function opensTab(person: Person): Promise<Person> {
  // A page of the same context shares its storage, as a second tab does. A new context would be a
  // different browser.
  const page = await person.phone.newPage();
  // The origin is taken from the first tab, which must therefore have opened the app already. On a
  // blank page it would be the text "null".
  const tab = new Person(page, person.phone, person.backend, new URL(person.page.url()).origin, person.folder);
  await tab.opensApp();
  return tab;
}

/** A browser draws only the tab in front. */
async function sees({ page }: Person, text: string | RegExp): Promise<void> {
  // Without this a tab in the background might not draw the text that is waited for.
  await page.bringToFront();
  await page.getByText(text).filter({ visible: true }).first().waitFor();
}

/**
 * One way for a login to change in a tab, along with what the other tabs must show and keep
 * afterwards.
 */
interface Change {
  name: string;
  happens: (person: Person) => Promise<void>;
  /** What all tabs show then. */
  end: RegExp;
  /** Unsent words wait for whoever didn't ask for it. */
  comesBack?: boolean;
}

const changes: Change[] = [
  {
    name: 'change-of-accounts',
    // The mail for Ben is asked for directly at the backend, and its link is then opened in a tab
    // where Ana is logged in. The app asks before it changes accounts.
    async happens(person) {
      const url = `${person.backend.address}/identity/api/v1/login_email`;
      await person.page.request.post(url, { data: { login_email: 'ben@example.com', client_id: 'drelm_app' } });
      await opensLastEmail(person, 'ben@example.com');
      await person.presses('Change accounts');
    },
    end: /^Hi Ben/,
  },
  {
    name: 'expired-login',
    async happens(person) {
      // The tokens end at the backend, with no step in the browser. The press on a tab comes after
      // that.
      await person.backend.post('tokens/revoke');
      await person.presses(person.page.getByTestId('button.tab.profile'));
    },
    end: /^Your last message or answer hasn’t been sent/,
    comesBack: true,
  },
  {
    name: 'logout',
    async happens(person) {
      await logsOut(person);
      await person.sees('Log out with something unsent?');
      // The question has a button with the same name as the one on the page, and the later one in
      // the document is taken.
      await person.presses(person.page.getByRole('button', { name: 'Log out' }).last());
    },
    end: /^Already a member/,
  },
];

/** Whatever happens to the login in one tab, no other goes on with Ana. */
const besideOtherTabs = ({ happens, end, comesBack = false }: Change) =>
  async function walk(person: Person): Promise<void> {
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await sees(person, /^Hi Ana/);
    // The tabs open one after another, each waiting for the one before it. They stand at different
    // places: home, a chat and a checkout.
    const [home, chat, checkout] = [await opensTab(person), await opensTab(person), await opensTab(person)];
    await sees(home, /^Hi Ana/);
    await chat.page.bringToFront();
    await opensChat(chat, { chatId: 'chat-clinician-active' });
    // The names in storage are noted before typing, so that a new one can be told from those that
    // were there.
    const before = await chat.page.evaluate(() => Object.keys(localStorage));
    await chat.types(chat.page.getByTestId('text_input_footer'), 'It hurts behind my eyes');
    // The words are kept a second later.
    const isKept = (others: string[]) =>
      Object.keys(localStorage).find((name) => name.startsWith('@@Drelm/Sealed/') && !others.includes(name));
    // The function runs inside the page and can't reach variables out here, so the names are
    // passed in. It gives undefined until the new entry exists, which keeps the wait going, and
    // then the entry's name.
    const words = String(await (await chat.page.waitForFunction(isKept, before)).jsonValue());
    await checkout.page.bringToFront();
    await followsLink(checkout, appLink('launch_checkout=zelkmd'));
    await sees(checkout, /^Membership/);

    await person.page.bringToFront();
    await happens(person);
    for (const tab of [home, chat, checkout]) await sees(tab, end);
    // Any tab could be asked, since they share the storage. The entry stays after an expired login
    // and is gone after a logout or a change of accounts.
    const kept = await person.page.evaluate((name) => name in localStorage, words);
    assert.equal(kept, comesBack, 'The unsent words');
    // This holds in each case: even words that are kept for later must not be found as plain text.
    assert(!(await readKept(person.page)).includes('behind my eyes'), 'The unsent words can be read');
  };

/** Two people at one computer. */
async function logsInBesideWelcome(person: Person): Promise<void> {
  await person.opensApp();
  const other = await opensTab(person);
  // The other tab has to stand on the welcome screen before the login, or it might simply start
  // with Ben.
  await sees(other, 'Already a member?');
  await person.page.bringToFront();
  await person.presses('Log in');
  await logsInWithPassword(person, 'ben@example.com', PASSWORD);
  await sees(other, /^Hi Ben/);
  await sees(person, /^Hi Ben/);
}

/** A guest keeps the session as long as a tab is open, and leaves nothing for whoever starts the app after that. */
async function isGuest(person: Person): Promise<void> {
  await comesAsGuest(person);
  await sees(person, /^Hi Rosa/);
  await opensProfileTab(person);

  const other = await opensTab(person);
  await sees(other, /^Hi Rosa/);
  await person.page.bringToFront();
  // Opening a second tab must not throw the first one off its screen.
  await person.page.getByTestId('screen.profile.tab').waitFor();
  // With the other tab closed, the reload leaves no tab that could hand the session on, so the
  // guest is gone.
  await other.page.close();
  await person.page.reload();
  await person.sees('Already a member?');
  // The welcome screen may appear before the clearing is finished, so the storage is looked at
  // repeatedly.
  await becomesTrue('the browser forgets the guest', async () => !/Rosa|Tokens/.test(await readKept(person.page)));
}

/** Cookies are blocked, and with them everything that a page could store. */
async function logsInWithoutStorage(person: Person): Promise<void> {
  // The script has to be added before the app opens, as it runs ahead of a page's own scripts.
  await person.phone.addInitScript(() => {
    // Frames are left alone, and just the top page loses its storage.
    if (window !== window.top) return;
    const refuse = () => {
      throw new DOMException('Access is denied for this document.', 'SecurityError');
    };
    // The getter throws at the mere mention of the property, so a check such as "if
    // (localStorage)" fails too.
    Object.defineProperty(window, 'localStorage', { get: refuse });
    Object.defineProperty(window, 'sessionStorage', { get: refuse });
    IDBFactory.prototype.open = refuse;
    // Lock requests return promises, so these refuse by a rejected promise, while opening a
    // database throws at once.
    LockManager.prototype.request = async () => refuse();
    LockManager.prototype.query = async () => refuse();
  });
  await person.opensApp();
  await person.presses('Log in');
  await logsInWithPassword(person, 'ben@example.com', PASSWORD);
  await person.sees(/^Hi Ben/);
}

/**
 * Used by the guest journey, whose last check looks for readable text. Sealed text would pass it
 * whether or not the guest was forgotten.
 */
const variables = { ZELK_FEATURES_ENCRYPTION_ENABLED: 'false' };

export const browserTabJourneys: Journey[] = [
  ...changes.map((change): Journey => ({ name: `browser-tabs-${change.name}`, walk: besideOtherTabs(change) })),
  { name: 'browser-tabs-login', walk: logsInBesideWelcome },
  { name: 'browser-tabs-guest', variables, walk: isGuest },
  { name: 'browser-without-storage', walk: logsInWithoutStorage },
];
