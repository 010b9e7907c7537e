import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { InfoItemType } from '#/services/src/enumerations/info-item-type';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { labNameBuilder } from '#/utils/src/labs/lab-name-builder';
import type { CarePlanNote, CarePlanPrescription } from '#/wire/src/care-plan';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { PlanLab } from './build-care-plan';
import type { CarePlanModel } from './care-plan-model';
import { Divider, PlanCard, PlanCardContent, PlanLink } from './plan-card';

export function NoteCard({ note: { provider, created, content } }: { note: CarePlanNote }) {
  return (
    <PlanCard>
      <View style={styles.card}>
        <View style={styles.row}>
          <Text typo={Typography.WebInfo} color={Color.TextSecondary} style={styles.grows}>
            {provider}
          </Text>
          <Text typo={Typography.WebInfo} color={Color.TextSecondary}>
            {formatDay(parseDate(created))}
          </Text>
        </View>
        <Markdown writer="unknown" typo={Typography.WebBody} color={Color.TextGeneral} linkColor={Color.ButtonBlueText}>
          {content}
        </Markdown>
      </View>
    </PlanCard>
  );
}

/** The year shows only when it is another one. */
function formatDay(date: Date | undefined): string | undefined {
  if (!date) return undefined;
  return dayjs(date).format(dayjs().isSame(date, 'year') ? 'MMM DD' : 'MMM DD, YYYY');
}

interface PrescriptionCardProps {
  prescription: CarePlanPrescription;
  /** Of the plan that holds it. What stands in the archive has none, and leads nowhere. */
  model?: CarePlanModel;
}

export function PrescriptionCard({ prescription: { medications, pharmacy }, model }: PrescriptionCardProps) {
  const content = Container.getInstance(Ids.Content);
  const choosePharmacy = () =>
    NavService.navigate(Routes.PharmacySearch, { onDone: (chosen) => chosen && void model?.load() });
  return (
    <PlanCard>
      {medications.map(({ code, name, dosage, instructions }) => (
        <PlanCardContent key={code} title={`${name} ${dosage}`} description={instructions} />
      ))}
      {medications.length > 0 && (pharmacy || model) && <Divider />}
      {(pharmacy || model) && (
        <Text typo={Typography.WebH5} style={styles.card}>
          {content.getString(
            pharmacy ? 'carePlan.medications.sent_to_your_pharmacy' : 'care.plan.prescriptions.unsent',
          )}
        </Text>
      )}
      {model && !pharmacy && (
        <PlanLink text={content.getString('care.plan.prescriptions.no_pharmacy')} onPress={choosePharmacy} />
      )}
    </PlanCard>
  );
}

/** The tests that one laboratory makes. */
export function LabsCard({ group: { performer, labs } }: { group: PlanLab }) {
  const content = Container.getInstance(Ids.Content);
  // The service may leave the laboratory out.
  const location = labNameBuilder(performer?.name) ?? '';
  const explain = (code: string, title: string) =>
    NavService.navigate(Routes.CarePlanItemInfoScreen, {
      type: InfoItemType.LABS,
      contentCode: code,
      title,
      description: content.getLongString('carePlanItemInfo.labs.howItWorks', undefined, { location }),
    });
  return (
    <PlanCard>
      <Text typo={Typography.WebInfoBold} style={styles.card}>
        {content.getString('carePlan.care_plan_home.lab_instructions', undefined, { location })}
      </Text>
      {labs.map(({ code, name, created }) => (
        <Fragment key={`${code} ${created}`}>
          <Divider />
          <PlanCardContent
            title={name}
            link={{ text: content.getString('carePlan.lab.what_is_it'), onPress: () => explain(code, name) }}
          />
        </Fragment>
      ))}
    </PlanCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.inGroup, padding: Spacing.inCard },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.inGroup },
  grows: { flex: 1 },
});
