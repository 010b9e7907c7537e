import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { LanguageCode } from '#/utils/src/locale/locales';
import { Color } from '#/zelkui/src/color';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { SchedulerFilters } from '../slots/free-times';
import { CheckCircle } from '../slots/slot-pill';

interface FiltersProps {
  filters: SchedulerFilters;
  onSubmit: (filters: SchedulerFilters) => void;
}

/** Chooses the language that the clinicians speak. It counts once it is applied. */
export function Filters({ filters, onSubmit }: FiltersProps) {
  const { language } = filters;
  const [ticked, setTicked] = useState(language.selected);
  const content = Container.getInstance(Ids.Content);
  const options = [
    [LanguageCode.English, content.getString('scheduler.v2.language.english_speaker')],
    [LanguageCode.Spanish, content.getString('scheduler.v2.language.spanish_speaker')],
  ] as const;
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {content.getString('scheduler.v2.language.title')}
        </Text>
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
          {content.getString('scheduler.v2.language.subtitle', 'Filter by languages the provider speaks.')}
        </Text>
        {options.map(([value, label]) => (
          <Touchable
            key={value}
            accessible
            accessibilityRole="radio"
            accessibilityState={{ checked: value === ticked }}
            style={styles.row}
            onPress={() => setTicked(value)}
          >
            <Text typo={Typography.BodyMobile} style={styles.label}>
              {label}
              {value === language.default && content.getString('scheduler.v2.language.default', ' (default)')}
            </Text>
            <CheckCircle isChecked={value === ticked} size={28} />
          </Touchable>
        ))}
      </ScrollView>
      <ScreenFooter>
        <ZelkButton
          title={content.getString('common.apply', 'Apply')}
          onPress={() => onSubmit({ ...filters, language: { ...language, selected: ticked } })}
        />
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: Spacing.inGroup, paddingHorizontal: Spacing.margin, paddingTop: Spacing.underHeader },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  label: { flex: 1 },
});
