import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { PrescriptionRecord } from '#/wire/src/care-plan';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkChip, ZelkChipTypes } from '#/zelkui/src/zelk-chip/zelk-chip';
import { Section } from '../partner-home-tab/section';
import { orderDateLine } from './due-dates';
import { EmptyCareIcons, EmptyStateCard } from './empty-state-card';
import {
  deliveryTypeOf,
  getPickupLocationString,
  getPrescriptionTitle,
  PrescriptionDeliveryType,
} from './record-texts';
import { OrderFacts, OrderItem, SectionCard, TextAction } from './section-card';
import { useLongList } from './use-long-list';

interface PrescriptionsCardProps {
  prescriptions: PrescriptionRecord[];
  /** Prescriptions that waited for a pharmacy have been sent there. */
  onPharmacyChange: () => void;
}

export function PrescriptionCareCard({ prescriptions, onPharmacyChange }: PrescriptionsCardProps) {
  return (
    <SectionCard title={Container.getInstance(Ids.Content).getString('care.plan.prescriptions.heading')}>
      {useLongList(prescriptions).map((prescription, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a prescription has no id, and keeps no state
        <Prescription key={index} prescription={prescription} onPharmacyChange={onPharmacyChange} />
      ))}
      {!prescriptions.length && <EmptyStateCard icon={EmptyCareIcons.PRESCRIPTION} />}
    </SectionCard>
  );
}

interface PrescriptionProps {
  prescription: PrescriptionRecord;
  onPharmacyChange: () => void;
}

function Prescription({ prescription, onPharmacyChange }: PrescriptionProps) {
  const content = Container.getInstance(Ids.Content);
  const { dateWritten, createdDate, zelk5cPharmacyName, dosageInstruction } = prescription;
  const deliveryType = deliveryTypeOf(prescription);
  const isShipped = deliveryType === PrescriptionDeliveryType.DELIVERY;
  const pharmacy = isShipped ? zelk5cPharmacyName : getPickupLocationString(prescription);
  return (
    <OrderItem title={getPrescriptionTitle(prescription)}>
      {!!zelk5cPharmacyName && (
        <ZelkChip
          chipType={ZelkChipTypes.NEUTRAL}
          label={
            isShipped
              ? content.getString('care.plan.prescriptions.chip.delivery', 'DELIVERY')
              : content.getString('care.plan.prescriptions.chip.pickup', 'PICK UP')
          }
        />
      )}
      <OrderFacts
        date={orderDateLine(
          content.getString('care.plan.prescriptions.order.date', 'ORDER DATE'),
          dateWritten ?? createdDate,
        )}
      />
      <Section title={content.getString('care.plan.prescriptions.details')}>
        <Text typo={Typography.BodyMobile}>{pharmacy || content.getString('care.plan.prescriptions.unsent')}</Text>
        {!pharmacy && (
          <TextAction
            title={content.getString('care.plan.prescriptions.no_pharmacy')}
            onPress={() =>
              NavService.navigate(Routes.PharmacySearch, { onDone: (chosen) => chosen && onPharmacyChange() })
            }
          />
        )}
      </Section>
      <Section title={content.getString('care.plan.prescriptions.instructions')}>
        <Text typo={Typography.BodyMobile}>{dosageInstruction}</Text>
      </Section>
    </OrderItem>
  );
}
