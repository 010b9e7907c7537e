import type { Action } from '@reduxjs/toolkit';

/** Makes the actions of one type; reducers and workers recognise them by it. */
export interface ActionCreator<Type extends string, Args extends unknown[], Fields extends object> {
  (...args: Args): { type: Type } & Fields;
  type: Type;
  match(action: Action): action is { type: Type } & Fields;
}

/** `fields` gives what the action carries beside its type, as a rule its `payload`. */
export function defineAction<Type extends string, Args extends unknown[], Fields extends object>(
  type: Type,
  fields: (...args: Args) => Fields,
): ActionCreator<Type, Args, Fields> {
  return Object.assign((...args: Args) => ({ type, ...fields(...args) }), {
    type,
    match: (action: Action): action is { type: Type } & Fields => action.type === type,
  });
}
