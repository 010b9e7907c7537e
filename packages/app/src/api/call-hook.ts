import type { InternalAxiosRequestConfig } from 'axios';

type CallHook = (request: InternalAxiosRequestConfig) => unknown;

let hook: CallHook | undefined;

/** Shows every request to the identity service as it goes out. The root installs the app's own follower. */
export function setOnCallHook(onCall: CallHook): void {
  hook = onCall;
}

export function runCallHook(request: InternalAxiosRequestConfig): void {
  hook?.(request);
}

/** The app has no use for it; a developer who does puts it here. */
export async function onApiCall(_request: InternalAxiosRequestConfig): Promise<void> {}
