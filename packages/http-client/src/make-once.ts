import { isCancel } from 'axios';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { isTurnedDown } from './get-status';

interface Attempt<Made> {
  outcome: Promise<Made>;
  find: () => Promise<Made | undefined>;
}

/** By request: what is under way, and what ended without an answer. */
const attempts = new Map<string, Attempt<unknown>>();
resetAtLogout(() => attempts.clear());

/**
 * Makes something of which the service would make a second one when asked again. A request without an answer may have been
 * carried out: what it made is looked for at once, and again before the same `request` is repeated. A double tap gets what
 * the first one makes. `find` must not give what was there before; it is the first attempt's that looks, since only that
 * can tell. Whoever leaves while the request is out, and cancels it, is given what it made when they ask again.
 */
export async function makeOnce<Made>(
  request: unknown,
  make: () => Promise<Made>,
  find: () => Promise<Made | undefined>,
): Promise<Made> {
  const key = JSON.stringify(request);
  // Equal requests make the same kind of thing.
  const former = attempts.get(key) as Attempt<Made> | undefined;
  const attempt = former
    ? { ...former, outcome: former.outcome.catch(async () => (await former.find()) ?? makeOrFind(make, former.find)) }
    : { find, outcome: makeOrFind(make, find) };
  attempts.set(key, attempt);
  const forget = () => attempts.get(key) === attempt && attempts.delete(key);
  try {
    const made = await attempt.outcome;
    forget();
    return made;
  } catch (error) {
    if (isTurnedDown(error)) forget();
    throw error;
  }
}

async function makeOrFind<Made>(make: () => Promise<Made>, find: () => Promise<Made | undefined>): Promise<Made> {
  try {
    return await make();
  } catch (error) {
    const found = isTurnedDown(error) || isCancel(error) ? undefined : await find().catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
}
