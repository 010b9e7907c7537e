export const LOCALES = {
  HEBREW: 'he-IL',
  ENGLISH: 'en-US',
  SPANISH: 'es-US',
  ENGLISH_INDONESIA: 'en-ID',
  INDONESIAN: 'id-ID',
  PORTUGUESE: 'pt-BR',
  MEXICAN_SPANISH: 'es-MX',
  HONDURAS_SPANISH: 'es-HN',
  GUATEMALA_SPANISH: 'es-GT',
} as const;

export type Locale = (typeof LOCALES)[keyof typeof LOCALES];

export const LanguageCode = { Spanish: LOCALES.SPANISH, English: LOCALES.ENGLISH } as const;

export type LanguageCode = (typeof LanguageCode)[keyof typeof LanguageCode];
