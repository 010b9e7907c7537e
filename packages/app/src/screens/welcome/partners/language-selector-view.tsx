/*
 * A small chip shows the current language and opens LanguageInstructionsPopup in a bottom sheet.
 * It changes nothing itself, and reads the locale from the content service, not from the store.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { navigateToBottomSheet } from '#/zelkui/src/bottom-sheet/navigate-to-bottom-sheet';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { LanguageInstructionsPopup } from './language-instructions-popup';

/** Names the app's language by two letters, where the phone's settings choose it, and tells how to change it. */
export function LanguageSelectorView({ style }: { style: StyleProp<ViewStyle> }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const title = content.getString('language.change.title', 'App language');
  // Only the first two characters count, so "en-US" becomes "EN". Regions of one language look the
  // same here.
  const language = content.locale.slice(0, 2).toUpperCase();
  const handleLanguageIconPressed = () =>
    navigateToBottomSheet(title, <LanguageInstructionsPopup />, ['90%'], ScreenViewTargets.LANGUAGE_SELECTOR);
  // Two letters say little when read aloud, so the label puts the title before them, as in "App
  // language, EN".
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${title}, ${language}`}
      hitSlop={8}
      onPress={handleLanguageIconPressed}
      style={[styles.chip, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }, style]}
    >
      <Text typo={Typography.WebLabelMedium} allowFontScaling={false} style={styles.letters}>
        {language}
      </Text>
    </Touchable>
  );
}

/**
 * The size is fixed, and so the letters don't grow with the phone's font size, which could push
 * them out of the chip. With the hitSlop of 8 it takes touches over 60 by 44.
 */
const styles = StyleSheet.create({
  chip: { alignItems: 'center', justifyContent: 'center', width: 44, height: 28, borderRadius: 14 },
  letters: { fontSize: 12 },
});
