/** Runs the task after the current turn of the event loop. */
export function schedule(task: () => void): void {
  setTimeout(task, 0);
}

/** As `schedule`, and tells how the task ended. */
export function asyncSchedule<Result>(task: () => Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    setTimeout(() => task().then(resolve, reject), 0);
  });
}
