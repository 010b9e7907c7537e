import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { builds } from '../harness/builds';
import type { Journey } from '../harness/journey';

/** A section's title, which stands nowhere else in the app. */
const SECTION = 'Controls that features share';

/** Pictures of the whole kit, for whoever changes a component or a palette. */
export const kitGalleries: Journey[] = [
  ...['zelk', 'pravel', 'orvane_cresh', 'wendril'].map((edition) =>
    gallery(`kit-${edition}`, { 'left-to-right': `edition=${edition}`, 'right-to-left': `edition=${edition}&rtl` }),
  ),
  gallery('kit-large-letters', { large: 'large' }),
];

export const noKitGallery: Journey = {
  name: 'no-kit-gallery-for-members',
  async walk(person) {
    await person.opensApp('/?kit');
    await person.sees('Log in');
    const files = await readdir(builds.production, { recursive: true });
    for (const file of files.filter((name) => name.endsWith('.js'))) {
      const script = await readFile(join(builds.production, file), 'utf8');
      if (script.includes(SECTION)) throw new Error(`The gallery has got into ${file}`);
    }
  },
};

function gallery(name: string, requests: Record<string, string>): Journey {
  return {
    name,
    build: 'development',
    async walk(person) {
      // As high as the longest section, so that pictures show all of it.
      await person.page.setViewportSize({ width: 390, height: 4000 });
      for (const [look, request] of Object.entries(requests)) {
        await person.opensApp(`/?kit&${request}`);
        await person.sees(SECTION);
        const tabs = person.page.getByRole('tab');
        for (const title of await tabs.allTextContents()) {
          await tabs.getByText(title, { exact: true }).click();
          // Pictures from the backend and the first movements of animations.
          await person.page.waitForTimeout(250);
          await person.pictureOf('section', `${look}-${title.replace(/\W+/g, '-').toLowerCase()}`);
        }
      }
    },
  };
}
