/*
 * Renders sample markdown in full, as a small centred label with its own colours, and cut to one
 * line.
 */
import { layoutDirection } from '#/platform/src/layout-direction';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import type { Section } from '../section';

/**
 * Holds the awkward cases together: bold inside a link, double underscores within an address,
 * spaces inside the asterisks, and a single line break within a paragraph.
 */
const TEXT = `Migraine is a __common__ condition. *Most* people feel better within a day, and [many **treatments**](https://example.invalid/a__b) help.

A second paragraph, with a line
that breaks.

- Rest in a dark room, and drink enough water during the day
- Take your ** usual ** medicine

1. Call us
2. Or write`;

const HEBREW = `מיגרנה היא מצב **נפוץ**. רוב האנשים מרגישים טוב יותר תוך 24 שעות, ו[טיפולים רבים](https://example.invalid/) עוזרים.

- נוחו בחדר חשוך ושתו מספיק מים במהלך היום
- קחו את התרופה **הרגילה** שלכם

1. התקשרו אלינו
2. או כתבו לנו`;

export const markdown: Section = {
  title: 'Markdown',
  // The direction is read during render, not at load. The last sample stays English in both
  // directions.
  Content: () => (
    <>
      <Markdown>{layoutDirection.isRTL() ? HEBREW : TEXT}</Markdown>
      <Markdown typo={Typography.WebLabel} color={Color.TextSecondary} linkColor={Color.InfoLink} textAlign="center">
        {'By going on you accept the [Terms](https://example.invalid/) and the **privacy notice**.'}
      </Markdown>
      <Markdown numberOfLines={1}>{TEXT}</Markdown>
    </>
  ),
};
