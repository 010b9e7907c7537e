import type { ReactNode } from 'react';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface ConfirmationFrameProps {
  confirmTitle: string;
  onPressConfirm: () => void;
  onPressBack: () => void;
  children: ReactNode;
}

/** The last look at a visit before it is booked. */
export function ConfirmationFrame({ confirmTitle, onPressConfirm, onPressBack, children }: ConfirmationFrameProps) {
  const content = Container.getInstance(Ids.Content);
  const text = (part: KeyAfter<'scheduler.v2.appointment.confirmation.scheduled.'>, otherwise: string) =>
    content.getString(`scheduler.v2.appointment.confirmation.scheduled.${part}`, otherwise);
  return (
    <>
      <Page gap={Spacing.betweenFields}>
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {text('header', 'Everything looks good?')}
        </Text>
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
          {text('subtitle', 'Review the information below and confirm it’s correct.')}
        </Text>
        {children}
        <Button invert borderRadius={6} onPress={onPressBack}>
          {text('edit_cta', 'Edit date or time')}
        </Button>
      </Page>
      <ScreenFooter>
        <ZelkButton title={confirmTitle} onPress={onPressConfirm} />
        <ContactCareTeamFooterText />
      </ScreenFooter>
    </>
  );
}
