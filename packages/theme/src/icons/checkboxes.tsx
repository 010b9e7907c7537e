/*
 * Draws checkboxes as vector pictures and wraps them as icon entries, one set for each colour
 * look. A set holds a square and a round box, each checked and empty, and editions can lay it over
 * the shared icons.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import type { IconEntry, IconTable, PictureProps } from './icon-entry';

interface Look {
  fill: string;
  outline: string;
}

interface CheckboxProps extends PictureProps, Look {
  radius: number;
  isChecked: boolean;
}

export const blueCheckboxes = checkboxes({ fill: '#006BE6', outline: '#5E676E' });
export const redCheckboxes = checkboxes({ fill: '#DC1E34', outline: '#68625C' });
export const blackCheckboxes = checkboxes({ fill: '#080808', outline: '#666666' });

/**
 * Radius 10.25 is half the box's side of 20.5 and makes it a full circle, while radius 4 only
 * rounds the corners.
 */
function checkboxes(look: Look) {
  return {
    checked_checkbox_square: entry({ ...look, radius: 4, isChecked: true }),
    checked: entry({ ...look, radius: 10.25, isChecked: true }),
    empty_checkbox_square: entry({ ...look, radius: 4, isChecked: false }),
    empty_checkbox: entry({ ...look, radius: 10.25, isChecked: false }),
  } satisfies IconTable;
}

/**
 * The caller's props are spread after the look, so a width or height reaches the Svg. A color does
 * not repaint the box, whose fill and outline come from the look.
 */
function entry(look: Omit<CheckboxProps, keyof PictureProps>): IconEntry {
  return { source: (props) => <Checkbox {...look} {...props} />, orientation: 'right', template: false };
}

/**
 * Half of the 1.5 stroke lies outside the box, so the drawing spans 1 to 23 of the 24 units and
 * its edge is not cut.
 */
function Checkbox({ fill, outline, radius, isChecked, ...rest }: CheckboxProps) {
  return (
    <Svg viewBox="0 0 24 24" {...rest}>
      <Rect
        x={1.75}
        y={1.75}
        width={20.5}
        height={20.5}
        rx={radius}
        fill={isChecked ? fill : '#FFFFFF'}
        stroke={isChecked ? fill : outline}
        strokeWidth={1.5}
      />
      {isChecked && (
        <Path
          d="m7.5 12.4 3 3 6-6.4"
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
}
