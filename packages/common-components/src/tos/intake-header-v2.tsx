import { StyleSheet, View } from 'react-native';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { LeftSection } from '#/zelkui/src/header/left-section';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface IntakeHeaderProps {
  title?: string;
  visitReason?: string;
  showBack?: boolean;
  onClosePress: () => void;
}

/** Nothing in the app shows it yet. The header of a chat that prepares a visit. */
export function IntakeHeaderV2({
  title = 'Health Chat',
  visitReason,
  showBack = false,
  onClosePress,
}: IntakeHeaderProps) {
  const leave = useLeaveOwnRoute();
  return (
    <Header
      invert
      showShadow={false}
      noCenterSection
      renderLeft={() => (
        <View style={styles.left}>
          {showBack && <LeftSection invert showBack onLeftIconPress={leave} />}
          <View style={[styles.titles, !showBack && styles.first]}>
            <Text
              typo={Typography.H6AppBarTitle}
              color={Color.TextGeneral}
              numberOfLines={1}
              accessibilityRole="header"
            >
              {title}
            </Text>
            {visitReason && (
              <Text typo={Typography.InfoInfo} color={Color.Gray40} numberOfLines={1}>
                {visitReason}
              </Text>
            )}
          </View>
        </View>
      )}
      rightIconName="closeX"
      onRightIconPress={onClosePress}
    />
  );
}

const styles = StyleSheet.create({
  left: { flexDirection: 'row', alignItems: 'center' },
  titles: { flexShrink: 1 },
  first: { marginStart: 20 },
});
