import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { createHOC, type DecoratorProps } from '#/decorators/src/create-hoc';
import { mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { Backdrop } from '../dialog/backdrop';
import { CloseButton } from '../dialog/close-button';
import { Dialog } from '../dialog/dialog';
import { useEntering } from '../dialog/use-entering';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { useWrapper } from './use-wrapper';

export interface PopupProps {
  enableBackdropPress?: boolean;
  /** False for a popup that must be answered: hardware back does nothing. */
  enableBackPress?: boolean;
  showClose?: boolean;
  closeDrawer?: () => void;
  transparent?: boolean;
  isFullScreen?: boolean;
  shouldCoverStatusBar?: boolean;
  componentProps?: { showPopupTitle?: boolean; popupTitle?: string };
}

interface PopupContentProps {
  /** Closes the popup, as its close button does. */
  closeDrawer: () => void;
}

/** Shows a screen in a drawer that rises over the darkened screen below. */
export function withPopup<Props extends PopupContentProps>(component: ComponentType<Props>) {
  return mapFrameParamsToProps([
    'enableBackdropPress',
    'enableBackPress',
    'showClose',
    'closeDrawer',
    'transparent',
    'isFullScreen',
    'shouldCoverStatusBar',
  ])(createHOC(WithPopup, component, 'withPopup'));
}

function WithPopup({
  inner: Inner,
  settings: _,
  enableBackdropPress = true,
  enableBackPress = true,
  showClose = true,
  closeDrawer,
  transparent = false,
  isFullScreen = false,
  shouldCoverStatusBar = false,
  ...props
}: DecoratorProps<PopupContentProps> & PopupProps) {
  const theme = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { cancel, handleBackdropPress } = useWrapper({ enableBackdropPress, enableBackPress, closeDrawer });
  const title = props.componentProps?.showPopupTitle ? props.componentProps.popupTitle : undefined;

  return (
    <View style={styles.screen}>
      <Backdrop opacity={0.4} onPress={handleBackdropPress} />
      <Dialog
        label={props.componentProps?.popupTitle}
        style={[
          styles.drawer,
          {
            marginTop: shouldCoverStatusBar ? 0 : 70,
            marginHorizontal: isFullScreen ? 0 : 15,
            paddingBottom: bottom,
            backgroundColor: transparent ? undefined : colorFromTheme(theme, Color.SurfaceDim),
          },
          isFullScreen && shouldCoverStatusBar && styles.edgeToEdge,
          useEntering('rise'),
        ]}
      >
        <View style={[styles.header, !isFullScreen && styles.spacedHeader]}>
          {title !== undefined && (
            <Text typo={Typography.SystemMedium} color={Color.TextGeneral} style={styles.title}>
              {title}
            </Text>
          )}
          {showClose && (
            <CloseButton
              type={ButtonType.Footerheader}
              testID="close_popup"
              accessibilityLabel={Container.getInstance(Ids.Content).getString('common.close.popup')}
              onPress={cancel}
            />
          )}
        </View>
        <Inner {...props} closeDrawer={cancel} />
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  drawer: { flexShrink: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
  edgeToEdge: { borderTopLeftRadius: 0, borderTopRightRadius: 0, paddingBottom: 0 },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingHorizontal: 20,
    zIndex: 5,
  },
  spacedHeader: { paddingTop: 20 },
  title: { flexShrink: 1 },
});
