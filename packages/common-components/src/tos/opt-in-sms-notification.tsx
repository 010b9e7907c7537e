import { Platform, StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface OptInSmsNotificationProps {
  onPress: () => void;
  selected: boolean;
}

/** Browsers allow no control within a checkbox, so there the link stands below it. */
const HOLDS_LINK = Platform.OS !== 'web';

/** Nothing in the app shows it yet. */
export function OptInSmsNotification({ onPress, selected }: OptInSmsNotificationProps) {
  const content = Container.getInstance(Ids.Content);
  const label = content.getString('optin.sms.notification');
  const learnMore = content.getString('optin.sms.learn_more_link', 'Learn more');
  const link = (
    <Text
      typo={Typography.SystemLabel}
      color={Color.TextAdmin}
      underline
      accessibilityRole="link"
      onPress={explain}
      style={!HOLDS_LINK && styles.linkBelow}
    >
      {learnMore}
    </Text>
  );
  return (
    <View>
      <CheckBoxButton
        square
        longText
        isChildrenText
        isSelected={selected}
        onPress={onPress}
        testId="optin.sms.notification.checkbox"
        additionalAccessibilityProps={{
          accessibilityLabel: label,
          // A screen reader takes the row as one element, and finds no link in it.
          accessibilityActions: [{ name: 'learnMore', label: learnMore }],
          onAccessibilityAction: explain,
        }}
      >
        <Text typo={Typography.SystemLabel} color={Color.GeneralPlaceholder} style={styles.label}>
          {label} {HOLDS_LINK && link}
        </Text>
      </CheckBoxButton>
      {!HOLDS_LINK && link}
    </View>
  );
}

function explain(): void {
  NavService.navigate(Routes.PopupModal, {
    body: Container.getInstance(Ids.Content).getLongString('popup.optin_sms_notification'),
    showClose: true,
    enableBackdropPress: true,
    showFromBottom: true,
    bodyTextColorOverride: Color.TextAdmin,
  });
}

const styles = StyleSheet.create({
  label: { width: '80%' },
  linkBelow: { alignSelf: 'flex-start', marginStart: 39, paddingVertical: 4 },
});
