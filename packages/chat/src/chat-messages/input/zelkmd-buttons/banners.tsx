import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { colorOverChat } from '../../../utils/color-over-chat';

interface BannerOuterProps {
  titleText: ReactNode;
  icon?: string;
  buttonText?: string;
  onButtonPress?: () => void;
  isLoading?: boolean;
}

/** A strip across the footer: what the doctor service says, and at its end what the member can do about it. */
export function BannerOuter({ titleText, icon, buttonText, onButtonPress, isLoading = false }: BannerOuterProps) {
  const theme = useTheme();
  return (
    <View backgroundColor={Color.LabelBackground} style={styles.strip}>
      {icon ? <Icon name={icon} size={20} color={Color.TextGeneral} /> : null}
      <View flex={1} aria-live="polite">
        {typeof titleText === 'string' ? (
          <Text typo={Typography.WebLabel} color={Color.TextGeneral} numberOfLines={4}>
            {titleText}
          </Text>
        ) : (
          titleText
        )}
      </View>
      {buttonText && isLoading ? (
        <ActivityIndicator
          accessibilityLabel={Container.getInstance(Ids.Content).getString('common.loading')}
          color={colorFromTheme(theme, Color.GeneralAction)}
        />
      ) : null}
      {buttonText && !isLoading ? (
        <Touchable key={buttonText} accessibilityRole="button" onPress={onButtonPress} style={styles.button}>
          <Text typo={Typography.WebLabel} color={Color.TextGeneral} underline>
            {buttonText}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

export function BannerQuestion({ text }: { text: string }) {
  return (
    <Text typo={Typography.BodyMobile} color={colorOverChat()} align="center" style={styles.question}>
      {text}
    </Text>
  );
}

export function BannerDisclaimer({ text }: { text: string }) {
  const color = colorOverChat(Color.TextSecondary);
  return (
    <View style={styles.line}>
      <Markdown typo={Typography.SystemLabel} color={color} linkColor={color} textAlign="center">
        {text}
      </Markdown>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 48,
    paddingHorizontal: Spacing.margin,
  },
  button: { minHeight: 44, minWidth: 44, justifyContent: 'center' },
  question: { paddingHorizontal: Spacing.margin, paddingTop: Spacing.inGroup, paddingBottom: Spacing.tight },
  line: { paddingHorizontal: Spacing.margin },
});
