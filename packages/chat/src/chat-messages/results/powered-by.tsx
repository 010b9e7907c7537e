/*
 * Draws centred attributions for results: a logo that the caller picks, a text followed by a logo
 * on one row, or a column of texts around a logo. The wording is looked up in the content service
 * at render time, and the logos are icons of the kit. The components keep no state and share the
 * styles at the end.
 */
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/**
 * `as const` keeps the values as literal types; as plain strings they would no longer name
 * particular icons.
 */
export const LOGO_NAME = { IRR_SDK: 'poweredByZelkIRRSDK', IRR_MESSAGE: 'poweredByZelkIRRMessage' } as const;

/**
 * Asks the container at the moment of the call, so that importing this module needs no registered
 * content service.
 */
const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);

/** Says whose results these are, where they are shown in another maker's app. */
export function PoweredByReduRivore({ logoName }: { logoName: IconName }) {
  return (
    <View style={styles.row}>
      <Icon name={logoName} />
    </View>
  );
}

export function PoweredByPellor({ isIsraeliPhone }: { isIsraeliPhone: boolean }) {
  if (!isIsraeliPhone) return null;
  return (
    <View style={styles.row}>
      <Text typo={Typography.SystemMedium} color={Color.GeneralProgress}>
        {`${text('common.poweredby')} `}
      </Text>
      <Icon name="pellorLogoInvert" />
    </View>
  );
}

export function PoweredByHubero() {
  return (
    <View style={styles.column}>
      <HuberoMoto>{text('common.poweredby')}</HuberoMoto>
      <Icon name="poweredByZelkSmall" />
      <HuberoMoto>{text('common.providedby')}</HuberoMoto>
      <HuberoMoto large>{text('common.hubero')}</HuberoMoto>
    </View>
  );
}

/**
 * Accepts undefined as its child, so that a looked-up text can be handed on without a check.
 */
function HuberoMoto({ large, children }: { large?: boolean; children: string | undefined }) {
  return (
    <Text typo={Typography.SpeechZelk} color={Color.GeneralProgress} style={{ fontSize: large ? 14 : 11 }}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  column: { alignItems: 'center', gap: Spacing.tight },
});
