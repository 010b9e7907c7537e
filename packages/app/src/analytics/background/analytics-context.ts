import type { ContextType } from '#/services/src/enumerations/context-types';

let current: ContextType | undefined;

/** Without a context the present one stays. */
export function setContext(context: ContextType | undefined): void {
  if (context) current = context;
}

/** The area of the app that the member is in; absent until a screen has told. */
export function getContext(): ContextType | undefined {
  return current;
}

export function isContext(context: ContextType): boolean {
  return context === current;
}
