import type { Journey } from '../harness/journey';

/** A member opens the app again and again, and is at home each time. */
export const restart: Journey = {
  name: 'restart',
  async walk(person) {
    const isOpen = (tab: string) =>
      person.page.locator(`[data-testid="button.tab.${tab}"][aria-selected=true]`).waitFor();
    await person.isLoggedInAs('ana');
    for (const start of ['first', 'second']) {
      await person.opensApp();
      await isOpen('home');
      await person.picture(`${start}-start`);
    }
    for (const [name, tab] of Object.entries({ Chats: 'chats', 'Care plan': 'care_plan', Profile: 'profile' })) {
      await person.presses(name);
      await isOpen(tab);
      await person.picture(tab);
    }
  },
};
