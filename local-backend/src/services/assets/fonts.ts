import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { raw } from 'hono/html';

/** The faces that the app's editions are set in, each with its package. */
const PACKAGES = { Figtree: 'figtree', PublicSans: 'public-sans', HankenGrotesk: 'hanken-grotesk' };
const WEIGHTS = { 400: '400Regular', 600: '600SemiBold' };

export type FontFamily = keyof typeof PACKAGES;

export const fontRoutes = new Hono();

for (const family of Object.keys(PACKAGES) as FontFamily[]) {
  for (const weight of Object.values(WEIGHTS)) {
    fontRoutes.get(`/${family}_${weight}.ttf`, async (context) => {
      const font = await readFont(family, weight);
      return context.body(new Uint8Array(font), 200, { 'content-type': 'font/ttf', 'cache-control': 'max-age=86400' });
    });
  }
}

function readFont(family: FontFamily, weight: string): Promise<Buffer> {
  const file = `${family}_${weight}.ttf`;
  return readFile(join(process.cwd(), 'node_modules/@expo-google-fonts', PACKAGES[family], weight, file));
}

/** The rule for a picture, which may load nothing. */
export async function enclosedFontFace(family: FontFamily): Promise<string> {
  const font = await readFont(family, WEIGHTS[600]);
  return `@font-face { font-family: ${family}; src: url(data:font/ttf;base64,${font.toString('base64')}); }`;
}

/** The rules with which a page's style sheet loads the family. */
export function fontFaces(family: FontFamily) {
  const rules = Object.entries(WEIGHTS).map(
    ([number, weight]) =>
      `@font-face { font-family: ${family}; font-weight: ${number}; font-display: swap; src: url(/assets/fonts/${family}_${weight}.ttf); }`,
  );
  return raw(rules.join('\n'));
}
