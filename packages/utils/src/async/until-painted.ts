/** A phone paints from a thread of its own, which the app's work doesn't hold up. */
export async function untilPainted(): Promise<void> {}
