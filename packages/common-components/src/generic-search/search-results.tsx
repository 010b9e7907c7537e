import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useSafePromise } from '#/decorators/src/use-safe-promise';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { fetchIntentLabel } from '../clinical-search/intent-look-ups';
import { OtherIssueV2 } from '../intent-search/known-intents';
import { resultListSettings, type ScrollListeners } from '../search/list-settings';
import { SearchEmptyListView } from '../search/search-empty-list-view';
import { TextLink } from '../search/text-link';
import type { ItemId, ItemView, RawItem } from './generic-search-params';
import { type Row, toRows } from './result-rows';
import type { SearchOptionProps } from './search-option';
import { useScrollToEnd } from './use-scroll-to-end';

/** What is picked by a member who can't find their concern. */
interface CatchAllIntent {
  id: number;
  label: string;
}

interface SearchResultsProps<Item> extends ScrollListeners {
  results: Item[];
  itemExtractor: (item: Item) => ItemView;
  onSelect: (item: Item | CatchAllIntent) => void;
  OptionComponent: ComponentType<SearchOptionProps>;
  selectedIds: ItemId[];
  initiallySelectedIds: ItemId[];
  renderSortedOptions?: boolean;
  setAZMode?: (isOn: boolean) => void;
  /** Also takes the way to the catch-all intent away. */
  isAZDisabled?: boolean;
  loading?: boolean;
  loadMore?: () => void;
  enableEmptyResults?: boolean;
  emptyListInstructionsTitle?: string;
  sourceUrl?: string;
  renderHeaderComponent?: () => ReactNode;
  renderFooterComponent?: () => ReactNode;
  /** Lets the footer show under an empty list. */
  noResults?: boolean;
  renderCustomDesignElement?: (onPress: () => void) => ReactNode;
  enableScrollToEndButton?: boolean;
  scrollButtonTappedEvent?: () => void;
  analyticsExtra?: AnalyticsProperties;
}

export function SearchResults<Item extends RawItem>(props: SearchResultsProps<Item>) {
  const { results, OptionComponent, renderCustomDesignElement, loading = false } = props;
  const content = Container.getInstance(Ids.Content);
  const list = useRef<FlatList<Row<Item>>>(null);
  const hasEscapePath = useLaunchdarklyBoolean('intent-search-escape-path', false) && !props.isAZDisabled;
  const { hasMoreBelow, listeners } = useScrollToEnd(list, props.enableScrollToEndButton ?? false, results.length);

  const pick = (item: Item | CatchAllIntent) => {
    const analytics = Container.getInstance(Ids.Analytics);
    void analytics.trackButtonPress(ButtonPressTargets.SELECT_AUTOCOMPLETE, { ...props.analyticsExtra });
    props.onSelect(item);
  };

  const renderRow = ({ item: row, index }: { item: Row<Item>; index: number }) => {
    if (row.delimiterTitle !== undefined) return <LetterRow letter={row.delimiterTitle} />;
    const onPress = () => pick(row.data);
    if (row.data.useCustomDesign && renderCustomDesignElement) return <View>{renderCustomDesignElement(onPress)}</View>;
    const { title, subtitle, iconUrl } = row.view;
    return <OptionComponent {...{ title, subtitle, iconUrl, index }} isSelected={row.isSelected} onSelect={onPress} />;
  };

  const scrollToEnd = () => {
    props.scrollButtonTappedEvent?.();
    list.current?.scrollToEnd({ animated: true });
  };

  return (
    <>
      {props.renderHeaderComponent?.()}
      {hasEscapePath && !props.renderSortedOptions && (
        <View style={styles.suggestions}>
          <Text typo={Typography.SystemLabel} color={Color.TextSecondary}>
            {content.getString('search.results.header.suggestions')}
          </Text>
          <TextLink
            title={content.getString('search.results.header.viewAll')}
            onPress={() => props.setAZMode?.(true)}
          />
        </View>
      )}
      <View style={styles.shrinks}>
        <FlatList
          {...resultListSettings(props)}
          {...listeners}
          ref={list}
          style={styles.shrinks}
          data={toRows(results, props)}
          keyExtractor={({ view }, index) => `${view.id ?? 'empty'}_${index}`}
          renderItem={renderRow}
          onEndReached={props.loadMore}
          onEndReachedThreshold={0.2}
          ListEmptyComponent={
            loading || props.enableEmptyResults ? (
              <SearchEmptyListView
                emptyListInstructionsTitle={props.emptyListInstructionsTitle}
                sourceUrl={props.sourceUrl}
              />
            ) : null
          }
        />
        {hasMoreBelow && <ScrollToEndButton onPress={scrollToEnd} />}
      </View>
      {hasEscapePath && !loading ? (
        <CannotFindLink onPick={pick} />
      ) : (
        (results.length > 0 || props.noResults) && props.renderFooterComponent?.()
      )}
    </>
  );
}

function LetterRow({ letter }: { letter: string }) {
  return (
    <View testID={`letter_${letter}`} style={styles.letterRow}>
      <View backgroundColor={Color.Gray90} style={styles.letter}>
        <Text accessibilityRole="header" typo={Typography.InfoInfoBold} align="center">
          {letter}
        </Text>
      </View>
    </View>
  );
}

function ScrollToEndButton({ onPress }: { onPress: () => void }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.ButtonBlueText);
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={Container.getInstance(Ids.Content).getString('search.results.scroll_to_end')}
      style={[styles.toEnd, { backgroundColor }]}
      onPress={onPress}
    >
      <Icon name="chevronDown" size={24} color={Color.BackgroundNotChat} />
    </Touchable>
  );
}

function CannotFindLink({ onPick }: { onPick: (intent: CatchAllIntent) => void }) {
  const content = Container.getInstance(Ids.Content);
  const safePromise = useSafePromise();
  const [isFetching, setFetching] = useState(false);

  const pick = async () => {
    setFetching(true);
    try {
      onPick({ id: OtherIssueV2, label: await safePromise(fetchIntentLabel(OtherIssueV2)) });
    } catch (error) {
      if (!isCancelled(error)) throw error;
    } finally {
      setFetching(false);
    }
  };

  return (
    <TextLink
      title={content.getString('search.results.header.cannotFind', 'Can’t find what you’re looking for?')}
      disabled={isFetching}
      style={styles.cannotFind}
      onPress={pick}
    />
  );
}

const styles = StyleSheet.create({
  shrinks: { flexGrow: 0, flexShrink: 1 },
  suggestions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Spacing.margin,
  },
  letterRow: { height: 80, justifyContent: 'center', alignItems: 'flex-start', paddingHorizontal: Spacing.margin },
  letter: { width: 32, minHeight: 32, justifyContent: 'center', borderRadius: 4 },
  toEnd: {
    position: 'absolute',
    bottom: Spacing.margin,
    end: Spacing.margin,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  cannotFind: { alignSelf: 'center', margin: Spacing.inGroup },
});
