import { noneOfTheAboveOptionsIds } from '#/wire/src/chat';
import type { NoneOption, SubmitTexts } from '#/wire/src/messages/question';
import { ChatStrings } from '../../../utils/chat-strings';
import { resolveAppString } from '../question-options';

export const MAX_NUM_OF_OPTIONS_FOR_SINGLE = 6;
export const MAX_NUM_OF_OPTIONS_FOR_MULTI = 5;

/** How an empty multiple choice was submitted, where there are two ways. The answer carries it as its value. */
export const FooterButtonsActionType = { NONE: 'other', SKIP: 'skip' } as const;
export type FooterButtonsActionType = (typeof FooterButtonsActionType)[keyof typeof FooterButtonsActionType];

/** Whether the options are too many for the input area, and go into a popup. */
export function isSuper(count: number, isSingleSelection: boolean): boolean {
  return count > (isSingleSelection ? MAX_NUM_OF_OPTIONS_FOR_SINGLE : MAX_NUM_OF_OPTIONS_FOR_MULTI);
}

export function getButtonText(
  selected: unknown[],
  lastButton: SubmitTexts<string> | undefined,
  noneOption: NoneOption | undefined,
  hasToChoose = false,
): string {
  const done = lastButton?.done || ChatStrings.DONE;
  if (selected.length > 0) return done;
  return lastButton?.none || (hasToChoose ? done : getNoneText(noneOption));
}

export function getNoneText(noneOption: NoneOption | undefined): string {
  return noneOption?.display ? resolveAppString(noneOption.display.value) : ChatStrings.NONE_OF_THE_ABOVE;
}

/** "None of the above" excludes every other option, and any other option drops it. */
export function changeSelection<Value>(before: Value[], after: Value[]): Value[] {
  const isNone = (value: Value) => typeof value === 'string' && noneOfTheAboveOptionsIds.includes(value);
  const added = after.filter((value) => !before.includes(value));
  return added.some(isNone) ? added : after.filter((value) => !isNone(value));
}
