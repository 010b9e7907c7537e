import type { Person } from './person';

/** Switches to the profile tab, and presses one of its rows where one is named. */
export async function opensProfileTab(person: Person, row?: string | RegExp): Promise<void> {
  await person.presses(person.page.getByTestId('button.tab.profile'));
  await person.page.getByTestId('screen.profile.tab').waitFor();
  if (row) await person.presses(row);
}

export async function logsOut(person: Person): Promise<void> {
  await opensProfileTab(person);
  await person.presses(person.page.getByTestId('sign-out-button'));
}

/** The children on the account, each leading to their health profile. */
export async function opensChildren(person: Person): Promise<void> {
  await opensProfileTab(person, 'Manage profiles');
  await person.page.getByTestId('manage_profiles').waitFor();
}
