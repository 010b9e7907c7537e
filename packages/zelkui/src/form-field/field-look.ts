import { createContext } from 'react';
import type { ColorName } from '../color';

interface Look {
  /** The field draws the box around its input, which then needs no line of its own. */
  isOutlined: boolean;
  /** Of the field's status, for inputs that draw their box themselves. */
  statusColor?: ColorName;
}

/** What a `FormField` tells the input inside it, however deep it stands. */
export const FieldLook = createContext<Look>({ isOutlined: false });
