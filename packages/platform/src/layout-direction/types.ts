import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LayoutDirection {
  isRTL(): boolean;
  /** Takes effect on the next start of the script on phones, at once in a browser. */
  setRTL(isRTL: boolean): void;
  /** Has screen readers read a browser's page with this language's voice. Phones hold the voice to be the reader's own choice. */
  setLanguage(locale: string): void;
  reloadApp(): void;
}

/** `LayoutDirectionRoot` wraps the whole app: a browser lays out nothing by itself the way the phone's setting says. */
export interface LayoutDirectionRootProps {
  children: ReactNode;
}

/** `LeftToRight` holds what is read from the left in every language: phone numbers, codes. */
export interface LeftToRightProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
