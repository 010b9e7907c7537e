/*
 * Lays out a card for the chat from three parts: a tinted header, content that the caller has
 * already rendered, and a button below it. The card holds no state and passes the press straight
 * on to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface ChatCardWidgetProps {
  headerData: HeaderProps;
  contentComponent: ReactNode;
  buttonData: { text: string; onPress: () => void };
}

/**
 * Exported on its own, so that a caller can prepare the header's data apart from the card.
 */
export interface HeaderProps {
  leftIcon: ReactNode;
  title: string;
  subtitle: string;
}

/** A card across the chat, with a header, any content and one button. */
export function ChatCardWidget({ headerData, contentComponent, buttonData }: ChatCardWidgetProps) {
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={styles.card}>
      <Header {...headerData} />
      <View padding={Spacing.inCard}>{contentComponent}</View>
      <Button
        title={buttonData.text}
        colorOverride={Color.TextOverChat}
        typoOverride={Typography.WebButton}
        style={styles.button}
        onPress={buttonData.onPress}
      />
    </View>
  );
}

/**
 * The subtitle is the heading for screen readers and the title a small label above it. The text
 * column takes the width that the icon leaves, so long texts wrap instead of pushing past the
 * edge.
 */
function Header({ leftIcon, title, subtitle }: HeaderProps) {
  return (
    <View backgroundColor={Color.FocusBkg} style={styles.header}>
      {leftIcon}
      <View flex={1}>
        <Text typo={Typography.WebLabel} color={Color.TextSecondary}>
          {title}
        </Text>
        <Text typo={Typography.WebH5} role="heading">
          {subtitle}
        </Text>
      </View>
    </View>
  );
}

/**
 * Shared by card and header: the card doesn't clip its children, so the header has to round its
 * own top corners or its tint would stick out.
 */
const RADIUS = 8;

const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: RADIUS, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderTopStartRadius: RADIUS,
    borderTopEndRadius: RADIUS,
  },
  button: { alignSelf: 'center', marginBottom: Spacing.inCard },
});
