/*
 * Turns language codes into one short line, such as "Languages spoken: English, Spanish, +2
 * others" for four codes. The component draws what the function returns, and the function can be
 * used alone where only the text is needed.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

const TEXTS = 'scheduler.v2.slot.picker.provider';

/** The languages that a clinician speaks; nothing where none are known. */
export function ProviderLanguages({ codes = [] }: { codes?: string[] }) {
  if (codes.length === 0) return null;
  return (
    <Text typo={Typography.InfoInfo} color={Color.TextSecondary} align="left">
      {getProviderLanguages(codes)}
    </Text>
  );
}

/** Names two languages, and counts the rest. */
export function getProviderLanguages(codes: string[]): string {
  const content = Container.getInstance(Ids.Content);
  if (codes.length === 0) return '';
  // A code without a translation is shown as it is. The slice is a new array, so the pushes below
  // leave the caller's list alone.
  const names = codes.slice(0, 2).map((code) => content.getString(runtimeKey(`${TEXTS}.language.${code}`), code));
  // Zero for one or two codes, and then nothing is added.
  const rest = codes.length - names.length;
  if (rest === 1) names.push(`+1 ${content.getString(`${TEXTS}.language.other`, 'other')}`);
  if (rest > 1) names.push(`+${rest} ${content.getString(`${TEXTS}.language.others`, 'others')}`);
  return content.getString(`${TEXTS}.languages.prefix`, 'Languages spoken: ') + names.join(', ');
}
