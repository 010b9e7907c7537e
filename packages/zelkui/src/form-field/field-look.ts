import { createContext, type RefObject } from 'react';
import type { ColorName } from '../color';

/** What can be done to an input from outside. */
export interface FieldInput {
  focus(): void;
}

interface Look {
  /** The field draws the box around its input, which then needs no line of its own. */
  isOutlined: boolean;
  /** Of the field's status, for inputs that draw their box themselves. */
  statusColor?: ColorName;
  /** Holds the input once it is drawn. */
  input?: RefObject<FieldInput | null>;
}

/** What a `FormField` tells the input inside it, however deep it stands. */
export const FieldLook = createContext<Look>({ isOutlined: false });
