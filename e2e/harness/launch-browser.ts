import { type Browser, chromium } from 'playwright-core';
import { withFakeCamera } from './camera';
import { findChromium } from './find-chromium';

/** Two pages of a machine without a network find each other for a video call. */
const CALLS_ITSELF = '--allow-loopback-in-peer-connection';

/** A Chromium without a window, which asks nothing of the internet by itself. */
export function launchBrowser(): Promise<Browser> {
  const args = ['--disable-gpu', '--disable-quic', '--disable-background-networking', CALLS_ITSELF];
  return withFakeCamera((camera) => chromium.launch({ executablePath: findChromium(), args: [...args, ...camera] }));
}
