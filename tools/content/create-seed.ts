import { createHash } from 'node:crypto';
import { textEntries } from '../../local-backend/src/services/content/text-entries';
import { commonTexts } from '../../local-backend/src/services/content/texts/common';
import { healthPlanLongTexts, healthPlanTexts } from '../../local-backend/src/services/content/texts/health-plan';
import { loginLongTexts, loginTexts } from '../../local-backend/src/services/content/texts/login';
import { startUpTexts } from '../../local-backend/src/services/content/texts/start-up';
import { supportLongTexts, supportTexts } from '../../local-backend/src/services/content/texts/support';
import { welcomeLongTexts, welcomeTexts } from '../../local-backend/src/services/content/texts/welcome';

/** The texts that the app brings along: those of the screens that come before the first synchronisation. */
export function createSeed() {
  const entries = [
    ...[commonTexts, healthPlanTexts, loginTexts, startUpTexts, supportTexts, welcomeTexts].flatMap((texts) =>
      textEntries('appStrings', texts),
    ),
    ...[healthPlanLongTexts, loginLongTexts, supportLongTexts, welcomeLongTexts].flatMap((texts) =>
      textEntries('longAppStrings', texts),
    ),
  ];
  const texts: Record<string, Record<string, object>> = {};
  for (const { sys, fields } of entries) {
    const { key, ...others } = fields;
    const type = sys.contentType?.sys.id ?? '';
    texts[type] = { ...texts[type], [String(key?.['en-US'])]: others };
  }
  const installId = createHash('sha256').update(JSON.stringify(texts)).digest('hex').slice(0, 16);
  return { installId, texts };
}
