import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { keepsOwnRecords } from '#/utils/src/members/keeps-own-records';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { FollowUpWidget } from '../partner-home-tab/follow-up/follow-up-widget';
import { BookedFollowUps } from './booked-follow-ups';
import type { CarePlanTabModel } from './care-plan-tab-model';
import { ClinicianNote } from './clinician-note';
import { EmptyCareIcons, EmptyStateCard } from './empty-state-card';
import { LabsCard } from './labs/labs-card';
import { PrescriptionCareCard } from './prescription-care-card';
import { ReferralsCard } from './referrals-card';
import { SectionCard } from './section-card';
import type { TabPlan } from './tab-plan';
import { TaskCard } from './task-card';
import { UpcomingTests } from './upcoming-tests';

interface CarePlanContentProps {
  model: CarePlanTabModel;
  plan: TabPlan;
  onSymptomSearch: () => void;
}

/** What the clinicians have ordered, below what the member is to know first. */
export const CarePlanContent = observer(function CarePlanContent({
  model,
  plan,
  onSymptomSearch,
}: CarePlanContentProps) {
  const hasDisclaimer = useLaunchdarklyBoolean('enable-care-plan-tab-disclaimer', false);
  const hasFollowUp = useLaunchdarklyBoolean('follow-up-due-date-on-care-tab', false);
  const hidesTeens = useLaunchdarklyBoolean('hide-care-plan-for-teen-peds', getEditionRules().hidesTeensRecords);
  const shouldHideOtherCarePlanSections =
    model.isPatients && hidesTeens && keepsOwnRecords(memberProvider.activeMember);

  const disclaimer = Container.getInstance(Ids.Content).getLongString('care.plan.agreement.disclaimer');
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackDisclaimerView(DisclaimerTargets.CARE_PLAN_TAB, disclaimer ?? '');
  });

  return (
    <>
      {hasDisclaimer && <Notice>{disclaimer}</Notice>}
      {plan.showWeightManagementInfo && (
        <Notice>{Container.getInstance(Ids.Content).getLongString('weight.management.learn.more')}</Notice>
      )}
      <BookedFollowUps
        followUps={plan.intakeFollowupAppointments}
        tab="care_plan_tab"
        onChange={() => void model.loadCarePlanData()}
      />
      {hasFollowUp && <FollowUpWidget isHomeWidget={false} />}
      {shouldHideOtherCarePlanSections ? (
        <SectionCard>
          <EmptyStateCard icon={EmptyCareIcons.HIDDEN_CARE_PLAN} onPress={onSymptomSearch} />
        </SectionCard>
      ) : (
        <Orders plan={plan} onPharmacyChange={() => void model.loadCarePlanData()} />
      )}
    </>
  );
});

function Notice({ children }: { children: string | undefined }) {
  return (
    <Markdown typo={Typography.Text02} linkColor={Color.ButtonBlueText}>
      {children}
    </Markdown>
  );
}

function Orders({ plan, onPharmacyChange }: { plan: TabPlan; onPharmacyChange: () => void }) {
  const hasNotes = useLaunchdarklyBoolean('enable-care-plan-provider-notes', false);
  const hasReferrals = useLaunchdarklyBoolean('enable-care-plan-referrals-card', false);
  const hasTasks = useLaunchdarklyBoolean('enable-care-plan-lifestyle-recommendations', false);
  const { clinicianNote, prescriptions, labs, isGroupedLabsEnabled, imagings, referrals, tasks } = plan;
  return (
    <>
      {hasNotes && <ClinicianNote note={clinicianNote} />}
      <PrescriptionCareCard prescriptions={prescriptions} onPharmacyChange={onPharmacyChange} />
      {imagings.length ? (
        <UpcomingTests labs={labs} imagings={imagings} />
      ) : (
        <LabsCard labs={labs} areGrouped={isGroupedLabsEnabled} />
      )}
      {hasReferrals && <ReferralsCard referrals={referrals} />}
      {hasTasks && <TaskCard tasks={tasks} />}
    </>
  );
}
