import type { ReactElement, ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { barStyleOn } from '#/common-components/src/screen/bar-style-on';
import { ofEdition } from '#/utils/src/editions/of-edition';
import type { PartnerType } from '#/wire/src/editions';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { Icon } from '#/zelkui/src/icon/icon';
import type { AnimationMaker } from '#/zelkui/src/lottie/animation-data';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { ProgressBar } from '#/zelkui/src/progress-bar/progress-bar';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

interface Look {
  ground: ColorName;
  gradient?: ReactNode;
  /** An animation, or a picture that keeps still. */
  picture: AnimationMaker | ReactElement;
  /** The part of the bar that is done, and what lies under the rest. */
  bar: ColorName;
  track?: ColorName;
}

/** Only the edition's own is made, as each part of the others would take time before the first picture. */
const looks: Record<PartnerType, () => Look> = {
  zelk: () => ({
    ground: Color.BackgroundChat,
    picture: LottieAnimations.ZelkLoader,
    bar: Color.BackgroundNotChat,
  }),
  pravel: () => ({
    ground: Color.BackgroundNotChat,
    picture: LottieAnimations.Zelk2Loader,
    bar: Color.InputAccent,
  }),
  orvane_cresh: () => ({
    ground: Color.BrandPrimary,
    gradient: <Gradient from="#004CAD" to="#4798FF" direction="diagonal" />,
    picture: <Icon name="orvaneCreshHomeScreenLogoImage" style={{ width: 178 }} />,
    bar: Color.BackgroundNotChat,
    track: Color.BrandPrimary,
  }),
  wendril: () => ({
    ground: Color.BackgroundChat,
    gradient: <Gradient from="#CCF6FF" to="#FFFFFF" />,
    picture: LottieAnimations.WendrilLoader,
    bar: Color.BackgroundNotChat,
    track: Color.BrandAccent2,
  }),
};

interface LoaderViewProps {
  progress: number;
  /** The animation stands at its first frame. */
  isWaiting?: boolean;
}

/** The edition's first picture, above a bar that grows from 0 to 1. */
export function LoaderView({ progress, isWaiting = false }: LoaderViewProps) {
  const theme = useTheme();
  const look = ofEdition(looks)();
  const ground = colorFromTheme(theme, look.ground);
  return (
    <View testID="app_loader" style={[styles.screen, { backgroundColor: ground }]}>
      <StatusBar barStyle={barStyleOn(ground)} />
      {look.gradient}
      <View style={styles.picture}>
        {typeof look.picture === 'function' ? (
          <Lottie source={look.picture} autoPlay={!isWaiting} imageAssetsFolder="lottie" style={styles.animation} />
        ) : (
          look.picture
        )}
      </View>
      <View style={styles.bar}>
        {/* It has nothing to show yet, and its animation would hold up the first picture. */}
        {!isWaiting && (
          <ProgressBar
            progress={progress}
            barContainerColor={colorFromTheme(theme, look.bar)}
            backgroundColor={colorFromTheme(theme, look.track)}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 160 },
  bar: { height: 4 },
});
