import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface StepPageProps {
  title: string | undefined;
  subtitle?: string;
  /** A step without a button goes on with the choice itself. */
  onContinue?: () => void;
  isReady?: boolean;
}

export function StepPage({ title, subtitle, onContinue, isReady = true, children }: PropsWithChildren<StepPageProps>) {
  const next = Container.getInstance(Ids.Content).getString('treatmentSelect.intro.continue');
  return (
    <View style={styles.fill}>
      <Page gap={Spacing.betweenFields}>
        <Text typo={Typography.H1Mobile} accessibilityRole="header">
          {title}
        </Text>
        {subtitle && <Text typo={Typography.BodyMobile}>{subtitle}</Text>}
        {children}
      </Page>
      {onContinue && (
        <ScreenFooter>
          <ZelkButton title={next} disabled={!isReady} onPress={onContinue} />
        </ScreenFooter>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
