import { rmSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext } from 'playwright-core';
import type { Person } from './person';

/** A film of one frame, which Chromium reads anew whenever a page turns the camera on. */
const FILM = join(tmpdir(), `journey-camera-${process.pid}.mjpeg`);
process.once('exit', () => rmSync(FILM, { force: true }));

export const FAKE_CAMERA = ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${FILM}`];

let cameraIsFree: Promise<unknown> = Promise.resolve();
let holder: BrowserContext | undefined;

/** Allows the camera and puts a picture in front of it. Journeys that run side by side take turns, each to its end. */
export async function holdsToCamera(person: Person, svg: string): Promise<void> {
  if (holder !== person.phone) {
    const former = cameraIsFree;
    cameraIsFree = Promise.all([former, new Promise((resolve) => person.phone.once('close', resolve))]);
    await former;
    holder = person.phone;
  }
  await writeFile(FILM, await toJpeg(person, svg));
  await person.phone.grantPermissions(['camera']);
}

/** Presses what opens the phone's library, and picks this file there. */
export async function picksPicture(person: Person, opener: string | RegExp, svg: string): Promise<void> {
  const chooser = person.page.waitForEvent('filechooser');
  await person.presses(opener);
  await (await chooser).setFiles({ name: 'picture.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(svg) });
}

/** In the middle of an upright frame, on a table. */
async function toJpeg({ page }: Person, svg: string): Promise<Buffer> {
  const address = await page.evaluate(async (drawing) => {
    const picture = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(drawing)}` });
    await picture.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 960 });
    const height = (640 * picture.height) / picture.width;
    const pen = canvas.getContext('2d');
    if (!pen) throw new Error('The browser does not draw');
    pen.fillStyle = '#8a8178';
    pen.fillRect(0, 0, 640, 960);
    pen.drawImage(picture, 0, (960 - height) / 2, 640, height);
    return canvas.toDataURL('image/jpeg', 0.95);
  }, svg);
  return Buffer.from(address.split(',')[1] ?? '', 'base64');
}
