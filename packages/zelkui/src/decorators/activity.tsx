import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { say } from '../accessibility/say';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';

/** Screen readers say nothing of a wait that is over sooner. */
const LASTING = 1500;

interface ActivityProps extends ActivityIndicatorProps {
  opaque?: boolean;
  children?: ReactNode;
}

/** Covers what it stands beside, which takes no presses meanwhile. */
export function Activity({ opaque = false, style, children, ...spinner }: ActivityProps) {
  const theme = useTheme();
  const label = Container.getInstance(Ids.Content).getString('common.loading');
  useEffect(() => {
    const timer = setTimeout(say, LASTING, label);
    return () => clearTimeout(timer);
  }, [label]);
  return (
    <View testID="activity" aria-busy style={[StyleSheet.absoluteFill, styles.layer]}>
      <View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: colorFromTheme(theme, Color.BackgroundChat, opaque ? 1 : 0.5) },
          style,
        ]}
      />
      {/* The ground below is dark in one edition and white in another; on a card of its own the spinner shows on both. */}
      <View style={[styles.card, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}>
        <ActivityIndicator
          accessibilityLabel={label}
          size="large"
          color={colorFromTheme(theme, Color.BrandPrimary)}
          {...spinner}
        />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', zIndex: 10, elevation: 10 },
  card: { alignItems: 'center', gap: 10, padding: 20, margin: 20, borderRadius: 16 },
});
