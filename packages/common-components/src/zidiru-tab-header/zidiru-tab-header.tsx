/*
 * Draws a tab's title as an accessible header on a coloured band. The partner type, read from the
 * container on each render, decides both the background colour and whether the decorative picture
 * appears.
 */
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

/** The band with a tab's title. The main edition has a picture behind it. */
export function ZidiruTabHeader({ title }: { title: string }) {
  const isPlain = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  return (
    <View backgroundColor={isPlain ? Color.BackgroundGray : Color.CoolGray} style={styles.band}>
      {!isPlain && (
        <View aria-hidden style={styles.picture}>
          <Icon name="zidiruHeaderBackgroundIcon" size={225} flipRTL />
        </View>
      )}
      <Text accessibilityRole="header" typo={Typography.WebH4} color={Color.PrimaryBlue}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The picture is positioned absolutely, so it adds nothing to the band's height, and `overflow`
 * clips what sticks out. `end` follows the writing direction, as `flipRTL` does for the drawing,
 * and the picture takes no touches.
 */
const styles = StyleSheet.create({
  band: { overflow: 'hidden', paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
  picture: { position: 'absolute', top: -20, end: 0, pointerEvents: 'none' },
});
