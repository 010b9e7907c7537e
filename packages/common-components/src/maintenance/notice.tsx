import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { getLogo } from '#/zelkui/src/icon/get-logo';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { barStyleOn } from '../screen/bar-style-on';

/** A full screen that stops the work with the app and says why. */
export function Notice({ style, children, ...rest }: ViewProps & { children: ReactNode }) {
  const theme = useTheme();
  const ground = colorFromTheme(theme, Color.BackgroundChat);
  return (
    <View style={[styles.notice, { backgroundColor: ground }, style]} {...rest}>
      <StatusBar barStyle={barStyleOn(ground)} />
      <View style={styles.top}>
        <Icon name={getLogo(isNoticeLight() ? 'zelkLogo' : 'zelkLogoHeader')} style={styles.logo} />
      </View>
      {children}
    </View>
  );
}

export function NoticeText(props: TextProps) {
  return (
    <Text
      typo={Typography.SystemMedium}
      color={isNoticeLight() ? Color.TextGeneral : Color.TextOverChat}
      align="center"
      {...props}
    />
  );
}

export const isNoticeLight = (): boolean => getEditionLook().hasLightNotices;

const styles = StyleSheet.create({
  notice: { flex: 1, paddingHorizontal: 30 },
  top: { flex: 1, maxHeight: 280, alignItems: 'center', justifyContent: 'center' },
  logo: { height: 48 },
});
