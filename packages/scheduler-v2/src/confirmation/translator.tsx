import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { TranslatorLanguage } from '#/wire/src/visits';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { Color } from '#/zelkui/src/color';
import { Dropdown } from '#/zelkui/src/dropdown/dropdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface TranslatorProps {
  initialValue?: TranslatorLanguage;
  languages: TranslatorLanguage[];
  /** Without a language, no translator is asked for. */
  onSelectLanguage: (language?: TranslatorLanguage) => void;
  /** The visit is booked already, and changes with each call: the field may be emptied to look for another language. */
  isBooked?: boolean;
}

/** Asks for a translator, and for which language. */
export function Translator({ initialValue, languages, onSelectLanguage, isBooked }: TranslatorProps) {
  const [isTicked, setTicked] = useState(Boolean(initialValue));
  const content = Container.getInstance(Ids.Content);
  const placeholder = content.getString('scheduler.v2.translator.search.placeholder', 'Select your language');
  const toggle = () => {
    setTicked(!isTicked);
    onSelectLanguage(undefined);
  };
  return (
    <View style={styles.box}>
      <CheckBoxButton square longText isSelected={isTicked} onPress={toggle}>
        {content.getString('scheduler.v2.translator.title', 'I need a translator')}
      </CheckBoxButton>
      {isTicked ? (
        <Dropdown
          searchable
          searchOptionValue
          options={languages.map((language) => ({
            id: language.id,
            display: language.language_native_name,
            value: language.language_name,
          }))}
          value={initialValue?.language_native_name}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
          noResultsText={content.getString('scheduler.v2.translator.search.no.results', 'No results')}
          onOptionSelect={({ id }) => onSelectLanguage(languages.find((language) => language.id === id))}
          onHandleChangeText={(text) => !text && !isBooked && onSelectLanguage(undefined)}
        />
      ) : (
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
          {content.getString(
            'scheduler.v2.translator.subtitle',
            'Check this box if you want a translator to join the appointment with your provider',
          )}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { gap: Spacing.inGroup, zIndex: 1 } });
