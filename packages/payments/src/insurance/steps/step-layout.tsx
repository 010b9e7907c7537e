import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { Page } from '#/zelkui/src/page/page';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface StepLayoutProps {
  title: string | undefined;
  info: string | undefined;
  hasFailed?: boolean;
  buttons: ReactNode;
  children?: ReactNode;
}

/**
 * A step of the insurance: what it is about, its content, and its buttons above the way to the care team. These stand at
 * the foot where there is room, and else scroll with the content: large texts would leave none of it on a small phone.
 */
export function StepLayout({ title, info, hasFailed, buttons, children }: StepLayoutProps) {
  return (
    <View style={styles.step}>
      <Page contentContainerStyle={styles.page}>
        <View style={styles.texts}>
          <Text typo={Typography.H1Mobile} accessibilityRole="header">
            {title}
          </Text>
          <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
            {info}
          </Text>
        </View>
        {hasFailed && <FailureTexts />}
        {children}
        <View style={styles.foot}>
          {buttons}
          <ContactCareTeamFooterText />
        </View>
      </Page>
      <KeyboardSpacer />
    </View>
  );
}

function FailureTexts() {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.texts}>
      <AlertText typo={Typography.BodyMobileBold}>
        {content.getString('payments.insurance_review.error_title', 'Check your connectivity and try again.')}
      </AlertText>
      <Text typo={Typography.BodyMobile} color={Color.VensaTextError}>
        {content.getString('payments.insurance_review.error_text', 'We’re trying to reconnect to the network.')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  page: { paddingBottom: Spacing.betweenFields },
  foot: { marginTop: 'auto', gap: Spacing.betweenCards },
  texts: { gap: Spacing.inGroup },
});
