import { answers } from './answers';
import { carePlan } from './care-plan';
import { clinician } from './clinician';
import { conditions } from './conditions';
import { findings } from './findings';
import { healthProfile } from './health-profile';
import { home } from './home';
import { interviews } from './interviews';
import { landingPages } from './landing-pages';
import { payments } from './payments';
import { questionnaires } from './questionnaires';
import { script } from './script';
import { webPages } from './web-pages';

/** One file an area. `{{name}}` stands for whatever a text is put together with. */
export const areas: Array<Record<string, string>> = [
  findings,
  interviews,
  clinician,
  script,
  answers,
  questionnaires,
  conditions,
  carePlan,
  healthProfile,
  home,
  payments,
  landingPages,
  webPages,
];

const translations = new Map(areas.flatMap((words) => Object.entries(words)));

type Report = (missing: string) => void;

/** Markdown's lines and list items, and the sentences that a page joins, are translated one by one. */
const SEAM = /(\s*\n(?:- |#+ )?|&nbsp;|^- |^#+ )/;

/** What has no translation stays as it is, and is reported. */
export function inSpanish(text: string, report?: Report): string {
  const parts = text.split(SEAM).map((part, index) => {
    const isWords = index % 2 === 0 && part !== '';
    return isWords ? (translations.get(part) ?? asSentence(part) ?? fillIn(part, report)) : part;
  });
  return parts.join('');
}

/** For a heading that is said, and so ends in a full stop. */
function asSentence(text: string): string | undefined {
  const heading = text.endsWith('.') ? translations.get(text.slice(0, -1)) : undefined;
  return heading && `${heading}.`;
}

/** The texts with placeholders, the most exact first. One without a word of its own would fit everything. */
const patterns = [...translations]
  .filter(([english]) => english.includes('{{') && /[a-z]{2}|\*\*/i.test(english.replace(/\{\{\w+\}\}/g, '')))
  .sort(([one], [other]) => other.length - one.length)
  .map(([english, spanish]) => {
    const shape = english.replace(/[.*+?^$()|[\]\\]/g, '\\$&').replace(/\{\{(\w+)\}\}/g, '(?<$1>.+?)');
    return { shape: new RegExp(`^${shape}$`), spanish };
  });

function fillIn(text: string, report?: Report): string {
  for (const { shape, spanish } of patterns) {
    const parts = shape.exec(text)?.groups;
    if (parts) return spanish.replace(/\{\{(\w+)\}\}/g, (_, name) => withinText(name, parts[name] ?? '', report));
  }
  report?.(text);
  return text;
}

/** Whatever stands for these is no word. */
const NO_WORDS = ['name', 'parent', 'email', 'time', 'hours', 'code'];

/** "strep throat" is found by "Strep throat". */
function withinText(name: string, part: string, report?: Report): string {
  if (NO_WORDS.includes(name)) return part;
  const capitalised = translations.get(part.charAt(0).toUpperCase() + part.slice(1));
  if (translations.has(part) || !capitalised) return inSpanish(part, report);
  return capitalised.charAt(0).toLowerCase() + capitalised.slice(1);
}
