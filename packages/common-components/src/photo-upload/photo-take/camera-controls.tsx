/*
 * Draws the buttons, the title and the dashed frame that a camera screen lays over its picture.
 * None of them keeps state: what is on, and what a press does, come from the props. The small
 * round buttons go through one shared `CameraButton`, while the shutter is built from two nested
 * circles. Labels come from the content service, and colours from the theme or from one shared
 * translucent black.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Button, type ButtonProps } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { GalleryIcon } from '#/zelkui/src/vector-icons/gallery-icon';

// What lies over a live camera. Each control brings a ground of its own, as the picture behind it may be any colour.

export function CameraBackButton({ onPress }: { onPress: () => void }) {
  return (
    <CameraButton
      icon="backArrow"
      iconOrientation="left"
      iconFlipRTL
      testID="camera_back_button"
      accessibilityLabel={label('common.back')}
      onPress={onPress}
    />
  );
}

/**
 * The polite live region lets Android's screen reader announce a changed title once it has
 * finished speaking.
 */
export function CameraCenterTitle({ children }: { children?: string }) {
  return (
    <View style={styles.title}>
      <Text typo={Typography.SystemMedium} color={Color.TextOverChat} align="center" accessibilityLiveRegion="polite">
        {children}
      </Text>
    </View>
  );
}

/**
 * The layer covers the whole camera to centre the frame, so it lets touches through; otherwise it
 * would take those meant for what lies beneath. The frame is 310 wide and 190 high, or 400 high
 * when `isTall`.
 */
export function CenterMarker({ isTall = false }: { isTall?: boolean }) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.centered]}>
      <View testID="camera_frame" style={[styles.marker, { borderColor, height: isTall ? 400 : 190 }]} />
    </View>
  );
}

/** The row at the lower edge. Its places stay where they are when one is empty. */
export function CameraBottomActions({ start, middle, end }: Partial<Record<'start' | 'middle' | 'end', ReactNode>>) {
  // The inset is padding inside the row, so its shade reaches the screen's edge while the buttons
  // stay above the system's own area.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.actions, { paddingBottom: bottom + Spacing.margin }]}>
      <View style={styles.place}>{start}</View>
      <View style={styles.place}>{middle}</View>
      <View style={styles.place}>{end}</View>
    </View>
  );
}

/**
 * The inner arrow function drops the press event, so `onPress` gets no argument.
 */
export function TakePictureButton({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label('camera.take_picture')}
      testID="take_picture_button"
      style={[styles.centered, styles.ring, { borderColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}
      onPress={() => onPress()}
    >
      <View style={[styles.disc, { backgroundColor: colorFromTheme(theme, Color.BackgroundChat) }]} />
    </Touchable>
  );
}

export function FlipButton({ onPress }: { onPress: () => void }) {
  return <CameraButton icon="flipCamera" accessibilityLabel={label('camera.flip')} onPress={onPress} />;
}

/**
 * The `flashIconOff` icon stands for automatic flash, as its label says, and not for a flash that
 * can't fire.
 */
export function FlashButton({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  return (
    <CameraButton
      icon={isOn ? 'flashIcon' : 'flashIconOff'}
      accessibilityLabel={isOn ? label('camera.flash.on') : label('camera.flash.auto')}
      onPress={onPress}
    />
  );
}

/**
 * The child is an icon and not a string, hence no wrapping in text.
 */
export function GalleryButton({ onPress }: { onPress: () => void }) {
  const white = colorFromTheme(useTheme(), Color.BackgroundNotChat);
  return (
    <CameraButton accessibilityLabel={label('camera.gallery')} wrapChildrenInText={false} onPress={onPress}>
      <GalleryIcon fill={white} />
    </CameraButton>
  );
}

/**
 * The props are spread last, so a caller can override each default. A `style` passed in would
 * replace the round shape as a whole, not add to it.
 */
function CameraButton(props: ButtonProps) {
  return (
    <Button
      type={ButtonType.Footerheader}
      invert
      size={24}
      colorOverride={Color.BackgroundNotChat}
      style={[styles.centered, styles.button]}
      {...props}
    />
  );
}

function label(key: TextKey): string | undefined {
  return Container.getInstance(Ids.Content).getString(key);
}

const SHADE = 'rgba(0, 0, 0, 0.6)';

/**
 * The ring is 60 wide with a border of 5 on either side, which leaves 60 - 2 * 5 = 50, just the
 * disc's width: change them together. Each `place` takes an equal third of the row, and its least
 * height of 60 matches the ring, so an empty one is no lower.
 */
const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center' },
  button: { width: 48, height: 48, borderRadius: 24, backgroundColor: SHADE },
  title: {
    alignSelf: 'center',
    borderRadius: 8,
    paddingVertical: Spacing.inGroup,
    paddingHorizontal: Spacing.inCard,
    backgroundColor: SHADE,
  },
  marker: { width: 310, borderWidth: 3, borderStyle: 'dashed', borderRadius: 25 },
  actions: { flexDirection: 'row', alignItems: 'center', paddingTop: Spacing.margin, backgroundColor: SHADE },
  place: { flex: 1, minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 60, height: 60, borderRadius: 30, borderWidth: 5 },
  disc: { width: 50, height: 50, borderRadius: 25 },
});
