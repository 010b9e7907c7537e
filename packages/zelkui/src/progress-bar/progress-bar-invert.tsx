import { View, type ViewProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { progressProps } from './progress-props';

interface BarProps extends ViewProps {
  progress?: number;
  color?: string;
}

/** For dark ground, in a colour of the caller's. */
export function ProgressBarWideInvert(props: BarProps) {
  return <Bar {...props} height={6} />;
}

export function ProgressBarNarrowInvert(props: BarProps) {
  const theme = useTheme();
  return <Bar {...props} color={colorFromTheme(theme, Color.BackgroundNotChat)} height={4} />;
}

function Bar({ progress = 0, color, height, style, ...rest }: BarProps & { height: number }) {
  return (
    <View
      {...progressProps(progress)}
      style={[{ height, borderRadius: height / 2, overflow: 'hidden' }, style]}
      {...rest}
    >
      <View style={{ width: `${progress * 100}%`, height, backgroundColor: color }} />
    </View>
  );
}
