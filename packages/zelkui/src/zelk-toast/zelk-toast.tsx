import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { useAnnouncement } from '../accessibility/use-announcement';
import { Color } from '../color';
import { MovingView } from '../moving-view/moving-view';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';

type ToastVariant = 'success' | 'error';

interface ZelkToastProps {
  message?: string;
  variant?: ToastVariant;
  /** Called once the toast has gone; the caller then stops drawing it. */
  onDismiss?: () => void;
  /** The screen reported for each variant; none for one that is missing. */
  analyticsScreenName?: Partial<Record<ToastVariant, string>>;
}

const DURATION = 2000;

/** Half a second up, a second to read, half a second down. */
const passing = {
  from: { opacity: 0, transform: [{ translateY: 100 }] },
  '25%': { opacity: 1, transform: [{ translateY: 0 }] },
  '75%': { opacity: 1, transform: [{ translateY: 0 }] },
  to: { opacity: 0, transform: [{ translateY: 100 }] },
} as const;

/** A short message at the bottom edge of its parent. */
export function ZelkToast({ message, variant = 'success', onDismiss, analyticsScreenName }: ZelkToastProps) {
  const theme = useTheme();

  const report = useEvent(() => {
    const screen = analyticsScreenName ? analyticsScreenName[variant] : ScreenViewTargets.ZELK_TOAST;
    if (screen) void Container.getInstance(Ids.Analytics).trackScreenView(screen);
  });
  const dismiss = useEvent(() => onDismiss?.());
  useEffect(() => {
    report();
    const end = setTimeout(() => dismiss(), DURATION);
    return () => clearTimeout(end);
  }, []);
  // It is gone before a screen reader gets to it.
  useAnnouncement(message);

  return (
    <MovingView
      role="alert"
      style={[
        styles.toast,
        {
          backgroundColor: colorFromTheme(theme, Color.VensaToastErrorBackground),
          animationName: passing,
          animationDuration: `${DURATION}ms`,
          animationFillMode: 'both',
        },
      ]}
    >
      <Text
        typo={Typography.BodyMobile}
        color={variant === 'error' ? Color.VensaToastTextError : Color.VensaToastTextSuccess}
        style={styles.message}
      >
        {message}
      </Text>
    </MovingView>
  );
}

const styles = StyleSheet.create({
  toast: { position: 'absolute', bottom: 16, width: '100%', borderRadius: 6 },
  message: { marginHorizontal: 16, paddingVertical: 24 },
});
