import { useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { FrequencyType } from '#/wire/src/treatments';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { MedicationOption } from '../records/options';
import { Medication } from './medication';
import { Select } from './select';

function SelectMedication({
  medicationOptions,
  selectedMedication,
  onMedicationChanged,
}: ParamsOf<typeof Routes.SelectMedicationScreen>) {
  const content = Container.getInstance(Ids.Content);
  const { shown, activity } = useActivity();
  const [change] = useState(() => oneRunAtATime((medication: MedicationOption) => onMedicationChanged(medication)));
  const choose = async (medication: MedicationOption) => {
    activity.showActivity();
    await change(medication);
    activity.hideActivity();
  };
  const renderGroup = (frequency: FrequencyType, title: TextKey, message?: TextKey) => {
    const items = medicationOptions
      .filter((medication) => medication.frequency === frequency)
      .sort(sortMedicationsByNameAndStrength);
    return (
      <Select
        isCentered
        title={content.getString(title)}
        message={message && content.getString(message)}
        items={items}
        selectedItemIndex={items.findIndex(({ id }) => id === selectedMedication?.id)}
        onItemSelected={choose}
        renderSelectItem={(medication) => <Medication data={medication} priceData={medication.prices[0]} />}
      />
    );
  };
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          centerTitle={content.getString('treatmentPlan.otherMedication.title')}
          rightIconName="closeX"
          accessibilityLabelRightBtn={content.getString('common.close')}
          onRightIconPress={onBackPress}
        />
      )}
    >
      <Page gap={Spacing.betweenSections}>
        <Text typo={Typography.BodyMobile}>{content.getString('treatmentPlan.otherMedication.message')}</Text>
        {renderGroup(
          FrequencyType.AS_NEEDED,
          'treatmentPlan.otherMedication.asNeededSelect.title',
          'treatmentPlan.otherMedication.asNeededSelect.message',
        )}
        {renderGroup(FrequencyType.DAILY, 'treatmentPlan.otherMedication.daily.title')}
      </Page>
      {shown && <Activity />}
    </Screen>
  );
}

export function sortMedicationsByNameAndStrength(one: MedicationOption, other: MedicationOption): number {
  return one.name.localeCompare(other.name) || Number(one.strength) - Number(other.strength);
}

/** All medications on offer. Whoever opened it closes it, once the chosen one has its price. */
export const SelectMedicationScreen = mapNavigationToProps(Routes.SelectMedicationScreen, [
  'medicationOptions',
  'selectedMedication',
  'onMedicationChanged',
])(SelectMedication);
