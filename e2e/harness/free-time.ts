import type { Person } from './person';

/**
 * Not today, on which few times may be left. A visit that begins within a quarter of an hour is joined, too, and no longer
 * stands there as booked.
 */
export async function choosesFreeTime(person: Person, index = 0): Promise<void> {
  const { page } = person;
  const isFree = page.locator(':not([aria-disabled="true"])');
  await person.presses(
    page
      .getByTestId(/^day\.picker\.item\./)
      .and(isFree)
      .nth(1),
  );
  await person.presses(page.getByTestId(/^hours\.picker\./).nth(index));
}
