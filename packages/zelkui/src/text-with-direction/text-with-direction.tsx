import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { PlatformText } from '../text/platform-text';
import { markDirection } from './mark-direction';

interface TextWithDirectionProps {
  children?: string;
  TextComponent?: ComponentType<{ children?: ReactNode; style?: StyleProp<TextStyle> }>;
  style?: StyleProp<TextStyle>;
}

/** A text that reads in the layout's direction. */
export function TextWithDirection({ children = '', TextComponent = PlatformText, style }: TextWithDirectionProps) {
  return <TextComponent style={style}>{markDirection(children)}</TextComponent>;
}
