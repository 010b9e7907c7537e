import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { startRefill } from '#/common-components/src/health-chat/start-refill';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { hasPlanForEachMember } from '#/utils/src/members/has-plan-for-each-member';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { MedicationPrescription } from '#/wire/src/care-plan';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { useAnnouncement } from '#/zelkui/src/accessibility/use-announcement';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkChip, ZelkChipTypes } from '#/zelkui/src/zelk-chip/zelk-chip';
import { Section } from '../partner-home-tab/section';
import type { RootState } from '../store/root-reducer';
import { orderDateLine } from './due-dates';
import { EmptyCard } from './empty-card';
import { getPickupLocation, getPrescriptionTitle, isDelivered } from './record-texts';
import { OrderFacts, OrderItem, SectionCard, TextAction } from './section-card';
import { useLongList } from './use-long-list';

interface PrescriptionsCardProps {
  prescriptions: MedicationPrescription[];
  /** Prescriptions that were not picked up yet have moved. */
  onPharmacyChange: () => void;
}

export function PrescriptionsCard({ prescriptions, onPharmacyChange }: PrescriptionsCardProps) {
  const content = Container.getInstance(Ids.Content);
  const [newPharmacy, setNewPharmacy] = useState<string>();
  // They may have moved on since, by another way.
  const haveMoved = prescriptions.some(({ zelk5cPharmacyName }) => zelk5cPharmacyName === newPharmacy);
  const news =
    newPharmacy &&
    haveMoved &&
    content.getString('care.plan.prescriptions.moved', undefined, { pharmacy: newPharmacy });
  useAnnouncement(news);
  const choosePharmacy = () =>
    NavService.navigate(Routes.PharmacySearch, {
      onDone(pharmacy: Pharmacy | false) {
        if (!pharmacy) return;
        setNewPharmacy(pharmacy.StoreName);
        onPharmacyChange();
      },
    });
  return (
    <SectionCard title={content.getString('care.plan.prescriptions.heading')}>
      {!!news && <Text typo={Typography.BodyMobileBold}>{news}</Text>}
      {useLongList(prescriptions).map((prescription, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a prescription has no id, and keeps no state
        <Prescription key={index} prescription={prescription} onChoosePharmacy={choosePharmacy} />
      ))}
      {!prescriptions.length && <EmptyCard kind="prescriptions" />}
      <RenewalLink />
    </SectionCard>
  );
}

/** Whose plan the tab shows. */
const getPatient = () => (hasPlanForEachMember() ? memberProvider.activeMember : memberProvider.mainMember);

/** No prescription names its chat. What became of a renewal stands in the newest chat in which one was asked for. */
const RenewalLink = observer(function RenewalLink() {
  const { byId, order } = useSelector(({ chatsNew }: RootState) => chatsNew);
  const { mainMember } = memberProvider;
  const patient = getPatient();
  const chatId = order.find((id) => {
    const chat = byId[id];
    const isAsked = chat?.type === 'renew_rx' && chat.shared_to_doctor && !chat.isHidden;
    return isAsked && (chat.memberId ?? mainMember?.id) === patient?.id;
  });
  if (!chatId) return null;
  return (
    <TextAction
      title={Container.getInstance(Ids.Content).getString('care.plan.renewal.button')}
      onPress={() => NavService.navigate(Routes.AppChat, { chatId })}
    />
  );
});

interface PrescriptionProps {
  prescription: MedicationPrescription;
  onChoosePharmacy: () => void;
}

function Prescription({ prescription, onChoosePharmacy }: PrescriptionProps) {
  const content = Container.getInstance(Ids.Content);
  const { medicationName = '', dateWritten, createdDate, zelk5cPharmacyName, dosageInstruction } = prescription;
  const isShipped = isDelivered(prescription);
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
        <Text typo={Typography.BodyMobile}>
          {isShipped
            ? zelk5cPharmacyName
            : getPickupLocation(prescription) || content.getString('care.plan.prescriptions.unsent')}
        </Text>
      </Section>
      <Section title={content.getString('care.plan.prescriptions.instructions')}>
        <Text typo={Typography.BodyMobile}>{dosageInstruction}</Text>
      </Section>
      <View>
        <TextAction
          title={content.getString('care.plan.prescriptions.refill')}
          onPress={() => startRefill({ medication: medicationName, memberId: getPatient()?.id })}
        />
        {!isShipped && (
          <TextAction
            title={
              prescription.pharmacyAddress
                ? content.getString('care.plan.prescriptions.pharmacy')
                : content.getString('care.plan.prescriptions.no_pharmacy')
            }
            onPress={onChoosePharmacy}
          />
        )}
      </View>
    </OrderItem>
  );
}
