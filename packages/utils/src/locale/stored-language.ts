import { keyValueStore } from '#/platform/src/key-value-store';
import { createLogger } from '#/utils/src/logging/create-logger';

const logger = createLogger('utils/src/locale/stored-language');

export const LANGUAGE = '@drelm/language';

/** What the member chose; every start and every request reads it. */
export interface StoredLanguage {
  locale?: string;
  gender?: 'male' | 'female';
}

export async function getStoredLanguage(): Promise<StoredLanguage | null> {
  const text = await keyValueStore.getItem(LANGUAGE);
  if (!text) return null;
  try {
    const { locale, gender }: Record<string, unknown> = JSON.parse(text);
    return {
      ...(typeof locale === 'string' && { locale }),
      ...((gender === 'male' || gender === 'female') && { gender }),
    };
  } catch (error) {
    logger.warn('The stored language is damaged', error);
    return null;
  }
}

export function setStoredLanguage(language: StoredLanguage): Promise<void> {
  return keyValueStore.setItem(LANGUAGE, JSON.stringify(language));
}
