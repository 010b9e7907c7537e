/*
 * Shows the laboratory that the opener passed in the route's params, with a map, buttons to call
 * it and to get directions, instructions, and its opening hours. Everything about the place comes
 * with the params except the hours, which HoursOfOperation loads by itself after mounting. The
 * page is therefore usable at once, and a failed request replaces just the hours with an error and
 * a retry.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BusyIndicator } from '#/common-components/src/location-selector/busy-indicator';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { PlaceMap } from '#/platform/src/map';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { Divider } from '../plan/plan-card';
import { makeCall, openMaps } from './lab-links';
import { getHoursOfOperation } from './lab-queries';
import { LocationListItem } from './location-list-item';
import type { NearbyLab } from './nearby-labs';
import { ProviderSearchErrorView } from './provider-search-error-view';

const log = createLogger('care-plan/src/lab-search/lab-details-screen');

export interface LabDetailsParams {
  productDetail: { location: NearbyLab };
}

const INSTRUCTIONS =
  'Purchase must be completed before you visit. You need to bring a government-issued ID. Patients must wear a mask or face covering and must not have experienced COVID-19 symptoms in the last 10 days.';

/** One laboratory: where it is, when it is open, and the ways to call it and to get there. */
function LabDetailsComponent({ productDetail }: Partial<LabDetailsParams>) {
  const lab = productDetail?.location;
  const content = Container.getInstance(Ids.Content);
  // Without a laboratory in the params the page renders nothing. The component calls no hooks,
  // which is what allows this early return; a hook added later has to stand above it.
  if (!lab) return null;
  // The map depends on position, whereas the directions button depends on the coordinates in the
  // address, so either can be missing without the other.
  const { position, name, address } = lab;
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle={content.getString('ipc.lab_details')} onLeftIconPress={onBackPress} />
      )}
    >
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <Icon name="labFlask" size={32} />
        <LocationListItem location={lab} distanceUnits="mi" />
        {position && (
          <View
            testID="lab_search_map"
            role="region"
            accessibilityLabel={content.getString('ipc.lab_search.map_label')}
          >
            <PlaceMap places={[{ ...position, label: name }]} span={0.02} style={styles.map} />
          </View>
        )}
        <View style={styles.buttons}>
          <ZelkButton
            testID="phone_button"
            fixedWidth
            variant={ButtonVariant.Outlined}
            decorations={{ left: <Icon name="phoneBlackLogo" size={20} color={Color.ButtonBlueText} /> }}
            title={content.getString('ipc.lab_details.call')}
            disabled={!address.phoneNumber}
            onPress={() => makeCall(address.phoneNumber ?? '')}
          />
          <ZelkButton
            testID="open_maps"
            fixedWidth
            variant={ButtonVariant.Outlined}
            decorations={{ left: <Icon name="locationArrowIcon" size={20} color={Color.ButtonBlueText} /> }}
            title={content.getString('ipc.lab_details.directions')}
            disabled={!address.coordinates}
            onPress={() => openMaps(lab)}
          />
        </View>
        <Divider />
        <View style={styles.section}>
          <Text typo={Typography.H3Mobile} accessibilityRole="header">
            {content.getString('ipc.lab_details.visit_instructions')}
          </Text>
          <Text typo={Typography.BodyMobile}>{INSTRUCTIONS}</Text>
        </View>
        <Divider />
        <HoursOfOperation lab={lab} />
      </ScrollView>
    </Screen>
  );
}

export const LabDetails = mapNavigationToProps(Routes.LabDetails, ['productDetail'])(LabDetailsComponent);

/**
 * Loads the hours of one laboratory and renders the state of that request: an indicator, an error
 * with a retry, or the lines. An empty answer is no error and leaves the heading without lines.
 */
function HoursOfOperation({ lab }: { lab: NearbyLab }) {
  // One value holds the state and the result together, so loading, failed and loaded exclude each
  // other.
  const [hours, setHours] = useState<string[] | 'loading' | 'failed'>('loading');
  // The initializer function runs once, so all renders share the same counter of runs. Creating it
  // directly in the body would make a new one each time, and older loads could no longer be
  // recognised.
  const [loads] = useState(() => new NewestRun());
  const load = async () => {
    const isNewest = loads.start();
    // On a retry this replaces the error view with the indicator.
    setHours('loading');
    try {
      const lines = await getHoursOfOperation(lab);
      // Checked after the await, because a retry or an unmount may have overtaken this load in the
      // meantime.
      if (isNewest()) setHours(lines);
    } catch (error) {
      // An overtaken load still logs its failure, but doesn't change what is shown.
      log.warn('The opening hours were not loaded', error);
      if (isNewest()) setHours('failed');
    }
  };
  // The load function is a new one on each render. Wrapped as an event it can be called from the
  // effect without being a dependency, which would start a request after each render.
  const start = useEvent(load);
  useEffect(() => {
    void start();
    // After unmounting, a late reply no longer counts as the newest and sets no state.
    return () => loads.drop();
  }, [loads]);

  if (hours === 'loading') return <BusyIndicator />;
  if (hours === 'failed') {
    // The const assertion keeps the type and the message as literals instead of widening them to
    // string.
    const error = { type: 'searchError', message: 'ipc.hours_of_operation.error' } as const;
    return <ProviderSearchErrorView error={error} retrySearch={() => void load()} />;
  }
  return (
    <View style={styles.section}>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {Container.getInstance(Ids.Content).getString('ipc.lab_details.hours')}
      </Text>
      {hours.map((line) => {
        // The times contain colons too, so just the first one separates the day. "Monday: 7:00 AM
        // – 3:00 PM" splits into "Monday", " 7", "00 AM – 3" and "00 PM"; joining the last three
        // with colons and trimming gives "7:00 AM – 3:00 PM". A line without a colon becomes the
        // day, with no times.
        const [day, ...times] = line.split(':');
        return (
          <View key={line} accessible style={styles.day}>
            <Text typo={Typography.BodyMobile}>{day}</Text>
            <Text typo={Typography.BodyMobile}>{times.join(':').trim()}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: Spacing.underHeader, padding: Spacing.margin },
  map: { height: 200 },
  buttons: { flexDirection: 'row', gap: Spacing.betweenCards },
  section: { gap: Spacing.inGroup },
  day: { flexDirection: 'row', justifyContent: 'space-between' },
});
