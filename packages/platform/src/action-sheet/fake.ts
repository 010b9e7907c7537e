import type { ActionSheet } from './types';

export const fakeActionSheet = {
  /** Of the sheet that is open, if any. */
  options: [] as string[],
  cancelIndex: -1,
  onChoose: (_index: number): void => {},
  press(text: string) {
    const index = fakeActionSheet.options.indexOf(text);
    if (index < 0) throw new Error(`No open action sheet has an option "${text}"`);
    fakeActionSheet.options = [];
    fakeActionSheet.onChoose(index);
  },
};

export const actionSheet: ActionSheet = {
  show(options, cancelIndex, onChoose) {
    Object.assign(fakeActionSheet, { options, cancelIndex, onChoose });
  },
};
