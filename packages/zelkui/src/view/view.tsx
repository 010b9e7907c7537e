import type { ComponentPropsWithRef } from 'react';
import { View as PlatformView, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';

type LayoutValue =
  | 'flex'
  | 'flexDirection'
  | 'justifyContent'
  | 'alignItems'
  | 'width'
  | 'height'
  | 'padding'
  | 'paddingBottom'
  | 'borderWidth'
  | 'borderRadius'
  | 'borderBottomStartRadius'
  | 'borderBottomEndRadius';

export interface ViewProps extends ComponentPropsWithRef<typeof PlatformView>, Pick<ViewStyle, LayoutValue> {
  backgroundColor?: ColorName;
}

/** The platform's view, with layout and a colour of the theme as properties. */
export function View({
  backgroundColor,
  flex,
  flexDirection,
  justifyContent,
  alignItems,
  width,
  height,
  padding,
  paddingBottom,
  borderWidth,
  borderRadius,
  borderBottomStartRadius,
  borderBottomEndRadius,
  style,
  ...rest
}: ViewProps) {
  const theme = useTheme();
  const layout = {
    flex,
    flexDirection,
    justifyContent,
    alignItems,
    width,
    height,
    padding,
    paddingBottom,
    borderWidth,
    borderRadius,
    borderBottomStartRadius,
    borderBottomEndRadius,
    backgroundColor: colorFromTheme(theme, backgroundColor),
  };
  return <PlatformView style={[layout, style]} {...rest} />;
}
