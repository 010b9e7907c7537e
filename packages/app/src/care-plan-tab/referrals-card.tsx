import { StyleSheet } from 'react-native';
import { layoutDirection } from '#/platform/src/layout-direction';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { formatPhone } from '#/utils/src/signup/format-phone';
import type { ReferralRecord } from '#/wire/src/care-plan';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { Section } from '../partner-home-tab/section';
import { orderDateLine } from './due-dates';
import { EmptyCareIcons, EmptyStateCard } from './empty-state-card';
import { handleReferralPdf } from './open-document';
import { getReferralAddressString, getReferralTitle } from './record-texts';
import { OrderFacts, OrderItem, SectionCard } from './section-card';
import { useLongList } from './use-long-list';

const log = createLogger('app/src/care-plan-tab/referrals-card');

export function ReferralsCard({ referrals }: { referrals: ReferralRecord[] }) {
  return (
    <SectionCard title={Container.getInstance(Ids.Content).getString('care.plan.referrals.title', 'Referrals')}>
      {useLongList(referrals).map((referral) => (
        <ReferralItem key={referral.id} referral={referral} />
      ))}
      {!referrals.length && <EmptyStateCard icon={EmptyCareIcons.REFERRALS} />}
    </SectionCard>
  );
}

function ReferralItem({ referral }: { referral: ReferralRecord }) {
  const content = Container.getInstance(Ids.Content);
  const { createdDate, requesterRef, specialtyProviderName: name, specialtyProviderPhone: phone, fileUrl } = referral;
  const address = getReferralAddressString(referral);
  const clinician =
    requesterRef?.name || content.getString('care.plan.referrals.ordered.by.placeholder', 'Pravel-Nerith');
  return (
    <OrderItem title={getReferralTitle(referral)}>
      <OrderFacts
        date={orderDateLine(content.getString('care.plan.referrals.order.date', 'ORDER DATE'), createdDate)}
        orderedBy={`${content.getString('care.plan.referrals.ordered.by', 'Ordered by')} ${clinician}`}
      />
      {!!(address || name || phone) && (
        <Section title={content.getString('care.plan.referrals.details.section.title', 'DETAILS')}>
          {!!name && <Text typo={Typography.BodyMobile}>{name}</Text>}
          {!!address && <Text typo={Typography.BodyMobile}>{address}</Text>}
          {!!phone && (
            <Touchable accessibilityRole="link" style={styles.phone} onPress={() => makeCall(phone)}>
              <Text underline typo={Typography.BodyMobile} color={Color.ButtonBlueText}>
                {formatPhone(phone, layoutDirection.isRTL())}
              </Text>
            </Touchable>
          )}
        </Section>
      )}
      <Section title={content.getString('care.plan.referrals.instructions.section.title', 'INSTRUCTIONS')}>
        <Text typo={Typography.BodyMobile}>
          {address
            ? content.getString(
                'care.plan.referrals.specific.instructions',
                'Contact this location to schedule your referral.',
              )
            : content.getString(
                'care.plan.referrals.non.specific.instructions',
                'To complete your referral, view the pdf, and find a facility to book an appointment.',
              )}
        </Text>
      </Section>
      <ZelkButton
        title={content.getString('care.plan.referrals.action.button.label', 'View PDF')}
        variant={ButtonVariant.Outlined}
        disabled={!fileUrl}
        onPress={() => fileUrl && handleReferralPdf(fileUrl)}
      />
    </OrderItem>
  );
}

function makeCall(phone: string): void {
  links.openURL(`tel:${phone}`).catch((error) => log.error('The phone did not dial', error));
}

const styles = StyleSheet.create({ phone: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 } });
