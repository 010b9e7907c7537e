import { Color, type ColorName } from '../color';

interface DecorationState {
  decorColor?: ColorName;
  decorWidth?: number;
  isFocused: boolean;
  multiline: boolean;
}

/** Colour and thickness of the frame or line that shows whether an input has the focus. */
export function decorationOf({ decorColor, decorWidth = 0, isFocused, multiline }: DecorationState) {
  const resting = multiline ? Color.TextAdmin : Color.GeneralSubtle;
  return {
    color: decorColor ?? (isFocused ? Color.GeneralAction : resting),
    width: decorWidth > 0 ? decorWidth : isFocused && !multiline ? 3 : 1,
  };
}
