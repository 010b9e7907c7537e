/*
 * Lays out the treatment page: its title, the specialists, the advice on treatment and the
 * medications. The page's whole record is spread into the specialists and the medications, and the
 * latter turn into a text box or a widget depending on what the record holds.
 */
import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { TreatmentPage } from '#/wire/src/ptt';
import { MainTitle, RegularMarkdown, SubTitle } from '../../blocks/text-roles';
import { MedicationTextBox } from './medication-text-box';
import { hasShare, MedsWidget } from './meds-widget';
import { Specialists } from './specialists';

export function Treatment(page: TreatmentPage) {
  return (
    <View>
      <MainTitle>{page.treatmentHeaderTitle}</MainTitle>
      <View style={styles.sections}>
        <Specialists {...page} />
        <View>
          <SubTitle>{page.howToTreatTitle}</SubTitle>
          <RegularMarkdown>{page.howToTreatCondition}</RegularMarkdown>
        </View>
        <View>
          <SubTitle>{page.medicationsTitle}</SubTitle>
          <Medications {...page} />
        </View>
      </View>
    </View>
  );
}

/**
 * An absent noMeds counts as 0. With 20, medsNoMeds stands above medsBody; with 0 there is
 * medsNoPercents alone.
 */
function Medications({ medications, noMeds = 0, brandNamePrefix, categoryPrefix, ...texts }: TreatmentPage) {
  // An empty list ends here even when noMeds is 20. Shares are filtered later, so a list without
  // any share still gets its text.
  if (!medications?.length) return <MedicationTextBox>{texts.medsNoDat}</MedicationTextBox>;
  return (
    <View style={styles.medications}>
      {noMeds > 0 && <MedicationTextBox>{texts.medsNoMeds}</MedicationTextBox>}
      <RegularMarkdown>{noMeds > 0 ? texts.medsBody : texts.medsNoPercents}</RegularMarkdown>
      <MedsWidget medications={medications.filter(hasShare)} {...{ brandNamePrefix, categoryPrefix }} />
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: Spacing.underHeader }, medications: { gap: 15 } });
