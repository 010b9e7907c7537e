import { StyleSheet, View } from 'react-native';
import type { LocationError } from '#/common-components/src/location-selector/location-errors';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useAnnouncement } from '#/zelkui/src/accessibility/use-announcement';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('care-plan/src/lab-search/provider-search-error-view');

interface ProviderSearchErrorViewProps {
  error: LocationError;
  retrySearch: () => void;
  showFilter?: () => void;
}

/** What went wrong, and what the member can do about it. */
export function ProviderSearchErrorView({
  error: { type, message },
  retrySearch,
  showFilter,
}: ProviderSearchErrorViewProps) {
  const content = Container.getInstance(Ids.Content);
  const announced = message && content.getString(message);
  useAnnouncement(announced);
  if (!type) return null;
  const openSettings = () => {
    links.openSettings().catch((error) => log.warn('The settings did not open', error));
  };
  const ways: Record<string, [text: TextKey, go: (() => void) | undefined]> = {
    empty: ['ipc.lab_search.change_filters', showFilter],
    searchError: ['ipc.lab_search.retry', retrySearch],
    needs_permission: ['ipc.lab_search.open_settings', openSettings],
  };
  const [text, go] = ways[type] ?? [];
  return (
    <View role="alert" style={styles.error}>
      <Icon name={type === 'empty' ? 'mapPinIcon' : 'warningTriangle'} size={32} />
      <Text typo={Typography.BodyMobile} align="center">
        {announced}
      </Text>
      {text && go && (
        <ZelkButton
          testID="retry_search"
          variant={ButtonVariant.Outlined}
          title={content.getString(text)}
          onPress={go}
          style={styles.way}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  error: { alignItems: 'center', gap: Spacing.betweenCards, paddingVertical: Spacing.underHeader },
  way: { alignSelf: 'stretch' },
});
