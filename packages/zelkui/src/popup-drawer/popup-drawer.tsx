import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Button } from '../button/button';
import { Color } from '../color';
import { type DrawerContentProps, withDrawer } from '../decorators/with-drawer';
import { Markdown } from '../markdown/markdown';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';

export interface PopupDrawerProps extends DrawerContentProps {
  title?: string;
  body?: string;
  children?: ReactNode;
  submitTitle?: string;
  /** Gets the function that closes the drawer; without a call of it the drawer stays. */
  onSubmit?: (closeDrawer: () => void) => void;
  submitTestID?: string;
  disabled?: boolean;
  withTopBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

function DrawerContent({
  title,
  body,
  children,
  submitTitle,
  onSubmit,
  submitTestID,
  disabled = false,
  withTopBorder = false,
  style,
  contentContainerStyle,
  closeDrawer,
}: PopupDrawerProps) {
  const theme = useTheme();
  const { height } = useWindowDimensions();
  const border = { borderTopWidth: 1, borderColor: colorFromTheme(theme, Color.Gray80), marginTop: 10 };

  return (
    <View style={[styles.box, { maxHeight: 0.8 * height }, withTopBorder && border]}>
      <ScrollView
        testID="popup_drawer_scroll"
        style={[styles.scroller, style]}
        contentContainerStyle={contentContainerStyle}
      >
        {!!title?.trim() && <Text style={styles.title}>{title}</Text>}
        {children}
        <Markdown>{body}</Markdown>
      </ScrollView>
      {!!submitTitle && (
        <Button disabled={disabled} testID={submitTestID} style={styles.submit} onPress={() => onSubmit?.(closeDrawer)}>
          {submitTitle}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexShrink: 1, padding: 20 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  title: { marginBottom: 10 },
  submit: { marginTop: 25, alignSelf: 'center', minWidth: 160, minHeight: 44 },
});

/** A drawer with a text, the caller's own elements and one button; also the screen of "popup_drawer". */
export const PopupDrawer = mapNavigationToProps(Routes.PopupDrawer, [
  'title',
  'body',
  'submitTitle',
  'onSubmit',
  'submitTestID',
  'withTopBorder',
])(withDrawer(DrawerContent));
