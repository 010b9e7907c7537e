import type { Journey } from './harness/journey';
import { firstScreen } from './journeys/first-screen';

/** One file and one line a journey. */
export const journeys: Journey[] = [firstScreen];
