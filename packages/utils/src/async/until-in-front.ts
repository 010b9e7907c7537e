import { appState } from '#/platform/src/app-state';

/** Resolves at once while somebody looks at the app, else when they next do. */
export async function untilInFront(): Promise<void> {
  if (appState.current() === 'active') return;
  await new Promise<void>((resolve) => {
    const subscription = appState.addListener((state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}
