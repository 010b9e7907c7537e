import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable, type TouchableProps } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface VisitModalFrameProps {
  picture: ReactNode;
  title?: string;
  body?: string;
  patient?: string;
  onClose?: () => void;
  /** The round buttons. */
  children: ReactNode;
}

/** Announces a visit as a phone announces a call: on a dark ground that fills the screen. */
export function VisitModalFrame({ picture, title, body, patient, onClose, children }: VisitModalFrameProps) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View backgroundColor={Color.TextGeneral} style={{ height, flexShrink: 1, paddingTop: top, paddingBottom: bottom }}>
      <StatusBar barStyle="light-content" />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={Container.getInstance(Ids.Content).getString('common.close', 'Close')}
        style={styles.close}
        onPress={() => onClose?.()}
      >
        <Icon name="closeX" size={24} color={Color.TextOverChat} />
      </Touchable>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.words}>
          <View style={styles.picture}>{picture}</View>
          <Text accessibilityRole="header" typo={Typography.WebH4} color={Color.TextOverAction} align="center">
            {title}
          </Text>
          {!!patient && (
            <Text typo={Typography.WebBodyBold} color={Color.TextOverAction} align="center">
              {patient}
            </Text>
          )}
          <Text typo={Typography.WebBody} color={Color.TextOverAction} align="center">
            {body}
          </Text>
        </View>
        <View style={styles.buttons}>{children}</View>
      </ScrollView>
    </View>
  );
}

export function RoundButton({ icon, title, ...rest }: { icon: IconName; title?: string } & TouchableProps) {
  return (
    <Touchable accessibilityRole="button" style={styles.button} {...rest}>
      <Icon name={icon} size={72} />
      <Text typo={Typography.WebInfoBold} color={Color.TextOverAction} align="center">
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', padding: Spacing.margin },
  page: { flexGrow: 1, justifyContent: 'space-evenly', gap: Spacing.betweenSections, padding: Spacing.margin },
  words: { alignItems: 'center', gap: Spacing.inGroup },
  picture: { marginBottom: Spacing.underHeader },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { width: 160, flexShrink: 1, alignItems: 'center', gap: Spacing.betweenCards },
});
