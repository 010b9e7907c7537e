import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { createHOC, type DecoratorProps } from '#/decorators/src/create-hoc';
import { mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { Backdrop } from '../dialog/backdrop';
import { CloseButton } from '../dialog/close-button';
import { Dialog } from '../dialog/dialog';
import { useEntering } from '../dialog/use-entering';
import { KeyboardSpacer } from '../keyboard-spacer/keyboard-spacer';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { useWrapper } from './use-wrapper';

/** The route parameters of every screen in a drawer. */
export interface DrawerParams {
  enableBackdropPress?: boolean;
  showClose?: boolean;
  /** Called when the member closes the drawer, which then leaves if the caller has not seen to it. */
  onCancel?: () => void;
}

export interface WithDrawerProps extends DrawerParams {
  closeDrawer?: () => void;
  drawerTitle?: string;
  /** The content's own title names the drawer to a screen reader where there is no other. */
  title?: string;
}

export interface DrawerContentProps {
  title?: string;
  /** Closes the drawer without cancelling. */
  closeDrawer: () => void;
}

/** Shows a screen as a titled drawer at the bottom edge; the screen below stays visible. */
export function withDrawer<Props extends DrawerContentProps>(component: ComponentType<Props>) {
  return mapFrameParamsToProps(['enableBackdropPress', 'showClose', 'onCancel'])(
    createHOC(WithDrawer, component, 'withDrawer'),
  );
}

function WithDrawer({
  inner: Inner,
  settings: _,
  enableBackdropPress = true,
  showClose = true,
  onCancel,
  closeDrawer,
  drawerTitle,
  title,
  ...props
}: DecoratorProps<DrawerContentProps> & WithDrawerProps) {
  const theme = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { cancel, handleBackdropPress, handleCloseDrawer } = useWrapper({
    enableBackdropPress,
    // A drawer without a cross and a backdrop to press must be answered.
    enableBackPress: showClose || enableBackdropPress,
    onCancel,
    closeDrawer,
  });

  return (
    <View style={styles.screen}>
      <Backdrop opacity={0} onPress={handleBackdropPress} />
      <Dialog
        label={drawerTitle ?? title}
        style={[
          styles.drawer,
          { paddingBottom: bottom, backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) },
          useEntering('rise'),
        ]}
      >
        <View style={styles.header}>
          <Text
            typo={Typography.H6AppBarTitle}
            color={Color.TextSecondary}
            numberOfLines={1}
            ellipsizeMode="tail"
            style={styles.title}
          >
            {drawerTitle}
          </Text>
          {showClose && <CloseButton type={ButtonType.Footerheader} testID="close_drawer_button" onPress={cancel} />}
        </View>
        <Inner {...props} title={title} closeDrawer={handleCloseDrawer} />
      </Dialog>
      <KeyboardSpacer topSpacing={-bottom} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  drawer: {
    flexShrink: 1,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    shadowColor: 'black',
    shadowOpacity: 0.16,
    shadowRadius: 24,
    shadowOffset: { width: 0, height: -4 },
    elevation: 16,
  },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 15,
    paddingHorizontal: 20,
    paddingBottom: 10,
  },
  title: { flexShrink: 1, marginTop: 10 },
});
