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

export const continues = (person: Person) => person.pressesTwice(person.page.getByRole('button', { name: 'Continue' }));

export async function photographs(person: Person, opener: string, picture?: string): Promise<void> {
  await person.presses(person.page.getByRole('button', { name: opener }));
  await person.page.waitForFunction(() => document.querySelector('video')?.readyState === 4);
  if (picture) await person.picture(picture);
  await person.presses(person.page.getByTestId('take_picture_button'));
  await person.sees('Change image');
}

/** On the vendor's page. */
export async function showsIdentity(person: Person, picture?: string): Promise<void> {
  const page = person.page.frameLocator('iframe[title="Identity check"]');
  await person.presses(page.getByRole('button', { name: 'Use a specimen' }));
  await page.getByText('Photo of your face').waitFor();
  if (picture) await person.picture(picture);
  // The verdict is due some time after the photos have arrived.
  await Promise.all([
    person.page.waitForResponse(
      (response) => response.request().method() === 'POST' && response.url().includes('/identity-check/'),
    ),
    person.presses(page.getByRole('button', { name: 'Send' })),
  ]);
}

export async function namesContact(person: Person, picture?: string): Promise<void> {
  await person.sees('Add an emergency contact');
  await person.types('Full name', 'Rosa Lind');
  await person.pressesTwice(
    person.page
      .getByLabel(/^Relationship/)
      .filter({ visible: true })
      .last(),
  );
  await person.presses(person.page.getByText('Friend', { exact: true }).last());
  await person.types('Phone number', '6175550177');
  if (picture) await person.picture(picture);
  await continues(person);
}

/** Photographs the insurance card, and says what it says. */
export async function givesInsurance(person: Person): Promise<void> {
  await photographs(person, 'Upload front');
  await photographs(person, 'Upload back');
  await continues(person);
  await namesInsurer(person);
}

async function namesInsurer(person: Person): Promise<void> {
  await person.types('Insurance', 'Harbor Health');
  await person.presses('Harbor Health');
  await person.types('Member ID', 'HH 204 771');
}

export async function endsRegistration(person: Person, picture?: string): Promise<void> {
  await continues(person);
  await person.sees('You’re covered');
  await continues(person);
  await person.sees('Tell us more about yourself');
  if (picture) await person.picture(picture);
  await continues(person);
  await person.sees('Thank you, you are registered.');
}
