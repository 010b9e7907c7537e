/** Runs the task after the current turn of the event loop. */
export function schedule(task: () => void): void {
  setTimeout(task, 0);
}
