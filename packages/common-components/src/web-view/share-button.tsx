/*
 * Draws a round button that shares the document given as its props. A press marks the button busy,
 * waits for `shareDocument` and frees it again. While busy it is disabled and dimmed.
 */
import Share from 'lucide-react-native/icons/share';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { type SharedDocument, shareDocument } from './share-document';

export function ShareButton(document: SharedDocument) {
  const theme = useTheme();
  // Passed on as a function, not as a value, so that `shareDocument` can ask after the download
  // whether the screen is still shown.
  const isShown = useIsShown();
  const [isBusy, setBusy] = useState(false);

  const share = async () => {
    setBusy(true);
    // Failures of the download or the sharing are caught inside `shareDocument`, so the next line
    // still runs and the button does not stay disabled.
    await shareDocument(document, isShown);
    setBusy(false);
  };

  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityLabel={Container.getInstance(Ids.Content).getString('common.share')}
      accessibilityState={{ busy: isBusy }}
      disabled={isBusy}
      onPress={share}
      style={[
        styles.button,
        { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat), opacity: isBusy ? 0.4 : 1 },
      ]}
    >
      <Share size={24} color={colorFromTheme(theme, Color.TextGeneral)} />
    </Touchable>
  );
}

/**
 * The radius is half of 44, which makes the button a circle.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginEnd: 8,
    borderRadius: 22,
  },
});
