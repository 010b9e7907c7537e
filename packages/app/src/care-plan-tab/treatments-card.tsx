import { useSelector } from 'react-redux';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { OrderedTreatment } from '#/treatments/src/records/ordered-treatments';
import { getStatusText } from '#/treatments/src/texts/treatments';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Section } from '../partner-home-tab/section';
import type { RootState } from '../store/root-reducer';
import { OrderItem, SectionCard, TextAction } from './section-card';

/** Medication by subscription. Its own page has the orders, the next payment and the way to end it. */
export function TreatmentsCard({ treatments }: { treatments: OrderedTreatment[] }) {
  if (!treatments.length) return null;
  return (
    <SectionCard title={Container.getInstance(Ids.Content).getString('care.plan.treatments.heading')}>
      {treatments.map((treatment) => (
        <Treatment key={treatment.id} treatment={treatment} />
      ))}
    </SectionCard>
  );
}

function Treatment({ treatment }: { treatment: OrderedTreatment }) {
  const content = Container.getInstance(Ids.Content);
  const { caseId, symptomCode, medication, address, stage, shippingStatus } = treatment;
  const chatId = useSelector(
    ({ chatsNew }: RootState) => Object.values(chatsNew.byId).find((chat) => chat?.chief_case_id === caseId)?._id,
  );
  const state =
    stage === 'running' ? getStatusText(shippingStatus) : content.getString(`care.plan.treatments.${stage}`);
  return (
    <OrderItem title={medication}>
      {!!state && <Text typo={Typography.BodyMobile}>{state}</Text>}
      {!!address && (
        <Section title={content.getString('care.plan.treatments.delivery')}>
          <Text typo={Typography.BodyMobile}>{address}</Text>
        </Section>
      )}
      <TextAction
        title={content.getString('care.plan.treatments.button')}
        onPress={() =>
          NavService.navigate(Routes.TreatmentPlanNavigation, { chiefCaseId: caseId, symptomCode, chatId })
        }
      />
    </OrderItem>
  );
}
