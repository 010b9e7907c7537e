/*
 * Gives the theme in styled components the app's own Theme type.
 */
import type { Theme } from './merge-theme';

/**
 * Merges into the library's interface and does not replace its other types.
 */
declare module 'styled-components/native' {
  export interface DefaultTheme extends Theme {}
}
