/*
 * The content of a bottom sheet: instructions as Markdown, and a button that leads to the phone's
 * settings, where the language is changed. It scrolls, since the text may be longer than the
 * sheet.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';

const log = createLogger('app/src/screens/welcome/partners/language-instructions-popup');

export function LanguageInstructionsPopup() {
  const content = Container.getInstance(Ids.Content);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Markdown color={Color.TextGeneral}>{content.getLongString('language.change.instructions')}</Markdown>
      <Button onPress={handlePhoneSettingsPressed} style={styles.button}>
        {content.getString('language.change.button', 'Phone Settings')}
      </Button>
    </ScrollView>
  );
}

export function handlePhoneSettingsPressed(): void {
  // Opening the settings is asynchronous and can fail. The failure is caught here and only logged,
  // so the person stays on the instructions, which still tell the way.
  links.openSettings().catch((error) => log.warn("The phone's settings did not open", error));
}

const styles = StyleSheet.create({
  page: { gap: 24, padding: 24 },
  button: { minHeight: 48 },
});
