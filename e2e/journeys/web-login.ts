import type { Journey } from '../harness/journey';
import { logsInWithPassword, webPage } from '../harness/web-page';

/** A member who has forgotten half of their password asks for help, remembers, and is in: on an iPhone with iOS 16, too. */
export const webLogin: Journey = {
  name: 'web-login',
  async walk(person) {
    await person.page.addInitScript(() => Reflect.deleteProperty(URL, 'canParse'));
    await person.opensApp();
    await person.presses('Log in');
    const page = webPage(person);
    await logsInWithPassword(person, 'ben@example.com', 'blue-kettle');
    await page.getByText('The password is wrong.').waitFor();
    await person.picture('wrong-password');

    await person.presses('Help');
    await page.getByRole('heading').first().waitFor();
    await person.picture('help');
    await person.presses('Back');

    await logsInWithPassword(person, 'ben@example.com', 'blue-kettle-42');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
};
