type LowerCaseValues<Key extends string, Prefix extends string> = {
  readonly [K in Key]: `${Prefix}${Lowercase<K>}`;
};

/** A table whose values are its keys in lower case, so that a long table names everything once. */
export function lowerCaseValues<Key extends string>(keys: readonly Key[]): LowerCaseValues<Key, ''>;
export function lowerCaseValues<Key extends string, Prefix extends string>(
  keys: readonly Key[],
  prefix: Prefix,
): LowerCaseValues<Key, Prefix>;
export function lowerCaseValues(keys: readonly string[], prefix = ''): Record<string, string> {
  return Object.fromEntries(keys.map((key) => [key, prefix + key.toLowerCase()]));
}
