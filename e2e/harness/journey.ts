import type { builds } from './builds';
import type { Person } from './person';

/** One walk through the app, in a browser at phone size against a backend of its own. */
export interface Journey {
  name: string;
  /** The one for members when absent. */
  build?: keyof typeof builds;
  /** Name of the edition; the main one when absent. */
  edition?: string;
  /** The phone's language, "en-US" when absent. */
  locale?: string;
  /** Build keys that differ from the edition's. */
  variables?: Record<string, string>;
  /** The services say no more than they have to. */
  isTerse?: boolean;
  walk: (person: Person) => Promise<void>;
}
