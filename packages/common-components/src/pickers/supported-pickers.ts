import type { ComponentType } from 'react';

/** Drawn by the picker screen; whatever else a picker needs, it takes from that screen's parameters. */
export interface PickerProps {
  closeDrawer: () => void;
}

let supportedPickers: Partial<Record<string, ComponentType<PickerProps>>> = {};

/** By the names that callers give the picker screen, those of `PickerType` above all. */
export function setSupportedPickers(pickers: Record<string, ComponentType<PickerProps>>): void {
  supportedPickers = pickers;
}

export const getSupportedPicker = (name: string) => supportedPickers[name];
