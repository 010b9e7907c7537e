import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('utils/src/text/matches-pattern');

/** For patterns from the content, where anybody may have mistyped them. Capitals don't count. */
export function matchesPattern(text: string, pattern: string): boolean {
  try {
    return new RegExp(pattern, 'i').test(text);
  } catch (error) {
    log.warn('The content holds an invalid pattern', error);
    return false;
  }
}
