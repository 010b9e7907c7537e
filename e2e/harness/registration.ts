import { picksPicture } from './camera';
import type { Person } from './person';

export const FACE = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="900"><rect width="600" height="900" fill="#dfe7ec"/>
  <path d="M90 900c0-190 90-290 210-290s210 100 210 290z" fill="#4b7d8c"/><circle cx="300" cy="380" r="150" fill="#c98f6b"/></svg>`;

/** `query` says whose licence it is, and may give it another birth date. */
export async function specimen(person: Person, side: 'front' | 'back', query: string): Promise<string> {
  return (await fetch(`${person.backend.address}/assets/specimen-licence/${side}.svg?${query}`)).text();
}

/** In the scanner, with pictures from the library. */
export async function scansId(person: Person, query: string): Promise<void> {
  await person.presses('Scan front');
  await picksPicture(person, /picture of your ID/, await specimen(person, 'front', query));
  await picksPicture(person, /picture of the back/, await specimen(person, 'back', query));
  await person.sees('Change image');
}

export const continues = (person: Person) =>
  person.page.getByRole('button', { name: 'Continue' }).filter({ visible: true }).dblclick();

export async function photographs(person: Person, opener: string, picture?: string): Promise<void> {
  await person.page.getByRole('button', { name: opener }).filter({ visible: true }).click();
  await person.page.waitForFunction(() => document.querySelector('video')?.readyState === 4);
  if (picture) await person.picture(picture);
  await person.page.getByTestId('take_picture_button').click();
  await person.sees('Change image');
}

/** On the vendor's page. */
export async function showsIdentity(person: Person, picture?: string): Promise<void> {
  const page = person.page.frameLocator('iframe[title="Identity check"]');
  await page.getByRole('button', { name: 'Use a specimen' }).click();
  await page.getByText('Photo of your face').waitFor();
  if (picture) await person.picture(picture);
  await page.getByRole('button', { name: 'Send' }).click();
}

export async function namesContact(person: Person, picture?: string): Promise<void> {
  await person.sees('Add an emergency contact');
  await person.types('Full name', 'Rosa Lind');
  await person.page
    .getByLabel(/^Relationship/)
    .filter({ visible: true })
    .last()
    .click();
  await person.page.getByText('Friend', { exact: true }).last().click();
  await person.types('Phone number', '6175550177');
  if (picture) await person.picture(picture);
  await continues(person);
}
