import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { PTTMedication, TreatmentPage } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { TextWithDirection } from '#/zelkui/src/text-with-direction/text-with-direction';
import { View } from '#/zelkui/src/view/view';
import { RegularMarkdown, SmallText, SubTitle } from '../../blocks/text-roles';
import { medicationColor } from './medication-colors';
import { MedicationTextBox } from './medication-text-box';

export type Prefixes = Pick<TreatmentPage, 'brandNamePrefix' | 'categoryPrefix'>;

/** The details of the chosen medication. */
export function Med({ index, med, brandNamePrefix, categoryPrefix }: { index: number; med: PTTMedication } & Prefixes) {
  const { name, brand_names, category, description, prescription } = med.medsFields;
  const brands = Array.isArray(brand_names) ? brand_names.join(', ') : '';
  const share = `${med.percentages}%`;
  return (
    <View testID="ptt.medication" style={styles.details}>
      <View>
        <View style={styles.title}>
          <View style={[styles.dot, { backgroundColor: medicationColor(index) }]} />
          <View flex={1}>
            <SubTitle>{name}</SubTitle>
          </View>
          <TextWithDirection TextComponent={SubTitle}>{share}</TextWithDirection>
        </View>
        <RegularMarkdown>{prefixed(brandNamePrefix, brands)}</RegularMarkdown>
        <RegularMarkdown>{prefixed(categoryPrefix, category)}</RegularMarkdown>
      </View>
      <RegularMarkdown>{description}</RegularMarkdown>
      {!!prescription && (
        <View backgroundColor={Color.GeneralSubtle} style={styles.pill}>
          <SmallText color={Color.TextGeneral}>{prescription}</SmallText>
        </View>
      )}
      {med.warnings?.map((warning) => (
        <MedicationTextBox key={warning}>{warning}</MedicationTextBox>
      ))}
    </View>
  );
}

function prefixed(prefix: string | undefined, text: string | undefined): string | undefined {
  return text && [prefix, text].join(' ').trim();
}

const styles = StyleSheet.create({
  details: { gap: 15 },
  title: { flexDirection: 'row', gap: Spacing.inGroup },
  dot: { width: 15, height: 15, borderRadius: 7.5, marginTop: Spacing.tight },
  pill: { alignSelf: 'flex-start', borderRadius: 20, paddingVertical: 10, paddingHorizontal: 20 },
});
