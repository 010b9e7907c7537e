import type { SentCode } from '../../local-backend/src/people/login-codes';
import type { Person } from './person';

/** A link that another app opens. It reaches the running app, and starts one that is closed. */
export async function followsLink(person: Person, link: string): Promise<void> {
  await person.opensApp(`/#link=${encodeURIComponent(link)}`);
}

export const appLink = (query: string) => `invalid.zelk.redurivore://?${query}`;

export async function opensLastEmail(person: Person, address: string): Promise<void> {
  await followsLink(person, await lastEmailLink(person, address));
}

export async function lastEmailLink(person: Person, address: string): Promise<string> {
  const sent: SentCode[] = await person.backend.get('codes');
  const email = sent.findLast(({ to, link }) => to === address && link);
  if (!email?.link) throw new Error(`No e-mail went to ${address}`);
  return email.link;
}
