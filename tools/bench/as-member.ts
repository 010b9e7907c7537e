import { BackendControl } from '../../e2e/harness/backend-control';
import { newPhone } from '../../e2e/harness/new-phone';
import { Person } from '../../e2e/harness/person';
import type { Figure } from './figure';
import type { Yard } from './yard';

/** Frames longer than this many milliseconds are seen as a jerk. */
export const JERK = 50;
export const NO_JERK = `no frame over ${JERK} ms`;

/** Makes figures that are each measured on a new phone. */
export function asMember(yard: Yard) {
  return (name: string, aim: string, measure: (person: Person) => Promise<string>): Figure => ({
    name,
    aim,
    async measure() {
      const phone = await newPhone(yard.browser);
      try {
        return await measure(new Person(await phone.newPage(), phone, new BackendControl(yard.backend), yard.app, ''));
      } finally {
        await phone.close();
      }
    },
  });
}
