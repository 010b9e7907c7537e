/*
 * Draws the contents of the cards for notes, prescriptions and laboratory tests from the records
 * of a plan. Each component turns one record into a card and leaves out or words differently what
 * the record lacks. Links lead to a pharmacy search or an explanation, and a chosen pharmacy makes
 * the plan's model load again. Nothing is stored here, so a card changes when its props do.
 */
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
import type { CarePlanHomeModelDefaultImplementation } from './care-plan-model';
import { CarePlanItem, CarePlanItemContent, Divider, PlanLink } from './plan-card';

/**
 * The date is optional: without one the right-hand text stays empty and the provider keeps the
 * row.
 */
export function DoctorNotesContent({ note: { provider, created, content } }: { note: CarePlanNote }) {
  return (
    <CarePlanItem>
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
    </CarePlanItem>
  );
}

/** The year shows only when it is another one. */
function formatDay(date: Date | undefined): string | undefined {
  // Passes a missing date on as undefined, because dayjs(undefined) would mean now and date the
  // note today.
  if (!date) return undefined;
  // During 2025, a note of 5 March 2025 reads "Mar 05" and one of 5 March 2024 reads "Mar 05,
  // 2024".
  return dayjs(date).format(dayjs().isSame(date, 'year') ? 'MMM DD' : 'MMM DD, YYYY');
}

interface PharmacyGroupProps {
  prescription: CarePlanPrescription;
  /** Of the plan that holds it. What stands in the archive has none, and leads nowhere. */
  model?: CarePlanHomeModelDefaultImplementation;
}

/**
 * The pharmacy and the model together decide what follows the medications. With a pharmacy the
 * text says where the prescription went; with only a model it says unsent and offers the search;
 * with neither, the medications stand alone, without divider or text.
 */
export function PharmacyGroup({ prescription: { medications, pharmacy }, model }: PharmacyGroupProps) {
  const content = Container.getInstance(Ids.Content);
  // Reloads only when the search hands back a pharmacy; leaving it without a choice keeps the plan
  // as it is. The card does not take over the choice itself but waits for the reloaded plan to
  // carry it.
  const choosePharmacy = () =>
    NavService.navigate(Routes.PharmacySearch, { onDone: (chosen) => chosen && void model?.fetchData() });
  return (
    <CarePlanItem>
      {medications.map(({ code, name, dosage, instructions }) => (
        <CarePlanItemContent
          key={code}
          leftHeaderText={createMedicationTitle({ name, dosage })}
          description={instructions}
        />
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
    </CarePlanItem>
  );
}

/**
 * Taken from the prescription's own list, so it follows changes in the wire type.
 */
type Medication = CarePlanPrescription['medications'][number];

/**
 * A name "Ibuprofen" with the dosage "200 mg" becomes "Ibuprofen 200 mg".
 */
const createMedicationTitle = ({ name, dosage }: Pick<Medication, 'name' | 'dosage'>) => `${name} ${dosage}`;

/** The tests that one laboratory makes. */
export function PerformerGroup({ group: { performer, labs } }: { group: PlanLab }) {
  const content = Container.getInstance(Ids.Content);
  // The service may leave the laboratory out.
  const location = labNameBuilder(performer?.name) ?? '';
  // Opens the explanation of one test: the code selects the content, and the description names the
  // same place as the card's heading.
  const explain = (code: string, title: string) =>
    NavService.navigate(Routes.CarePlanItemInfoScreen, {
      type: InfoItemType.LABS,
      contentCode: code,
      title,
      description: content.getLongString('carePlanItemInfo.labs.howItWorks', undefined, { location }),
    });
  // The key joins code and date because one test may be ordered more than once; the code alone
  // would then give two rows the same key.
  return (
    <CarePlanItem>
      <Text typo={Typography.WebInfoBold} style={styles.card}>
        {content.getString('carePlan.care_plan_home.lab_instructions', undefined, { location })}
      </Text>
      {labs.map(({ code, name, created }) => (
        <Fragment key={`${code} ${created}`}>
          <Divider />
          <CarePlanItemContent
            leftHeaderText={name}
            rightHeaderButtonText={content.getString('carePlan.lab.what_is_it')}
            onPressRightHeader={() => explain(code, name)}
          />
        </Fragment>
      ))}
    </CarePlanItem>
  );
}

/**
 * The card style serves both as a container, where the gap spaces its children, and on single
 * texts, where only the padding shows.
 */
const styles = StyleSheet.create({
  card: { gap: Spacing.inGroup, padding: Spacing.inCard },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.inGroup },
  grows: { flex: 1 },
});
