import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { NearbyLab } from './nearby-labs';

/** Where a laboratory is, and how far away. */
export function LocationListItem({ location, distanceUnits }: { location: NearbyLab; distanceUnits: string }) {
  const { line1, line2, city, state, zipCode } = location.address;
  return (
    <View style={styles.address}>
      <Text typo={Typography.BodyMobileBold}>{location.name}</Text>
      <Text typo={Typography.InfoInfo}>{capitalize(line1)}</Text>
      {!!line2 && <Text typo={Typography.InfoInfo}>{capitalize(line2)}</Text>}
      <Text typo={Typography.InfoInfo}>{`${capitalize(city)}, ${state.toUpperCase()} ${zipCode}`}</Text>
      {location.distance !== undefined && (
        <View style={styles.distance}>
          <Icon name="mapPinIcon" size={20} />
          <Text
            typo={Typography.InfoInfo}
            color={Color.TextSecondary}
          >{`${location.distance.toFixed(2)} ${distanceUnits}`}</Text>
        </View>
      )}
    </View>
  );
}

/** The service writes some addresses in capitals. */
function capitalize(text: string): string {
  return text.toLowerCase().replace(/(^|[\s-])\p{L}/gu, (start) => start.toUpperCase());
}

const styles = StyleSheet.create({
  address: { gap: Spacing.tight },
  distance: { flexDirection: 'row', alignItems: 'center', gap: Spacing.tight },
});
