import type Axe from 'axe-core';
import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { exceptedColors } from './excepted-colors';

declare global {
  interface Window {
    axe?: typeof Axe;
  }
}

const WCAG_A_AND_AA = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** What axe-core finds against WCAG 2.2 A and AA on the page and in its frames, one line for each element. */
export async function scanAccessibility(page: Page): Promise<string[]> {
  for (const frame of page.frames()) {
    // A frame may go away at any time; what is gone needs no scan.
    const inject = async () => (await frame.evaluate(() => 'axe' in window)) || frame.evaluate(INJECTION);
    await inject().catch((error) => {
      if (!frame.isDetached()) throw error;
    });
  }
  const violations = await page.evaluate(async (tags) => {
    if (!window.axe) throw new Error('The page was replaced during its scan');
    return (await window.axe.run({ runOnly: tags, resultTypes: ['violations'], preload: false })).violations;
  }, WCAG_A_AND_AA);
  return violations.flatMap(({ id, nodes }) =>
    nodes.filter((node) => !hasExceptedColors(node)).map((node) => describe(id, node)),
  );
}

/** Frames of other origins answer the page's scan only when they are told to. */
const INJECTION = `${axe.source}; axe.configure({ allowedOrigins: ['<unsafe_all_origins>'] })`;

function hasExceptedColors({ any }: Axe.NodeResult): boolean {
  const colors = any.find(({ id }) => id === 'color-contrast')?.data;
  return exceptedColors.some(([text, ground]) => text === colors?.fgColor && ground === colors?.bgColor);
}

function describe(rule: string, { any, all, none, html }: Axe.NodeResult): string {
  const [check] = [...none, ...all, ...any];
  return `${rule}: ${check?.message} ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)}`;
}
