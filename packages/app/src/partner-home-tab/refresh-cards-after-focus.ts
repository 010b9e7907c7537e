import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { resetAtLogout } from '#/utils/src/async/session-scope';

let timer: ReturnType<typeof setInterval> | undefined;

/**
 * Asks for new content cards every `everyNSeconds`, once `startAfterNSeconds` have passed and until
 * `stopAfterNSeconds`. The settings are a flag's JSON. The app has one such timer: a running one keeps its settings.
 */
export function refreshCardsAfterFocus(settings: unknown): () => void {
  const given = new Map(Object.entries(settings ?? {}));
  const seconds = (name: string) => Number(given.get(name)) || 0;
  const period = seconds('everyNSeconds');
  const stopAfter = seconds('stopAfterNSeconds');
  if (timer !== undefined || period <= 0) return stopRefreshingCards;

  let elapsed = 0;
  timer = setInterval(() => {
    elapsed += period;
    if (elapsed > seconds('startAfterNSeconds')) Container.getInstance(Ids.Appboy).refreshContentCards();
    if (stopAfter && elapsed >= stopAfter) stopRefreshingCards();
  }, period * 1000);
  return stopRefreshingCards;
}

export function stopRefreshingCards(): void {
  clearInterval(timer);
  timer = undefined;
}

resetAtLogout(stopRefreshingCards);
