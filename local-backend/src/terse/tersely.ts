import { isSpare, optionalFields } from './optional-fields';

/** Lists whose order says nothing. */
const UNORDERED = new Set(
  'entry contained Items labs active_doctors allergies medications medication_statements procedures family_histories'.split(
    ' ',
  ),
);

/** The app sends these back as they came, or looks names up in them. */
const SEALED =
  /^(action_payload|action|variables|values?|metadata|analytics_payload|context|content_context|data_by_key)$/;

/** "No" is not the same as silence. */
const SAYS_NO = /^(completed|show_zelk5c_footer|free_text_available|selfieCheckPassed)$/;

/** What a member has typed there is stored as the service writes it. */
const TYPED = /^(first_name|last_name|city|line1|line2|concept_free_text)$/;

const PICTURE = /^https?:\/\/[^/]+\/assets\/[^\s?]+$/;

let answers = 0;

/**
 * What a service may say in place of a full reply: spare fields are missing or empty texts, lists have another order,
 * pictures another address each time, and stored records fields that the app doesn't know.
 */
export function tersely(reply: unknown): unknown {
  answers += 1;
  return say(reply);
}

function say(value: unknown): unknown {
  if (typeof value === 'string') return PICTURE.test(value) ? `${value}?signature=${answers}` : value;
  if (Array.isArray(value)) return value.map(say);
  if (typeof value !== 'object' || value === null) return value;
  const said = Object.entries(value).flatMap(([field, part]): Array<[string, unknown]> => {
    if (isNothing(part) && optionalFields().has(field) && !SAYS_NO.test(field)) return [];
    if (isSpare(field)) return typeof part === 'string' && field.length % 2 ? [[field, '']] : [];
    if (SEALED.test(field) || (field === 'contentful' && isListedChat(value))) return [[field, part]];
    if (UNORDERED.has(field) && Array.isArray(part)) return [[field, part.map(say).reverse()]];
    if (TYPED.test(field) && typeof part === 'string') return [[field, capitalised(part)]];
    return [[field, say(part)]];
  });
  const isRecord = 'id' in value || '_id' in value;
  return Object.fromEntries(isRecord ? [...said, ['revision', answers]] : said);
}

const capitalised = (text: string) => text.trim().replace(/^\p{L}/u, (letter) => letter.toUpperCase());

/** Its title and its picture come together. */
const isListedChat = (record: object) => 'unread_messages' in record;

function isNothing(value: unknown): boolean {
  if (Array.isArray(value)) return !value.length;
  return value === undefined || value === null || value === false || value === '';
}
