import type { Schedule, Slot } from '#/wire/src/visits';
import { shared } from '../../../configuration/shared';
import { isLedTo } from '../../../e2e/harness/open-route';
import type { Person } from '../../../e2e/harness/person';
import { asMember } from '../as-member';
import type { Figure } from '../figure';
import { median } from '../median';
import type { Yard } from '../yard';

const ROUNDS = 9;
const DAY = 24 * 60 * 60 * 1000;
const VISIT = { patientState: 'MA', visitReasons: ['acute'] };

/**
 * Both calendars fill the screen, so the figure is what the other times cost. They take turns, so that a busy machine
 * slows both.
 */
export function scheduler(yard: Yard): Figure {
  return asMember(yard)('opening a scheduler of 2,000 free times', '1.5', async (person) => {
    const calendars = [
      { body: calendar({ clinicians: 5, days: 1, timesADay: 4 }), times: [] as number[] },
      { body: calendar({ clinicians: 20, days: 10, timesADay: 10 }), times: [] as number[] },
    ];
    await person.isLoggedInAs('ana');
    await person.opensApp();
    // The first round fetches the screen's code.
    for (let round = 0; round <= ROUNDS; round += 1) {
      for (const { body, times } of calendars) {
        await person.backend.plan({ path: '/patient/intake/v1/slots', status: 200, body, times: 1 });
        times.push(await opening(person));
      }
    }
    const [short = Number.NaN, long = Number.NaN] = calendars.map(({ times }) => median(times.slice(1)));
    return `${(long / short).toFixed(2)} times one of 20 (${Math.round(long)} ms and ${Math.round(short)} ms)`;
  });
}

async function opening(person: Person): Promise<number> {
  const { page } = person;
  await page.getByTestId('button.tab.home').waitFor();
  const shown = page.evaluate(async () => {
    while (!document.querySelector('[data-testid="scheduler.slots"] [role="checkbox"]')) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - (performance.getEntriesByName('route asked for').at(-1)?.startTime ?? Number.NaN);
  });
  await isLedTo(person, 'button.tab.home', 'schedule_appointment_v2', VISIT);
  const milliseconds = await shown;
  await page.waitForTimeout(300);
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await page.getByTestId('scheduler.slots').waitFor({ state: 'detached' });
  await page.waitForTimeout(300);
  return milliseconds;
}

function calendar({ clinicians, days, timesADay }: Record<'clinicians' | 'days' | 'timesADay', number>) {
  const midnight = new Date().setHours(0, 0, 0, 0);
  const resources = Array.from({ length: clinicians }, (_, clinician) => {
    const id = `clinician-${clinician}`;
    const starts = Array.from({ length: days * timesADay }, (_, index) => {
      const day = 1 + Math.floor(index / timesADay);
      return new Date(midnight + day * DAY + (9 + (index % timesADay) / 2) * 60 * 60 * 1000).toISOString();
    });
    return [toSchedule(id), ...starts.map((start) => toSlot(id, start))];
  });
  return { resourceType: 'Bundle', type: 'searchset', entry: resources.flat().map((resource) => ({ resource })) };
}

function toSchedule(id: string): Schedule {
  const url = `${shared.ZELK_EXTENSION_BASE_URL}/practitioner-language`;
  return {
    resourceType: 'Schedule',
    id,
    actor: [],
    extension: [{ url, valueString: 'en-US' }],
    contained: [{ resourceType: 'Practitioner', id, name: [{ text: `Dr. Name of ${id}` }] }],
  };
}

function toSlot(scheduleId: string, start: string): Slot {
  return {
    resourceType: 'Slot',
    id: `${scheduleId} ${start}`,
    start,
    status: 'free',
    schedule: { reference: `Schedule/${scheduleId}` },
    appointmentType: { coding: [{ code: 'ROUTINE' }] },
  };
}
