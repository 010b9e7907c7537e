/** Less is the way of a reply. */
const TOLERANCE = 5 * 60 * 1000;

/** How far the phone's clock is ahead. */
let lead = 0;

/**
 * The time by the services' clock, in milliseconds. People set their phones' clocks themselves, and a day ahead, today's
 * visit would have passed.
 */
export function serviceNow(): number {
  return Date.now() - lead;
}

/** From the header "Date" of a reply that no cache has kept. */
export function learnServiceTime(date: unknown): void {
  const ahead = Date.now() - Date.parse(String(date));
  if (!Number.isNaN(ahead)) lead = Math.abs(ahead) > TOLERANCE ? ahead : 0;
}
