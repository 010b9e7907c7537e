/*
 * Shows one card of the home carousel at a fixed size: a fetched picture behind title, text and
 * link button, or a drawn component in place of those words. Presses and dismissals go to the
 * callbacks. It also tells the parent when its picture is settled, which the carousel waits for
 * before it slides into view.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { RemotePicture } from '#/zelkui/src/remote-picture/remote-picture';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { ShownCard } from './content-card';

/**
 * The carousel uses this width to centre a lone card: in a window 375 wide, (375 - 315) / 2 leaves
 * 30 at the start.
 */
export const CARD_WIDTH = 315;

interface PcHomeContentCardProps {
  cardTitle?: string;
  cardDescription?: string;
  deeplinkText?: string;
  /**
   * Either the address of a picture or a component that draws the face.
   */
  image?: ShownCard['image'];
  dismissible?: boolean;
  onCardPress: () => void;
  /**
   * The card does not hide itself; it goes when the parent stops rendering it.
   */
  onCardDismiss: () => void;
  /** The picture has come or failed; at once where there is none to fetch. */
  onLoadEnd: () => void;
}

export function PcHomeContentCard(props: PcHomeContentCardProps) {
  const { cardTitle, cardDescription, deeplinkText, image, dismissible, onCardPress, onCardDismiss, onLoadEnd } = props;
  const theme = useTheme();
  // At most one of `address` and `Drawing` is set; with no image both are undefined and the words
  // stand on the plain ground.
  const address = typeof image === 'string' ? image : undefined;
  const Drawing = typeof image === 'string' ? undefined : image;
  // A text of spaces alone counts as no link, so the whole face stays the button.
  const hasLink = Boolean(deeplinkText?.trim());

  const endLoad = useEvent(onLoadEnd);
  // Without an address there is no load to wait for, so the end is reported after mounting. The
  // drawn health card depends on this: alone in the carousel, it would otherwise stay 1400 points
  // off screen. An empty address counts as none. The effect runs again when the address changes.
  useEffect(() => {
    if (!address) endLoad();
  }, [address]);

  const look = {
    backgroundColor: colorFromTheme(theme, Color.SurfaceDim),
    boxShadow: `0 2px 8px ${colorFromTheme(theme, Color.IrrItemShadow, 0.14)}`,
  };
  // The picture comes first and fills the face, so the words lie over it. The close button is a
  // sibling of the face and not its child, so that dismissing does not also press the card.
  return (
    <View style={[styles.card, look]}>
      {/* Where there is a link button, screen readers and the keyboard take that. */}
      <Touchable
        accessible={!hasLink}
        focusable={!hasLink}
        accessibilityRole={hasLink ? undefined : 'button'}
        activeOpacity={0.85}
        style={styles.face}
        onPress={onCardPress}
      >
        <RemotePicture uri={address} style={StyleSheet.absoluteFill} onLoad={onLoadEnd} onError={onLoadEnd} />
        {Drawing ? (
          <Drawing />
        ) : (
          <View style={styles.words}>
            <Text
              typo={Typography.H3Mobile}
              align="center"
              numberOfLines={2}
              maxFontSizeMultiplier={1.5}
              style={styles.title}
            >
              {cardTitle}
            </Text>
            <Text typo={Typography.InfoInfo} align="center" maxFontSizeMultiplier={1.5}>
              {cardDescription}
            </Text>
            {hasLink && (
              <Button
                type={ButtonType.Attribute}
                invert
                title={deeplinkText}
                accessibilityLabel={deeplinkText}
                maxFontSizeMultiplier={1.5}
                style={[styles.link, { backgroundColor: colorFromTheme(theme, Color.BrandPrimary) }]}
                onPress={onCardPress}
              />
            )}
          </View>
        )}
      </Touchable>
      {dismissible && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={Container.getInstance(Ids.Content).getString('content_cards.close')}
          style={styles.close}
          onPress={onCardDismiss}
        >
          <Icon name="closeX" size={18} color={Color.TextGeneral} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The height is fixed, which is why the title stops at two lines and text grows to 1.5 times at
 * most. The face clips its content, so that a picture keeps to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: 368, borderRadius: 10 },
  face: { flex: 1, borderRadius: 10, overflow: 'hidden' },
  words: {
    alignItems: 'center',
    gap: Spacing.inGroup,
    paddingTop: Spacing.betweenSections,
    paddingHorizontal: Spacing.betweenSections,
  },
  title: { marginHorizontal: Spacing.inGroup },
  link: { marginTop: Spacing.inGroup, borderWidth: 0 },
  close: { position: 'absolute', top: 0, end: 0, padding: 15 },
});
