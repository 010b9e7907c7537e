import { absentTexts } from './absent-texts';
import { isSpare, optionalFields } from './optional-fields';

/** Lists whose order says nothing. */
const UNORDERED = new Set(
  [
    'entry contained Items labs active_doctors members records archived prescriptions',
    'allergies medications medication_statements procedures family_histories',
  ].flatMap((names) => names.split(' ')),
);

/** The app sends these back as they came, or looks names up in them. */
const SEALED =
  /^(action_payload|action|variables|values?|metadata|analytics_payload|context|content_context|data_by_key)$/;

/** "No" is not the same as silence. */
const SAYS_NO = /^(completed|show_footer|show_zelk5c_footer|free_text_available|selfieCheckPassed)$/;

/** What a member has typed there is stored as the service writes it. */
const TYPED = /^(first_name|last_name|city|line1|line2|concept_free_text)$/;

/** An empty one would be another value. */
const CODE = /(id|type|source|stage|status|mode|key|effect|change)$/i;

const FILE = /^(https?:\/\/[^/]+\/(?:assets|zelk-uploads)\/[^\s?]+)(\?signature=\d+)?$/;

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
  if (typeof value === 'string') return value.replace(FILE, `$1?signature=${answers}`);
  if (Array.isArray(value)) return value.map(say);
  if (typeof value !== 'object' || value === null) return value;
  const said = Object.entries(value).flatMap(([field, part]): Array<[string, unknown]> => {
    if (isNothing(part) && optionalFields().has(field) && !SAYS_NO.test(field)) return [];
    if (field === 'data' && isQuestion(value)) return [[field, say(withTemplates(part))]];
    if (isSpare(field)) return typeof part === 'string' && field.length % 2 ? [[field, '']] : [];
    if (UNORDERED.has(field) && Array.isArray(part)) return [[field, part.map(say).reverse()]];
    if (isSealed(field, part) || (field === 'contentful' && isListedChat(value))) return [[field, part]];
    if (TYPED.test(field) && typeof part === 'string') return [[field, capitalised(part)]];
    return [[field, say(part)]];
  });
  said.push(...absentTexts(value).flatMap((name): Array<[string, string]> => (CODE.test(name) ? [] : [[name, '']])));
  const isRecord = 'id' in value || '_id' in value;
  return Object.fromEntries(isRecord ? [...said, ['revision', answers]] : said);
}

const capitalised = (text: string) => text.trim().replace(/^\p{L}/u, (letter) => letter.toUpperCase());

const isQuestion = (record: object) => 'type' in record && record.type === 'question';

/** What an option is called is either a text or the template for one. */
function withTemplates(data: unknown): unknown {
  const { options } = Object(data);
  if (!Array.isArray(options)) return data;
  const worded = options.map((option) =>
    typeof option.display === 'string' ? { ...option, display: { type: 'text', value: option.display } } : option,
  );
  return { ...Object(data), options: worded };
}

/** The conditions of an interview's results are a "value", too. */
function isSealed(field: string, part: unknown): boolean {
  return SEALED.test(field) && !(Array.isArray(part) && part.some((record) => 'prob' in Object(record)));
}

/** Its title and its picture come together. */
const isListedChat = (record: object) => 'unread_messages' in record;

function isNothing(value: unknown): boolean {
  if (Array.isArray(value)) return !value.length;
  return value === undefined || value === null || value === false || value === '';
}
