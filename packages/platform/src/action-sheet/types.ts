/** The system's list of choices at the lower edge of an iPhone's screen. */
export interface ActionSheet {
  /** One of the options ends it without a choice; `onChoose` gets the index of whichever is pressed. */
  show(options: string[], cancelIndex: number, onChoose: (index: number) => void): void;
}
