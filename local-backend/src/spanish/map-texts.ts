import { SERVER_ID } from '#/wire/src/chat';

/** Codes, and the names of people: some are words, too. */
const KEPT = /^(type|question|(first|last|given|family|display)_?name)$/i;

/** Changes every text of a reply but those that somebody has written. Lists of values are sent back as they came. */
export function mapTexts(value: unknown, change: (text: string) => string, field = ''): unknown {
  if (typeof value === 'string') return KEPT.test(field) ? value : change(value);
  if (Array.isArray(value)) {
    const isSentBack = /^values?$/.test(field);
    return value.map((item) => (isSentBack && typeof item === 'string' ? item : mapTexts(item, change, field)));
  }
  if (typeof value !== 'object' || value === null || isTyped(value)) return value;
  // What stands beside its display is sent back, too.
  const isKept = (name: string, part: unknown) => name === 'value' && 'display' in value && typeof part === 'string';
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [name, isKept(name, part) ? part : mapTexts(part, change, name)]),
  );
}

function isTyped(record: object): boolean {
  const isMembers = 'sender_id' in record && record.sender_id !== SERVER_ID && !('provider_type' in record);
  return isMembers || 'isTyped' in record;
}
