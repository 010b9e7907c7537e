import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { TextLink } from '#/common-components/src/search/text-link';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { FrequencyType } from '#/wire/src/treatments';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { showMedicationSelectInfo } from '../plan/popups';
import { Select } from '../preferences/select';
import type { MedicationOption } from '../records/options';
import type { StepProps } from './select-model';
import { getPriceString, medicationsByName } from './select-texts';
import { StepPage } from './step-page';
import { MedicationSelectExitCodes } from './treatment-steps';

const text = (key: KeyAfter<'treatmentSelect.medication_select.'>) =>
  Container.getInstance(Ids.Content).getString(`treatmentSelect.medication_select.${key}`, '');

export const MedicationSelect = observer(function MedicationSelect({ model }: StepProps) {
  const { medicationOptions, selectedMedication } = model;
  return (
    <StepPage
      title={text('preferred_medication')}
      onContinue={() => model.getNextScreen(MedicationSelectExitCodes.CONTINUE_WITH_MEDICATION)}
    >
      <TextLink title={text('learn_more')} style={styles.link} onPress={showMedicationSelectInfo} />
      {[...medicationsByName(medicationOptions)].map(([name, medications]) => (
        <Select
          key={name}
          title={name}
          message={medications[0]?.description}
          items={medications}
          selectedItemIndex={medications.findIndex(({ id }) => id === selectedMedication?.id)}
          onItemSelected={(medication) => model.updateMedication(medication)}
          renderSelectItem={(medication) => <Dosage medication={medication} />}
        />
      ))}
    </StepPage>
  );
});

function Dosage({ medication }: { medication: MedicationOption }) {
  const { strength, unit, frequency, prices } = medication;
  const daily = frequency === FrequencyType.DAILY ? `${text('daily')} ` : '';
  return (
    <View style={styles.option}>
      <Text typo={Typography.BodyMobileBold}>{`${daily}${strength} ${unit}`}</Text>
      <Text typo={Typography.BodyMobile}>{`(${getPriceString(prices[0]?.pricePerDose)}/${text('dose')})`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  option: { flexDirection: 'row', gap: Spacing.inGroup, padding: Spacing.inCard },
});
