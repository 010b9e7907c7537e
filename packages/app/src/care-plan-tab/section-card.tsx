import type { ReactNode } from 'react';
import { View as PlainView, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { getFontBasedOnPartner } from '#/utils/src/editions/get-font-based-on-partner';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface SectionCardProps {
  title?: string;
  testID?: string;
  children: ReactNode;
}

/** One kind of orders, below its title. */
export function SectionCard({ title, testID, children }: SectionCardProps) {
  const fontFamily = getFontBasedOnPartner(useTheme(), Container.getInstance(Ids.Vezodadev).getPartnerType());
  return (
    <PlainView style={styles.section}>
      {!!title && (
        <Text accessibilityRole="header" typo={Typography.H3Mobile} color={Color.PrimaryBlue} style={{ fontFamily }}>
          {title}
        </Text>
      )}
      <View testID={testID} backgroundColor={Color.Gray100} style={styles.card}>
        {children}
      </View>
    </PlainView>
  );
}

/** What was ordered, in bold, and what is to be known of it. */
export function OrderItem({ title, children }: { title: string | undefined; children: ReactNode }) {
  return (
    <PlainView style={styles.item}>
      {!!title && (
        <Text accessibilityRole="header" typo={Typography.BodyMobileBold}>
          {title}
        </Text>
      )}
      {children}
    </PlainView>
  );
}

interface OrderFactsProps {
  /** When it is due, or was ordered. */
  date: string | undefined;
  orderedBy?: string;
}

export function OrderFacts({ date, orderedBy }: OrderFactsProps) {
  return (
    <PlainView>
      {!!date && <Text typo={Typography.InfoInfoBold}>{date}</Text>}
      {!!orderedBy && (
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {orderedBy}
        </Text>
      )}
    </PlainView>
  );
}

/** Leads to more about one order. */
export function TextAction({ title, onPress }: { title: string | undefined; onPress: () => void }) {
  return <ZelkButton title={title} variant={ButtonVariant.BlueText} style={styles.action} onPress={onPress} />;
}

const styles = StyleSheet.create({
  section: { gap: Spacing.inGroup },
  card: { gap: Spacing.underHeader, padding: Spacing.inCard, borderRadius: 8 },
  item: { gap: Spacing.inGroup },
  action: { alignSelf: 'flex-start', minHeight: 44 },
});
