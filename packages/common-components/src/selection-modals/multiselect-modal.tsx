import { type RouteProp, useRoute } from '@react-navigation/core';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { findByText } from '#/utils/src/text/search';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkRadioButton } from '#/zelkui/src/zelk-radio-button/zelk-radio-button';
import { Screen } from '../screen/screen';
import { ClosingHeader } from '../search-bar/closing-header';
import { OutlinedSearchbar } from '../search-bar/outlined-searchbar';

interface Option {
  /** What its pill shows. */
  key: string;
  value: unknown;
}

/** The callbacks close the screen. */
export interface MultiselectModalParams {
  title: string;
  itemTitle?: string;
  options: Option[];
  selected?: Option[];
  saveTitle: string;
  removeTitle: string;
  onSelected: (selection: Option[]) => void;
  onRemove: () => void;
  onCancel: () => void;
}

/** Nothing in the app opens it yet. Several choices among pills, which the search narrows. */
export function MultiselectModal() {
  const { params } = useRoute<RouteProp<{ modal: MultiselectModalParams }>>();
  const content = Container.getInstance(Ids.Content);
  const [selection, setSelection] = useState(params.selected ?? []);
  const [query, setQuery] = useState('');

  const isSelected = (option: Option) => selection.some(({ value }) => value === option.value);
  const toggle = (option: Option) =>
    setSelection(isSelected(option) ? selection.filter(({ value }) => value !== option.value) : [...selection, option]);
  const shown = findByText(params.options, query, ({ key }) => key);

  return (
    <Screen
      invert
      renderHeader={() => (
        <ClosingHeader
          title={params.title}
          closeLabel={content.getString('common.clear')}
          onClose={() => params.onCancel()}
        />
      )}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text typo={Typography.BodyMobileBold}>{params.itemTitle}</Text>
        <View style={styles.pills}>
          {shown.map((option, index) => (
            <ZelkRadioButton
              key={option.key}
              value={option.key}
              index={index}
              isSelected={isSelected(option)}
              onPress={() => toggle(option)}
            />
          ))}
        </View>
        <OutlinedSearchbar placeholder={content.getString('common.search', 'Search')} onUpdateQuery={setQuery} />
      </ScrollView>
      <ScreenFooter>
        <Button title={params.saveTitle} onPress={() => params.onSelected(selection)} />
        <Button type={ButtonType.Secondary} title={params.removeTitle} onPress={() => params.onRemove()} />
      </ScreenFooter>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingTop: Spacing.underHeader },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.inGroup },
});
