import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { shortLabel } from '#/zelkui/src/accessibility/short-label';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface FilterTextLinkProps {
  displayText: string | undefined;
  distance: string | undefined;
  onPress: () => void;
}

/** Says how far around the place is searched, and opens the choice of another distance. */
export function FilterTextLink({ displayText, distance, onPress }: FilterTextLinkProps) {
  const label = Container.getInstance(Ids.Content).getString('ipc.lab_search.filter_label');
  return (
    <Touchable
      testID="open_filter"
      accessibilityRole="button"
      accessibilityLabel={shortLabel(label ?? '')}
      style={styles.link}
      onPress={onPress}
    >
      <Text typo={Typography.InfoInfo} numberOfLines={1}>
        {displayText}{' '}
        <Text typo={Typography.InfoInfoBold} color={Color.ButtonBlueText}>
          {distance}
        </Text>
      </Text>
    </Touchable>
  );
}

interface MyLocationButtonProps {
  iconName: IconName;
  displayText: string | undefined;
  onLocatorPress: () => void;
}

export function MyLocationButton({ iconName, displayText, onLocatorPress }: MyLocationButtonProps) {
  return (
    <Touchable
      testID="my_location"
      accessibilityRole="button"
      accessibilityLabel={Container.getInstance(Ids.Content).getString('ipc.lab_search.use_my_location')}
      activeOpacity={0.7}
      style={styles.link}
      onPress={onLocatorPress}
    >
      <Icon name={iconName} size={20} color={Color.ButtonBlueText} />
      <Text typo={Typography.BodyMobile} color={Color.ButtonBlueText}>
        {displayText}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup, minHeight: 44 },
});
