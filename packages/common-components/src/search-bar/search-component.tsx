import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { TextInput } from '#/zelkui/src/text-input/text-input';
import { View } from '#/zelkui/src/view/view';
import { ClearButton } from './clear-button';

interface SearchComponentProps<Section> {
  placeholder?: string;
  /** Handed back with every change. */
  section: Section;
  /** Deals with its own failures. */
  onSearchValueChange: (text: string, section: Section) => unknown;
}

/** A search field inside a form. */
export function SearchComponent<Section>({ placeholder, section, onSearchValueChange }: SearchComponentProps<Section>) {
  const borderColor = colorFromTheme(useTheme(), Color.TextGeneral);
  const [text, setText] = useState('');
  const change = (typed: string) => {
    setText(typed);
    onSearchValueChange(typed, section);
  };

  return (
    <View backgroundColor={text ? Color.FocusBkg : Color.BackgroundNotChat} style={[styles.field, { borderColor }]}>
      <TextInput
        testID="search.input"
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        value={text}
        onChangeText={change}
        style={styles.input}
      />
      {text ? (
        <ClearButton
          testID="search.clear.input"
          accessibilityLabel={Container.getInstance(Ids.Content).getString('common.clear')}
          onPress={() => change('')}
        />
      ) : (
        <Icon name="magnifyingGlass" size={20} color={Color.TextSecondary} style={styles.glass} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingEnd: 4, borderWidth: 1, borderRadius: 26 },
  input: { flex: 1, minWidth: 0, minHeight: 50, paddingStart: Spacing.margin },
  glass: { marginHorizontal: 12 },
});
