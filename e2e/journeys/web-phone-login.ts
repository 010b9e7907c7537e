import type { Journey } from '../harness/journey';
import { webPage } from '../harness/web-page';

/** Ana is too slow for the code that the login page sent her, and has it send another. */
export const webPhoneLogin: Journey = {
  name: 'web-phone-login',
  async walk(person) {
    const page = webPage(person);
    const entersCode = async () => {
      await page.locator('#code').fill('123456');
      await page.getByRole('button', { name: 'Continue' }).click();
    };
    await person.opensApp();
    await person.presses('Log in');
    await page.getByRole('link', { name: 'Phone' }).click();
    await page.locator('#phone').fill('(617) 555-0111');
    await page.locator('form button').click();
    await page.locator('#code').waitFor();
    await person.backend.post('codes/expire');
    await entersCode();
    await page.getByText('This code has expired').waitFor();
    await person.picture('expired-code');

    await page.getByRole('button', { name: 'Send a new code' }).click();
    await page.getByRole('alert').waitFor({ state: 'detached' });
    await entersCode();
    await person.page.getByTestId('button.tab.home').waitFor();
  },
};
