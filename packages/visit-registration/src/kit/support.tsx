import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getContactSupportKey } from '#/utils/src/links/get-contact-support-key';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import type { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('visit-registration/src/kit/support');

/** Words within a sentence that lead to the support page. */
export function EmailSupportLink(props: TextProps) {
  return <Text underline color={Color.ButtonBlueText} accessibilityRole="link" {...props} onPress={openSupport} />;
}

/** For a screen on which only the support team can help. */
export function EmailSupportButton({ title, variant }: { title?: string; variant?: ButtonVariant }) {
  return <ZelkButton title={title} variant={variant} onPress={openSupport} />;
}

export async function openSupport(): Promise<void> {
  const address = Container.getInstance(Ids.Content).getString(getContactSupportKey());
  try {
    if (address && (await links.canOpenURL(address))) await links.openURL(address);
  } catch (error) {
    log.error('The support page did not open', error);
  }
}
