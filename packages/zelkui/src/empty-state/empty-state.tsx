import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { useAnnouncement } from '../accessibility/use-announcement';
import { Color } from '../color';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { ZelkButton } from '../zelk-button/zelk-button';

interface EmptyStateProps {
  /** An `Illustration`, or one of the icons that are made of it. */
  illustration: ReactNode;
  title: string;
  /** One sentence. */
  message: string;
  action?: { title: string; onPress: () => void; testID?: string };
  /** Screen readers say the texts as soon as they appear. */
  isAlert?: boolean;
  testID?: string;
}

/** Fills the room of content that isn't there, on a light ground, and says why. It scrolls where the room is short. */
export function EmptyState({ illustration, title, message, action, isAlert = false, testID }: EmptyStateProps) {
  useAnnouncement(isAlert && `${title} ${message}`);
  return (
    <ScrollView testID={testID} alwaysBounceVertical={false} contentContainerStyle={styles.state}>
      <View aria-hidden>{illustration}</View>
      <View role={isAlert ? 'alert' : undefined} style={styles.texts}>
        <Text typo={Typography.H3Mobile} align="center" accessibilityRole="header">
          {title}
        </Text>
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center">
          {message}
        </Text>
      </View>
      {action && <ZelkButton {...action} style={styles.action} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  state: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.underHeader,
    paddingHorizontal: Spacing.margin,
    paddingVertical: Spacing.betweenSections,
  },
  texts: { alignSelf: 'stretch', gap: Spacing.inGroup },
  action: { alignSelf: 'stretch' },
});
