import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { getLogo } from '#/zelkui/src/icon/get-logo';
import { Color } from '../color';
import { Icon } from '../icon/icon';
import { colorFromTheme } from '../style/color-from-theme';
import type { VectorIconProps } from './vector-icon';

/** The edition's mark as the face of its interviewer. */
export function BrandAvatar({ size = 48, width = size, height = size, style, ...rest }: VectorIconProps) {
  const theme = useTheme();
  return (
    <View
      style={[styles.box, { width, height, backgroundColor: colorFromTheme(theme, Color.ChatZelkBubble) }, style]}
      {...rest}
    >
      <Icon name={getLogo('ZelkLogoNotifier')} style={styles.mark} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  mark: { width: '58%', height: '58%' },
});
