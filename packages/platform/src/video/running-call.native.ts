import { requireOptionalNativeModule } from 'expo';
import { AppState, Platform } from 'react-native';
import calls from 'react-native-incall-manager';
import type { Subscription } from '../links/types';

/** The module beside this package's sources: while it runs, Android leaves the app its camera and microphone. */
const service = requireOptionalNativeModule<{ start(): void; stop(): void }>('RunningCall');
let returns: Subscription | undefined;

/** An iPhone whose sound is taken back before the call's connection has closed has none in the next call. */
const TIME_TO_CLOSE = 1000;
let closing: ReturnType<typeof setTimeout> | undefined;

export const runningCall = {
  start(renewCamera: () => void) {
    clearTimeout(closing);
    // A phone would play a call into the ear of somebody who looks at it. A headset, also a wireless one, goes first.
    calls.start({ media: 'video' });
    if (Platform.OS !== 'android') return;
    startService();
    // Another app may have taken the camera, and Android gives it back to nobody.
    returns ??= AppState.addEventListener('change', (state) => state === 'active' && renewCamera());
  },
  /** The member may have allowed it just now, and keeps it only if the service knows. */
  addDevice() {
    if (returns) startService();
  },
  stop() {
    // On Android timers rest while somebody looks at another app, which would be without its sound until they are back.
    if (Platform.OS === 'android') calls.stop();
    else closing = setTimeout(() => calls.stop(), TIME_TO_CLOSE);
    service?.stop();
    returns?.remove();
    returns = undefined;
  },
};

function startService(): void {
  try {
    service?.start();
  } catch {
    // It starts only while somebody looks at the app. Without it, the call pauses until they are back.
  }
}
