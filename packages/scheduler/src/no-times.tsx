import Clock from 'lucide-react-native/icons/clock';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { getSupportPhone } from '#/utils/src/links/get-support-phone';
import { createLogger } from '#/utils/src/logging/create-logger';
import { formatPhone } from '#/utils/src/signup/format-phone';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { View } from '#/zelkui/src/view/view';
import { ProviderTab } from './schedule-appointment-model';
import { trackVisitPress } from './visit-popups';

const log = createLogger('scheduler/src/no-times');

/** Says where else there may be time: with other clinicians, or through the care team's phone. */
export function NoTimes({ tab }: { tab: ProviderTab }) {
  const content = Container.getInstance(Ids.Content);
  useEffect(() => trackVisitPress('SCHEDULER_NO_AVAILABLE_DAYS'), []);
  return (
    <View style={styles.state}>
      <View aria-hidden>
        <Illustration icon={Clock} />
      </View>
      <Text accessibilityRole="header" typo={Typography.H3Mobile} align="center">
        {content.getString('scheduler.screen.no.free.dates.title', 'No times available')}
      </Text>
      <Text typo={Typography.BodyMobile} align="center">
        {describe(tab)}
      </Text>
      {tab === ProviderTab.NoProviders && <CallCareTeam />}
    </View>
  );
}

function describe(tab: ProviderTab): string {
  const content = Container.getInstance(Ids.Content);
  if (tab === ProviderTab.YourProvider) {
    return content.getString(
      'scheduler.screen.no.free.dates.your_provider',
      'Please book a time with another member of your care team',
    );
  }
  if (tab === ProviderTab.OtherProviders) {
    return content.getString('scheduler.screen.no.free.dates.other.providers', 'Please book a time with your provider');
  }
  return content.getString(
    'scheduler.screen.no.free.dates.high.demand',
    'Sorry, we couldn’t find any available times due to high demand.',
  );
}

function CallCareTeam() {
  const content = Container.getInstance(Ids.Content);
  const phone = getSupportPhone();
  const call = () => {
    links.openURL(`tel:${phone}`).catch((error) => log.warn('The phone did not open', error));
  };
  return (
    <Text typo={Typography.BodyMobile} align="center">
      {content.getString(
        'scheduler.screen.no.free.dates.try.again',
        'Please check back later or call our Care Team for assistance in scheduling at',
      )}{' '}
      <Text accessibilityRole="link" typo={Typography.BodyMobile} underline onPress={call}>
        {formatPhone(phone, layoutDirection.isRTL())}
      </Text>
      .
    </Text>
  );
}

const styles = StyleSheet.create({
  state: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inCard,
    paddingHorizontal: Spacing.margin,
  },
});
