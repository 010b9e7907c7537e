import { type Browser, chromium } from 'playwright-core';
import { FAKE_CAMERA } from './camera';
import { findChromium } from './find-chromium';

/** Two pages of a machine without a network find each other for a video call. */
const CALLS_ITSELF = '--allow-loopback-in-peer-connection';

/** A Chromium without a window, which asks nothing of the internet by itself. */
export function launchBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-gpu', '--disable-quic', '--disable-background-networking', ...FAKE_CAMERA, CALLS_ITSELF],
  });
}
