/** A browser's LogBox ignores nothing, and what the console gets is repeated in the terminal. */
export function ignoreWarning(start: string): void {
  if (!__DEV__) return;
  const { warn } = console;
  console.warn = (...parts: unknown[]) => {
    if (typeof parts[0] !== 'string' || !parts[0].startsWith(start)) warn(...parts);
  };
}
