import type { ReactNode } from 'react';
import { StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { barStyleOn } from './bar-style-on';

export interface ScreenHeaderProps {
  invert: boolean;
  showBack: boolean;
  /** Leaves the screen. */
  onBackPress: () => void;
}

export interface ScreenProps {
  /** The light look, for screens that are no chat. */
  invert?: boolean;
  showBack?: boolean;
  /** Without one, a screen with `showBack` gets a plain header. */
  renderHeader?: (props: ScreenHeaderProps) => ReactNode;
  renderFooter?: () => ReactNode;
  backgroundColor?: ColorName;
  /** Behind the system's bars; the background where they are left out. */
  topMarginColor?: ColorName;
  bottomMarginColor?: ColorName;
  /** Without one, whichever can be read on the colour behind the status bar. */
  barStyle?: StatusBarStyle;
  /** False lets the content reach the top edge. */
  forceInsetTop?: boolean;
  /** False lets the content reach the bottom edge, as `showBottomSafeArea` does. */
  forceInsetBottom?: boolean;
  showBottomSafeArea?: boolean;
  testID?: string;
  children?: ReactNode;
}

/** The frame of a screen: header, content and footer between the system's bars. */
export function Screen({
  invert = false,
  showBack = false,
  renderHeader = showBack ? renderPlainHeader : undefined,
  renderFooter,
  backgroundColor = invert ? Color.BackgroundNotChat : Color.BackgroundChat,
  topMarginColor = backgroundColor,
  bottomMarginColor = backgroundColor,
  barStyle,
  forceInsetTop = true,
  forceInsetBottom = true,
  showBottomSafeArea = true,
  testID,
  children,
}: ScreenProps) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  const onBackPress = useLeaveOwnRoute();
  const top = colorFromTheme(theme, topMarginColor);
  const bottom = colorFromTheme(theme, bottomMarginColor);

  return (
    <View testID={testID} style={[styles.fill, { backgroundColor: colorFromTheme(theme, backgroundColor) }]}>
      <StatusBar barStyle={barStyle ?? barStyleOn(top)} />
      {forceInsetTop && <View style={{ height: insets.top, backgroundColor: top }} />}
      {renderHeader?.({ invert, showBack, onBackPress })}
      <View style={styles.fill}>{children}</View>
      {renderFooter?.()}
      {forceInsetBottom && showBottomSafeArea && <View style={{ height: insets.bottom, backgroundColor: bottom }} />}
    </View>
  );
}

function renderPlainHeader({ onBackPress, ...props }: ScreenHeaderProps) {
  return <Header onLeftIconPress={onBackPress} {...props} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
