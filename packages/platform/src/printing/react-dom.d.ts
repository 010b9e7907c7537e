declare module 'react-dom' {
  /** What `change` sets is drawn when this returns. */
  export function flushSync(change: () => void): void;
}
