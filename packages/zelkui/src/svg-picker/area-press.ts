/** What a press tells the picker's owner. */
export interface AreaPress {
  id: string;
  /** In the layout for children: whether it was the area's label. */
  fromLabel?: boolean;
}
