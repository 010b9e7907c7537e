/** A result of a typed search. Its list may give it further fields, which reach whoever opened the search. */
export interface SearchItem {
  /** Absent from a text that the member typed in place of a result. */
  code?: string;
  /** A text, or a title followed by hints. */
  name?: string | string[];
  subtitle?: string;
  type?: string;
  iconURL?: string;
}

export function titleOf(name: SearchItem['name']): string {
  return (Array.isArray(name) ? name[0] : name) ?? '';
}
