import type { Person } from './person';

/** Not today: a visit that begins within a quarter of an hour is joined, and no longer stands there as booked. */
export async function choosesFreeTime(person: Person): Promise<void> {
  const { page } = person;
  const isFree = page.locator(':not([aria-disabled="true"])');
  await person.presses(
    page
      .getByTestId(/^day\.picker\.item\./)
      .and(isFree)
      .nth(1),
  );
  await person.presses(page.getByTestId(/^hours\.picker\./));
}
