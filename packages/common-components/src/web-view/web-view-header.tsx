/*
 * Draws the header over a web page in the look that the edition asks for. `getEditionLook` and
 * `invert` together decide whether the bar is light, and that decides the colour of what stands at
 * its end. `rightSide` fills that end, and its result is spread into the header's props next to
 * the back button's. The brand look then gets its own ground and a centred logo, the others the
 * app logo.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { ld } from '#/utils/src/feature-flags/ld';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import type { HeaderProps } from '#/zelkui/src/header/header-props';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { ShareButton } from './share-button';
import type { SharedDocument } from './share-document';

/** What stands at the header's end, or draws it in the colour that can be read there. */
export type RightOfHeader = ReactNode | ((color: ColorName) => ReactNode);

interface WebViewHeaderProps {
  /**
   * Counts where the edition's bar is "as-asked"; a "white" bar is light and a "brand" bar dark
   * whatever it says.
   */
  invert: boolean;
  leftIconName?: IconName;
  onBackPress: () => void;
  /**
   * Reachable from the header when neither `document` nor `right` is given.
   */
  onReload: () => void;
  /** Offered for sharing. */
  document?: SharedDocument;
  right?: RightOfHeader;
}

export function WebViewHeader({ invert, leftIconName, onBackPress, onReload, document, right }: WebViewHeaderProps) {
  const theme = useTheme();
  const { webBar } = getEditionLook();
  const isLight = webBar === 'white' || (webBar === 'as-asked' && invert);
  const common = {
    showBack: true,
    leftIconName,
    onLeftIconPress: onBackPress,
    ...rightSide({ document, right, onReload, color: isLight ? Color.TextGeneral : Color.TextOverAction }),
  };
  if (webBar !== 'brand') return <Header {...common} showAppLogo invert={isLight} />;
  // The clinic's own blue, on which its logo has to be white.
  return (
    <Header {...common} backgroundColor={colorFromTheme(theme, Color.BrandPrimary)}>
      <View pointerEvents="none" style={styles.logo}>
        <Icon name="orvaneCreshHomeScreenLogoImage" />
      </View>
    </Header>
  );
}

/**
 * The first match wins: a document, then the caller's own content, then reloading. A caller that
 * gives both `document` and `right` therefore gets the share button's place and not `right`,
 * whatever the feature flag says.
 */
function rightSide({
  document,
  right,
  onReload,
  color,
}: Pick<WebViewHeaderProps, 'document' | 'right' | 'onReload'> & { color: ColorName }): HeaderProps {
  if (document) {
    return {
      renderRight: () => (
        <ld.LaunchDarklyShow flagKey="enable-care-plan-lab-share-button">
          <ShareButton {...document} />
        </ld.LaunchDarklyShow>
      ),
    };
  }
  if (right) {
    // A function is called with the colour for this bar, `TextGeneral` on a light one and
    // `TextOverAction` otherwise; a ready node is drawn as it is.
    const drawn = typeof right === 'function' ? right(color) : right;
    return { renderRight: () => <View style={{ marginEnd: 12 }}>{drawn}</View> };
  }
  // The empty end of the bar reloads the page.
  return {
    onRightIconPress: onReload,
    accessibilityLabelRightBtn: Container.getInstance(Ids.Content).getString('common.refresh', 'Refresh'),
  };
}

/**
 * The logo lies over the whole bar to be centred whatever stands at the ends, and its
 * `pointerEvents` let presses through to the buttons beneath.
 */
const styles = StyleSheet.create({
  logo: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
