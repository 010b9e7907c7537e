import type { ContentVariables } from '../contracts/content';
import { Ids } from '../ids';
import { provideService } from './provide-service';

/**
 * Registers, for a test, a content service that holds these texts by key, long ones too. For any other key it gives
 * the caller's default text, else the key.
 */
export function provideContent(texts: Record<string, string> = {}, locale = 'en-US') {
  const getString = (key: string, defaultText?: string, variables: ContentVariables = {}) =>
    (texts[key] ?? defaultText ?? key).replace(/{{(\w+)}}/g, (_, name: string) => String(variables[name] ?? ''));
  return provideService(Ids.Content, {
    locale,
    gender: 'male',
    getString,
    getLongString: getString,
    formatStringEx: (text) =>
      typeof text === 'object' ? getString(String(text.value), text.defaultValue, text.variables) : text,
    getField: ({
      code,
      defaultValue,
      variables,
    }: {
      code: string;
      defaultValue?: string;
      variables?: ContentVariables;
    }) => getString(code, defaultValue, variables),
  });
}
