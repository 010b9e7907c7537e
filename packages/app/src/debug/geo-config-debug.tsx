/*
 * Shows a switch and a country wheel whose values live in component state and are filled from the
 * stored override when the screen opens. Neither control writes anything: the one write happens on
 * unmount, with the values last chosen.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import type { GeoLabel } from '#/utils/src/locale/geo-label';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import { getStoredGeo, shouldOverrideGeo, storeGeoOverride } from '../utils/geo-override/geo-override';
import { GEO_LABELS } from '../utils/geo-override/supported-locations';
import { DebugFrame } from './debug-frame';

const log = createLogger('app/src/debug/geo-config-debug');

/**
 * The wheel works with positions, so each value is an index into GEO_LABELS, which turns an
 * approved position back into a label.
 */
const WHEEL = GEO_LABELS.map((label, position) => ({ label, value: position }));

/** Lets an employee pretend to be in another country. The choice is stored when the screen is left. */
export function GeoConfigDebug() {
  const [shouldOverride, setShouldOverride] = useState(false);
  const [label, setLabel] = useState<GeoLabel>('US');

  // The cleanup below is created at mount, and useEvent lets it see the state of the latest
  // render. A plain closure would store the first values, false and 'US'.
  const store = useEvent(() => {
    storeGeoOverride(shouldOverride, label).catch((error) =>
      log.error('error while setting geo config in async storage', error),
    );
  });
  useEffect(() => {
    async function read() {
      if (!(await shouldOverrideGeo())) return;
      // An override that was stored without a country starts at 'US'.
      setLabel((await getStoredGeo()) ?? 'US');
      setShouldOverride(true);
    }
    read().catch((error) => log.error('error while fetching geo config from async storage', error));
    // The empty dependency list makes this run on unmount and not after each change.
    return () => store();
  }, []);

  // An approved position that matches no entry keeps the present label: Number(undefined) is NaN,
  // for which GEO_LABELS has no element.
  return (
    <DebugFrame title="Geo Location Config">
      <View style={styles.row}>
        <Text typo={Typography.SystemMedium}>Override Geo</Text>
        <Switch
          testID="geo.toggle"
          accessibilityLabel="Override Geo"
          value={shouldOverride}
          onValueChange={setShouldOverride}
        />
      </View>
      <View style={styles.row}>
        <Text typo={Typography.SystemMedium}>Selected Geo:</Text>
        <Text typo={Typography.SystemBold} testID={`selected.geo.${label}`}>
          {label}
        </Text>
      </View>
      <WheelPicker
        firstWheelData={WHEEL}
        first={GEO_LABELS.indexOf(label)}
        onItemApproved={({ first }) => setLabel(GEO_LABELS[Number(first)] ?? label)}
      />
    </DebugFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
