import { askToAccept } from './ask-to-accept';
import type { TosPopupProps } from './tos-popup';

export interface Disclaimer extends Omit<TosPopupProps, 'onSubmit'> {
  body: string;
  submitTitle: string;
  /** In analytics. */
  name: string;
}

/** Shows a disclaimer, every time, and gives whether the member accepted it. */
export function handleDisclaimer({ name, ...terms }: Disclaimer): Promise<boolean> {
  return askToAccept({ ...terms, screenName: name, approveName: `${name}_approve`, closesOnAccept: true });
}
