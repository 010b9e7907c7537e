import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { PTTSymptom, SymptomPage } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { View } from '#/zelkui/src/view/view';
import { MainTitle, RegularMarkdown, RegularText, SymptomName } from '../../blocks/text-roles';

export function Symptom({ concerningSymptoms, mySymptoms, potentialSymptoms, ...texts }: SymptomPage) {
  return (
    <View style={styles.page}>
      {concerningSymptoms && (
        <Section title={texts.concerningSymptomTitle} body={texts.concerningSymptomBody}>
          {concerningSymptoms.map(({ value, displayValue }) => (
            <View key={value} style={styles.point}>
              <View backgroundColor={Color.TextGeneral} style={styles.bullet} />
              <View flex={1}>
                <RegularMarkdown>{displayValue}</RegularMarkdown>
              </View>
            </View>
          ))}
        </Section>
      )}
      {mySymptoms && (
        <Section title={texts.symptomHeader} body={texts.mySymptomsTitle}>
          {mySymptoms.map(toCard)}
        </Section>
      )}
      {potentialSymptoms && (
        <Section title={texts.potentialSymptomTitle} body={texts.potentialSymptomBody}>
          {potentialSymptoms.map(toCard)}
        </Section>
      )}
    </View>
  );
}

function Section({ title, body, children }: { title?: string; body?: string; children: ReactNode }) {
  return (
    <View>
      <MainTitle>{title}</MainTitle>
      <RegularText>{body}</RegularText>
      {children}
    </View>
  );
}

const toCard = (symptom: PTTSymptom) => <SymptomCard key={symptom.code} {...symptom} />;

function SymptomCard({ name, detailedDescription, iconURL }: PTTSymptom) {
  return (
    <View style={styles.card}>
      <SymptomIcon uri={iconURL} size={56} />
      <View style={styles.texts}>
        <SymptomName>{name}</SymptomName>
        <RegularMarkdown>{detailedDescription}</RegularMarkdown>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 30 },
  point: { flexDirection: 'row', gap: Spacing.betweenCards, marginTop: Spacing.inGroup },
  bullet: { width: 6, height: 6, borderRadius: 3, marginTop: Spacing.inGroup },
  card: { flexDirection: 'row', alignItems: 'center', gap: 15, marginTop: 15 },
  texts: { flex: 1 },
});
