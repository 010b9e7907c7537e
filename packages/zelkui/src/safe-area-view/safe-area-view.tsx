import { StatusBar, type StatusBarStyle } from 'react-native';
import { SafeAreaView as PlatformSafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import type { ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';

interface Props extends SafeAreaViewProps {
  barStyle?: StatusBarStyle;
  backgroundColor?: ColorName;
}

/** Keeps its content clear of notches and of the system's bars. */
export function SafeAreaView({ barStyle, backgroundColor, style, ...rest }: Props) {
  const theme = useTheme();
  return (
    <>
      {barStyle && <StatusBar barStyle={barStyle} />}
      <PlatformSafeAreaView
        style={[{ flex: 1, backgroundColor: colorFromTheme(theme, backgroundColor) }, style]}
        {...rest}
      />
    </>
  );
}
