import { editions } from '../../configuration/editions';
import type { Journey } from '../harness/journey';
import { logsInWithPassword } from '../harness/web-page';

const partners = Object.keys(editions).filter((edition) => edition !== 'zelk');

/** From each partner's welcome to its home tab. */
export const partnerWelcomes: Journey[] = partners.map((edition) => ({
  name: `welcome-${edition}`,
  edition,
  async walk(person) {
    await person.opensApp();
    await person.sees('Care that knows you');
    await person.picture('welcome');
    await person.presses('Log in');
    await logsInWithPassword(person, 'ben@example.com', 'blue-kettle-42');
    await person.page.getByTestId('button.tab.home').waitFor();
    await person.picture('home');
  },
}));
