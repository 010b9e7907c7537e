/** Phones turn the swipe library's own layout; see the browser's file. */
export function rowDirection(): { frame: object; content: object } {
  return { frame: {}, content: {} };
}

/** Only the browser's file has something to do here. */
export function uncoverLeftAction(_action: unknown): void {}
