import type { ContentContext, ContentVariables, ReadText, RuntimeKey } from '#/services/src/contracts/content';
import type { LongTextKey, TextKey } from '#/services/src/contracts/text-keys';
import type { TextType } from './content-index';
import { drelmContentful } from './content-store';
import { findChild } from './find-child';
import { templateOf } from './template';

export const getAppString_UNSAFE = textsOf<TextKey>('appStrings');
export const getLongAppString_UNSAFE = textsOf<LongTextKey>('longAppStrings');

/**
 * Finds the text of a key, or fills the default. Where it is about a child, the words for a child come first, and the
 * child's name fills its placeholder; a caller's own context and variables count before both.
 */
function textsOf<Key extends string>(type: TextType): ReadText<Key> {
  return <Default extends string | undefined>(
    key: Key | RuntimeKey,
    defaultText?: Default,
    variables?: ContentVariables,
    context?: ContentContext,
  ) => {
    const child = findChild(context);
    const template =
      drelmContentful.content.getTemplate(type, key, context?.is_child ?? child !== undefined) ??
      (defaultText === undefined ? undefined : templateOf(defaultText));
    return template ? template.fill(variables, child?.name) : (undefined as Default);
  };
}
