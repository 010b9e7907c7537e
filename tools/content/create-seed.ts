import { CONTENT_HOST } from '#/app/src/utils/contentful/content-bundle';
import { BACKEND, HELP_CENTER } from '../../local-backend/src/services/content/backend-address';
import type { ContentRecord } from '../../local-backend/src/services/content/content-entry';
import { pictures } from '../../local-backend/src/services/content/pictures';
import { seedRecords } from '../../local-backend/src/services/content/seed-records';
import { textEntries } from '../../local-backend/src/services/content/text-entries';
import { commonTexts } from '../../local-backend/src/services/content/texts/common';
import { healthPlanLongTexts, healthPlanTexts } from '../../local-backend/src/services/content/texts/health-plan';
import { loginLongTexts, loginTexts } from '../../local-backend/src/services/content/texts/login';
import { startUpTexts } from '../../local-backend/src/services/content/texts/start-up';
import { supportLongTexts, supportTexts } from '../../local-backend/src/services/content/texts/support';
import { welcomeLongTexts, welcomeTexts } from '../../local-backend/src/services/content/texts/welcome';

/**
 * What the app brings along: the texts of its first screens, and all other `records` and their `pictures`, which it loads
 * later.
 */
export function createSeed() {
  const entries = [
    ...[commonTexts, healthPlanTexts, loginTexts, startUpTexts, supportTexts, welcomeTexts].flatMap((texts) =>
      textEntries('appStrings', texts),
    ),
    ...[healthPlanLongTexts, loginLongTexts, supportLongTexts, welcomeLongTexts].flatMap((texts) =>
      textEntries('longAppStrings', texts),
    ),
  ].filter(isPortable);
  const early = new Set(entries.map(({ sys }) => sys.id));
  const records = seedRecords
    .filter(({ sys }) => !early.has(sys.id))
    .map(withContentHost)
    .filter(isPortable);
  const texts: Record<string, Record<string, object>> = {};
  for (const { sys, fields } of entries) {
    const { key, ...others } = fields;
    const type = sys.contentType?.sys.id ?? '';
    texts[type] = { ...texts[type], [String(key?.['en-US'])]: others };
  }
  const drawings = Object.entries(pictures).map(([name, { svg }]) => [`/pictures/${name}.svg`, svg]);
  return { texts, records, pictures: Object.fromEntries(drawings) };
}

function withContentHost(record: ContentRecord): ContentRecord {
  return JSON.parse(JSON.stringify(record).replaceAll(`${BACKEND}/content`, CONTENT_HOST));
}

/** The local backend's pages and made-up phone numbers are no good in another build. They come with the synchronisation. */
function isPortable(record: ContentRecord): boolean {
  const text = JSON.stringify(record);
  return ![BACKEND, HELP_CENTER, '+1617555'].some((address) => text.includes(address));
}
