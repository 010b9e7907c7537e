import { resetAtLogout } from '#/utils/src/async/session-scope';
import { isTurnedDown } from './get-status';

/** By request: what is under way, and what ended without an answer. */
const attempts = new Map<string, Promise<unknown>>();
resetAtLogout(() => attempts.clear());

/**
 * Makes something of which the service would make a second one when asked again. A request without an answer may have been
 * carried out: what it made is looked for at once, and again before the same `request` is repeated. So it is after a double
 * tap. `find` must not give what was there before.
 */
export async function makeOnce<Made>(
  request: unknown,
  make: () => Promise<Made>,
  find: () => Promise<Made | undefined>,
): Promise<Made> {
  const key = JSON.stringify(request);
  const former = attempts.get(key);
  const attempt = former
    ? former.then(find, find).then((found) => found ?? makeOrFind(make, find))
    : makeOrFind(make, find);
  attempts.set(key, attempt);
  const forget = () => attempts.get(key) === attempt && attempts.delete(key);
  try {
    const made = await attempt;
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
    const found = isTurnedDown(error) ? undefined : await find().catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
}
