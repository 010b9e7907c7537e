import { createContext } from 'react';

/** True inside a field that draws a box around its input, which then needs no line of its own. */
export const InOutline = createContext(false);
