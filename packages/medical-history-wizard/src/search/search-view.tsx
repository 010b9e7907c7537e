/*
 * Draws a search step from plain props and keeps no state of its own. The field reports its text
 * through a callback, and the parent answers with new props, which decide between the common
 * searches and the result list. Pressing an entry in either hands that same entry back to the
 * parent. A failed search adds a retry above the results, which stay as they were.
 */
import { FlatList, Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Pill, pillRows } from '#/common-components/src/generic-search/pill';
import { SearchComponent } from '#/common-components/src/search-bar/search-component';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { StepFrame } from '../frame/step-frame';
import type { Section } from '../sections';
import type { StepOverrides } from '../step-models';
import type { Store } from '../store';

/**
 * The least that an entry needs to be drawn. The view is generic beyond that, so the parent gets
 * back its own type of entry with all its fields.
 */
interface SearchEntry {
  name: string;
  code?: string | number;
}

interface SearchViewProps<Entry> extends Pick<StepOverrides, 'previousButtonOverride'> {
  store: Store;
  section: Section;
  title: string;
  placeholder: string;
  hasTyped: boolean;
  commonSearches: Entry[];
  searchResultsList: Entry[];
  /** Set while the last search has failed. */
  searchAgain?: () => Promise<void>;
  onSearchValueChange: (text: string) => void;
  onSelectedItem: (entry: Entry) => void;
  onNonExistingItemPress: () => void;
  onBackButtonPress: () => void;
}

/** The field; below it common searches until something is typed, then the results and the offer to add what was typed. */
export function SearchView<Entry extends SearchEntry>(props: SearchViewProps<Entry>) {
  const { store, section, placeholder, hasTyped, commonSearches, searchResultsList: results, onSelectedItem } = props;
  const { appStrings } = store;
  const rule = { borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  // Results count even when the field is empty. If the text is cleared while 3 results are listed,
  // they stay until a reply brings an empty list; only then do the common searches return. With
  // text but no results the list is shown as well, because its footer holds the offer to add the
  // text.
  const isSearching = hasTyped || results.length > 0;

  const addItHere = (
    <Touchable
      accessibilityRole="button"
      onPress={() => props.onNonExistingItemPress()}
      style={styles.line}
      testID="search.non.exist.item"
    >
      <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
        {appStrings['medication.search.does.not.exists']}{' '}
        <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText}>
          {appStrings['medication.search.does.not.exists.add.it.here']}
        </Text>
      </Text>
    </Touchable>
  );

  // The frame does not scroll, since the list and the pills below scroll by themselves. Its title
  // gives way as soon as there is one result. Taps are persisted as "handled" so that the first
  // tap on an entry selects it while the keyboard is open, instead of only closing the keyboard.
  return (
    <StepFrame
      store={store}
      scrolls={false}
      title={results.length === 0 ? props.title : undefined}
      previousButtonOverride={props.previousButtonOverride}
      onBackButtonPress={props.onBackButtonPress}
    >
      <SearchComponent placeholder={placeholder} section={section} onSearchValueChange={props.onSearchValueChange} />
      <View style={styles.below}>
        <Text typo={Typography.SystemLabel} color={Color.TextSecondary} accessibilityRole="header">
          {appStrings[isSearching ? 'common.did.you.mean' : 'common.common.searches']}
        </Text>
        {isSearching ? (
          <FlatList
            // Other results are a new list: it starts at its top, and draws one screenful before the rest.
            key={results.map(keyOf).join()}
            data={results}
            keyExtractor={keyOf}
            initialNumToRender={12}
            windowSize={3}
            keyboardShouldPersistTaps="handled"
            onScrollBeginDrag={Keyboard.dismiss}
            ListHeaderComponent={props.searchAgain && <FailedState onRetry={props.searchAgain} />}
            ListFooterComponent={hasTyped ? addItHere : null}
            renderItem={({ item, index }) => (
              <Touchable
                accessibilityRole="button"
                onPress={() => onSelectedItem(item)}
                style={[styles.line, styles.ruled, rule]}
                testID={`search.item.${index}`}
              >
                <Text typo={Typography.BodyMobile}>{capitalizeWords(item.name)}</Text>
              </Touchable>
            )}
          />
        ) : (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[pillRows, styles.chips]}>
            {commonSearches.map((entry, index) => (
              <Pill
                key={entry.name}
                title={entry.name}
                onPress={() => onSelectedItem(entry)}
                testID={`search.common.${index}`}
              />
            ))}
          </ScrollView>
        )}
      </View>
    </StepFrame>
  );
}

/**
 * Joins both parts because the code is optional and need not differ between names: 'J45' and
 * 'Asthma' give "J45 Asthma". The list's own key is made of these too, so a change in any result
 * or in their order mounts a new list.
 */
function keyOf({ code, name }: SearchEntry): string {
  return `${code} ${name}`;
}

/**
 * For display only; the entry that is passed on keeps its spelling. Just the first character of
 * each word changes, and words part at whitespace: "type 2 diabetes" becomes "Type 2 Diabetes",
 * but "non-toxic goiter" becomes "Non-toxic Goiter".
 */
function capitalizeWords(name: string): string {
  return name.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
}

/**
 * `below` takes the height left under the field. That bounds the list, which it needs in order to
 * scroll and to draw only the rows near the screen.
 */
const styles = StyleSheet.create({
  below: { flex: 1, gap: Spacing.tight },
  chips: { paddingVertical: Spacing.inGroup },
  line: { justifyContent: 'center', minHeight: 52, paddingVertical: Spacing.inGroup },
  ruled: { borderBottomWidth: 1 },
});
