import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { TextLink } from '#/common-components/src/search/text-link';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import {
  formatMedicationName,
  getMedicalDisclaimerText,
  getSymptomImageUrl,
  getSymptomNameByTreatmentType,
  hasDrugInfo,
} from '../texts/treatments';
import { DisplayBox, PlanCard } from './display-box';
import type { PlanScreenModel } from './plan-screen-model';

/** What the plan treats, and with what. */
export const PlanDetails = observer(function PlanDetails({ model }: { model: PlanScreenModel }) {
  const content = Container.getInstance(Ids.Content);
  const { symptomCode, treatmentPlan, planInfoText, medicationInfoData } = model;
  const { treatmentType } = treatmentPlan;
  const disclaimer = getMedicalDisclaimerText(treatmentType);
  const symptomName =
    getSymptomNameByTreatmentType(treatmentType) || (symptomCode && content.getSymptomName(symptomCode));
  return (
    <>
      {symptomName && (
        <View style={styles.symptom}>
          <SymptomIcon uri={symptomCode && getSymptomImageUrl(symptomCode)} size={65} />
          <View style={styles.grows}>
            <Text typo={Typography.H3Mobile} accessibilityRole="header">
              {symptomName}
            </Text>
            <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
              {content.getString('treatmentPlan.acceptPlanScreen.symptom.subtext')}
            </Text>
          </View>
        </View>
      )}
      {planInfoText && (
        <PlanCard>
          <Text typo={Typography.BodyMobile}>{content.getString(runtimeKey(planInfoText))}</Text>
        </PlanCard>
      )}
      {medicationInfoData && (
        <DisplayBox title={content.getString('treatmentPlan.medication.title')} icon="pills">
          <PlanCard>
            <Text typo={Typography.BodyMobileBold}>{formatMedicationName(medicationInfoData)}</Text>
            <Text typo={Typography.BodyMobile}>{medicationInfoData.instructions}</Text>
            {hasDrugInfo(medicationInfoData) && (
              <TextLink
                title={content.getString('treatmentPlan.medication.drugInfo', '')}
                onPress={model.onDrugInfoPress}
                style={styles.link}
              />
            )}
            {disclaimer && (
              <View style={styles.disclaimer}>
                <Icon name="info" size={20} />
                <Text typo={Typography.InfoInfo} style={styles.grows}>
                  {disclaimer}
                </Text>
              </View>
            )}
          </PlanCard>
        </DisplayBox>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  symptom: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  grows: { flex: 1 },
  link: { alignSelf: 'flex-start' },
  disclaimer: { flexDirection: 'row', gap: Spacing.inGroup },
});
