/**
 * Names the two sides by the strings "left" and "right".
 */
export enum HorizontalPosition {
  LEFT = 'left',
  RIGHT = 'right',
}
