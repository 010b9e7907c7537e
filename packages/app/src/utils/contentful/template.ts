import Mustache from 'mustache';
import type { ContentVariables } from '#/services/src/contracts/content';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/utils/contentful/template');
const MOST_KEPT = 5000;
/** Filled without being asked for: the family member that the app acts for. */
const MEMBER_NAME = 'dependent_member_name';

/** A parsed text with placeholders in Mustache's syntax. Texts are no HTML: O'Brien stays O'Brien. */
export class Template {
  private readonly tokens: string[][];
  /** Literal texts and, between each two, the name of a variable; absent when the text holds more than that. */
  private readonly parts: string[] | undefined;

  constructor(private readonly text: string) {
    this.tokens = parse(text);
    this.parts = splitAtNames(this.tokens);
  }

  /** Every label of every screen passes here. */
  fill(variables?: ContentVariables, memberName?: string): string {
    const { parts } = this;
    if (!parts) return this.render(variables, memberName);
    let filled = parts[0] ?? '';
    for (let index = 1; index < parts.length; index += 2) {
      const name = parts[index] ?? '';
      filled += variables?.[name] ?? (name === MEMBER_NAME ? memberName : undefined) ?? '';
      filled += parts[index + 1];
    }
    return filled;
  }

  private render(variables?: ContentVariables, memberName?: string): string {
    const context = new Mustache.Context({ [MEMBER_NAME]: memberName, ...variables });
    return writer.renderTokens(this.tokens, context, undefined, this.text, { escape: String });
  }
}

const writer = new Mustache.Writer();

/** A text that is no valid template is shown as it stands. */
function parse(text: string): string[][] {
  try {
    return writer.parse(text);
  } catch (error) {
    log.warn('A text is no valid template', error);
    return [['text', text]];
  } finally {
    // Whoever holds the template holds its tokens; the writer would keep those of every text that a server ever sent.
    writer.clearCache();
  }
}

function splitAtNames(tokens: string[][]): string[] | undefined {
  const parts = [''];
  for (const [kind, value = ''] of tokens) {
    if (kind === 'text') parts[parts.length - 1] += value;
    else if ((kind === 'name' || kind === '&') && !value.includes('.')) parts.push(value, '');
    else return undefined;
  }
  return parts;
}

const kept = new Map<string, Template>();

/** For texts that no content entry holds: the defaults in the code, and what servers write. */
export function templateOf(text: string): Template {
  let template = kept.get(text);
  if (!template) {
    if (kept.size >= MOST_KEPT) kept.clear();
    template = new Template(text);
    kept.set(text, template);
  }
  return template;
}
