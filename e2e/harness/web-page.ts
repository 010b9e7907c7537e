import type { FrameLocator } from 'playwright-core';
import type { Person } from './person';

/** The page that the app's own browser shows. Live messaging has a frame, too, without a title. */
export const webPage = ({ page }: Person): FrameLocator => page.frameLocator('iframe[title]');

export async function logsInWithPassword(person: Person, email: string, password: string): Promise<void> {
  const fields = webPage(person);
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
