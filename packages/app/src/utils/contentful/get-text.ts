import type { Content, ContentContext, ContentVariables } from '#/services/src/contracts/content';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { TextType } from './content-index';
import { drelmContentful } from './content-store';
import { templateOf } from './template';

export const getAppString_UNSAFE = textsOf('appStrings');
export const getLongAppString_UNSAFE = textsOf('longAppStrings');

/**
 * Finds the text of a key, or fills the default. While the app acts for a child, the words for a child come first, and
 * the child's name fills its placeholder; a caller's own context and variables count before both.
 */
function textsOf(type: TextType): Content['getString'] {
  function getText(key: string, defaultText: string, variables?: ContentVariables, context?: ContentContext): string;
  function getText(
    key: string,
    defaultText?: string,
    variables?: ContentVariables,
    context?: ContentContext,
  ): string | undefined;
  function getText(key: string, defaultText?: string, variables?: ContentVariables, context?: ContentContext) {
    const { activeMember } = memberProvider;
    const child = activeMember?.is_main_member === false ? activeMember : undefined;
    const template = drelmContentful.content.getTemplate(type, key, context?.is_child ?? child !== undefined);
    if (template) return template.fill(variables, child?.name);
    return defaultText === undefined ? undefined : templateOf(defaultText).fill(variables, child?.name);
  }
  return getText;
}
