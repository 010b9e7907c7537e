/** The name of an area of the body. */
export interface BodyLabel {
  /** The area's code. */
  id: string;
  label: string;
  selected: boolean;
}
