import type { ServerMessage } from '../chat';

/** The question on one feature of the health profile. The answer's `data` is `{ [code]: { [feature name]: choice } }`. */
export interface ProfileMessage extends ServerMessage<Record<string, Record<string, unknown> | undefined>> {
  contentful?: ProfileContent;
}

export type ProfileContent = {
  name?: string;
  iconURL?: string;
  prompt?: string;
  type?: string;
  options?: ProfileOption[];
};

export interface ProfileOption {
  shortCode?: string;
  displayValue?: string;
  /** Of yes and no, which share their `shortCode`. */
  value?: boolean;
}
