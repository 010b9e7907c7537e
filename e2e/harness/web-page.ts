import type { FrameLocator } from 'playwright-core';
import type { Person } from './person';

/** The page that the app's own browser shows in front. Live messaging has a frame, too, without a title. */
export const webPage = ({ page }: Person): FrameLocator => page.locator('iframe[title]').last().contentFrame();

export async function logsInWithPassword(person: Person, email: string, password: string): Promise<void> {
  const fields = webPage(person);
  // The page for a new account, which may still be there, has fields of the same names.
  await fields.locator('[autocomplete="current-password"]').waitFor();
  await fields.locator('#email').fill(email);
  await fields.locator('#password').fill(password);
  await fields.locator('form button').click();
}

/** Everybody has the same one-time code. */
export async function logsInByPhone(person: Person, phone: string): Promise<void> {
  const fields = webPage(person);
  await fields.getByRole('link', { name: /phone|teléfono/i }).click();
  await fields.locator('#phone').fill(phone);
  await fields.locator('form button').click();
  await fields.locator('#code').fill('123456');
  await fields.locator('form button').click();
}

/** Somebody whom nobody knows yet fills in the sign-up page, and is in the app. */
export async function makesAccount(
  person: Person,
  picture?: string,
  { firstName = 'Rosa', sex = 'Female' } = {},
): Promise<void> {
  const page = webPage(person);
  await person.types(page.getByLabel('First name'), firstName);
  await person.types(page.getByLabel('Last name'), 'Lind');
  await person.types(page.getByLabel('Date of birth'), '1990-02-03');
  await person.presses(page.getByText(sex, { exact: true }));
  await person.types(page.getByLabel('Email'), 'rosa@example.com');
  await person.types(page.getByLabel('Password'), 'long-enough');
  if (picture) await person.picture(picture);
  // Named by its place: somebody whose account was half made logs in with the same fields.
  await person.presses(page.locator('form button'));
  await person.page.getByTestId('button.tab.home').waitFor();
}
