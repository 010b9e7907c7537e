/** For a file whose tests end before a pause of the app's or a library's time limit: these would keep Jest's worker. */
export function clearTimersAtEnd(): void {
  const timers: Array<ReturnType<typeof setTimeout>> = [];
  globalThis.setTimeout = new Proxy(setTimeout, {
    apply(start, self, given) {
      const timer = Reflect.apply(start, self, given);
      timers.push(timer);
      return timer;
    },
  });
  afterAll(() => {
    for (const timer of timers) clearTimeout(timer);
  });
}
