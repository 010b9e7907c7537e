/** "info_card", "info-card" and "info card" become "infoCard". */
export function toCamelCase(name: string): string {
  return name.replace(/[-_ ](.)/g, (_, letter: string) => letter.toUpperCase());
}
