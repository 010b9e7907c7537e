/** "he" of "he-IL". */
export function getLang(locale: string | undefined): string {
  return locale?.split('-')[0] || 'en';
}
