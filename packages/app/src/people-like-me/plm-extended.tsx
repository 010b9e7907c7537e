import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { formatNumOfPeople, MINIMUM_PLM } from '#/utils/src/numbers/format-num-of-people';
import { getAgeGroup } from '#/utils/src/profile/get-age-group';
import { contentCodeForProfileFeatureValue } from '#/utils/src/profile/profile-codes';
import { Color } from '#/zelkui/src/color';
import { type DrawerContentProps, withDrawer } from '#/zelkui/src/decorators/with-drawer';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { age as ageOf, getGender } from '../store/user/user-selectors';
import { aggregateSymptoms } from './aggregate-symptoms';
import type { PeopleLikeMeParams } from './people-like-me-screens';

function PeopleLikeMe({ plm, messages, context }: PeopleLikeMeParams & DrawerContentProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const gender = useSelector(getGender);
  const age = useSelector(ageOf, Object.is);
  const wording = context === 'anamnestic' ? 'chat' : 'homepage';
  const body = content.getString(`${wording}.plm.body`, undefined, {
    gender: content.getString(`common.gender.${gender === 'female' ? 'women' : 'men'}.lowercase`),
    plm: formatNumOfPeople(plm, { min: MINIMUM_PLM, showExactAbove: true }),
  });
  return (
    <View style={styles.drawer}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text typo={Typography.SystemBold} accessibilityRole="header">
            {content.getString(`${wording}.plm.title`)}
          </Text>
          <View style={[styles.pill, { backgroundColor: colorFromTheme(theme, Color.ButtonBlueText) }]}>
            <Text typo={Typography.NoticeTextBold} color={Color.TextOverChat}>
              {formatNumOfPeople(plm, { min: MINIMUM_PLM })}
            </Text>
          </View>
        </View>
        <Text>{body}</Text>
        <View style={[styles.line, styles.apart]}>
          {!!gender && <Text color={Color.TextSecondary}>{genderLine(gender)}</Text>}
          {Number.isFinite(age) && (
            <Text
              color={Color.TextSecondary}
            >{`${content.getString('common.age')}: ${getAgeGroup(age).join(' - ')}`}</Text>
          )}
        </View>
      </View>
      <Symptoms codes={aggregateSymptoms(messages)} />
    </View>
  );
}

function genderLine(gender: string): string {
  const content = Container.getInstance(Ids.Content);
  const code = contentCodeForProfileFeatureValue(gender);
  const name = content.getField({ type: 'profileFeatureValue', code, name: 'displayValue', defaultValue: '' });
  return `${content.getString('common.gender')} ${name}`;
}

function Symptoms({ codes }: { codes: string[] }) {
  const theme = useTheme();
  if (!codes.length) return null;
  const band = { backgroundColor: colorFromTheme(theme, Color.BackgroundLight) };
  return (
    <ScrollView style={[styles.band, band]} contentContainerStyle={[styles.line, styles.chips]}>
      {codes.map((code, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a symptom may be named twice.
        <View key={index} style={[styles.chip, { borderColor: colorFromTheme(theme, Color.GeneralSubtle) }]}>
          <Text typo={Typography.InfoInfo}>{Container.getInstance(Ids.Content).getSymptomName(code)}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

/** How many people like the member there are, and what makes them alike. */
export const PLMExtended = withDrawer(mapNavigationToProps(Routes.PLM, ['plm', 'messages', 'context'])(PeopleLikeMe));

const styles = StyleSheet.create({
  drawer: { gap: Spacing.betweenFields, paddingBottom: 50 },
  texts: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.inGroup },
  apart: { justifyContent: 'space-between' },
  pill: { justifyContent: 'center', minHeight: 24, paddingHorizontal: Spacing.inGroup, borderRadius: 12 },
  band: { maxHeight: 200 },
  chips: { paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inCard },
  chip: {
    justifyContent: 'center',
    minHeight: 26,
    paddingHorizontal: Spacing.betweenCards,
    borderWidth: 2,
    borderRadius: 13,
  },
});
