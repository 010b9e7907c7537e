import { createContext, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** The scroller of the page around a component. */
export const PageScroll = createContext<RefObject<ScrollView | null> | undefined>(undefined);
