import { IntentType, type SelectedIntent } from '#/wire/src/search';

/** The reasons of a visit, as the chat that prepares it takes them; nothing when they can't be read. */
export function readIntakeIntents(json: string | undefined): SelectedIntent[] | undefined {
  try {
    const intents: unknown = JSON.parse(json ?? '');
    if (!Array.isArray(intents)) return undefined;
    return intents.map(({ id_v2, ...intent }) => ({ type: IntentType.Intent, ...intent, id: Number(id_v2) }));
  } catch {
    // The parser's error would quote health data.
    return undefined;
  }
}
