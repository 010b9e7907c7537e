import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { formatDate } from '#/utils/src/dates/display-date';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import type { ImagingRecord } from '#/wire/src/care-plan';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { Section } from '../partner-home-tab/section';
import { getImagingDueDate, getLabDueDate } from './due-dates';
import type { LabGroup } from './labs/lab-groups';
import { GroupedLabItem, OrderBox } from './labs/lab-items';
import { handleReferralPdf } from './open-document';
import { getPerformerType, type PerformerType } from './performer-type';
import { getReferralTitle } from './record-texts';
import { OrderFacts, OrderItem, SectionCard } from './section-card';
import { useLongList } from './use-long-list';

/** Lab tests and imaging in one list, what is due last first. */
export function UpcomingTests({ labs, imagings }: { labs: LabGroup[]; imagings: ImagingRecord[] }) {
  const now = new Date();
  const tests = [
    ...labs.map((group) => ({
      due: getLabDueDate(group[0], now),
      item: <GroupedLabItem key={`lab-${group[0].id}`} groupedLabs={group} />,
    })),
    ...imagings.map((imaging) => ({
      due: getImagingDueDate(imaging, now),
      item: <ImagingItem key={`imaging-${imaging.id}`} imaging={imaging} />,
    })),
  ].sort((one, other) => Number(other.due) - Number(one.due));
  return (
    <SectionCard title={Container.getInstance(Ids.Content).getString('care.plan.tests.title')}>
      {useLongList(tests).map(({ item }) => item)}
    </SectionCard>
  );
}

function ImagingItem({ imaging }: { imaging: ImagingRecord }) {
  const content = Container.getInstance(Ids.Content);
  const hasButton = useLaunchdarklyBoolean('enable-care-plan-imaging-button', false);
  const { performerName, requesterRef, fileUrl } = imaging;
  const performer = getPerformerType(performerName);
  const title = getReferralTitle(imaging);
  const due = `${content.getString('care.plan.imagings.due.date', 'DUE DATE')} ${formatDate(getImagingDueDate(imaging))}`;
  const clinician = requesterRef?.name || content.getString('care.plan.imagings.ordered.by.placeholder');
  return (
    <OrderItem title={getItemTitle(performer, performerName)}>
      <OrderFacts
        date={due.toLocaleUpperCase()}
        orderedBy={`${content.getString('care.plan.imagings.ordered.by', 'Ordered by')} ${clinician}`}
      />
      <Section title={content.getString('care.plan.imagings.instructions.title', 'INSTRUCTIONS')}>
        <Text typo={Typography.BodyMobile}>{getInstructionsText(performer)}</Text>
      </Section>
      {(title || hasButton) && (
        <OrderBox tests={title ? [title] : []}>
          {hasButton && (
            <ZelkButton
              title={content.getString('care.plan.imagings.action.button.label', 'View PDF')}
              variant={ButtonVariant.Outlined}
              disabled={!fileUrl}
              onPress={() => fileUrl && handleReferralPdf(fileUrl)}
            />
          )}
        </OrderBox>
      )}
    </OrderItem>
  );
}

function getItemTitle(performer: PerformerType, name: string | undefined): string | undefined {
  const content = Container.getInstance(Ids.Content);
  switch (performer) {
    case 'RadNet':
    case 'PravelNerath':
      return name;
    case 'Orvane':
      return content.getString('care.plan.imagings.orvane.performer.title', 'Orvane Clinic Laboratories');
    case 'Wendril':
      return content.getString('care.plan.imagings.wdx.performer.title', 'WDX');
    case 'Other':
      return content.getString('care.plan.imagings.other.item.title', 'Imaging');
  }
}

const BY_REFERRAL_LINK = [
  '1. Receive email & text with RadNet referral link.',
  '2. Schedule via link.',
  '3. RadNet will call to confirm scheduling.',
].join('\n');

function getInstructionsText(performer: PerformerType): string {
  const content = Container.getInstance(Ids.Content);
  switch (performer) {
    case 'RadNet':
      return content.getString('care.plan.imagings.radnet.instructions.text', BY_REFERRAL_LINK);
    case 'PravelNerath':
      return content.getString('care.plan.imagings.pravel.instructions.text', BY_REFERRAL_LINK);
    case 'Orvane':
      return content.getString(
        'care.plan.imagings.orvane.instructions.text',
        'Orvane Clinic will contact you to schedule your imaging.',
      );
    default:
      return content.getString('care.plan.imagings.other.instructions.text', BY_REFERRAL_LINK);
  }
}
