import type { ComponentType, ReactElement, Ref } from 'react';
import { FlatList, type FlatListProps, Platform, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { View as KitView } from '../view/view';

interface ListWithSeperatorProps<Item>
  extends Pick<FlatListProps<Item>, 'style' | 'contentContainerStyle' | 'extraData' | 'testID'> {
  data?: readonly Item[];
  renderRow: (row: { item: Item; index: number }) => ReactElement | null;
  /** Stands between rows; `null` for none. */
  seperatorComponent?: ComponentType | null | false;
  /** Stands under the last row, in place of the separator. */
  renderListFooterComponent?: ComponentType | ReactElement;
  listEmptyComponent?: () => ReactElement | null;
  scrollable?: boolean;
  FlatListRef?: Ref<FlatList<Item>>;
}

/**
 * Two new rows a frame, and two screens of them kept on either side: a cheap phone falls behind with more. Left alone, a
 * list draws ten at once, which takes several frames, and lays out twenty screens each time.
 */
const SMOOTH = { maxToRenderPerBatch: 2, updateCellsBatchingPeriod: 16, scrollEventThrottle: 16, windowSize: 5 };

/** Rows with a line between them and under the last. */
export function ListWithSeperator<Item extends { id?: string | number }>({
  data,
  renderRow,
  seperatorComponent = data?.length ? Separator : null,
  renderListFooterComponent,
  listEmptyComponent,
  scrollable = true,
  FlatListRef,
  style,
  contentContainerStyle,
  ...rest
}: ListWithSeperatorProps<Item>) {
  const theme = useTheme();
  const separator = seperatorComponent || null;
  return (
    <FlatList
      ref={FlatListRef}
      data={data}
      renderItem={({ item, index }) => renderRow({ item, index })}
      keyExtractor={(item, index) => (item.id ? String(item.id) : `empty_${index}`)}
      ItemSeparatorComponent={separator}
      ListFooterComponent={renderListFooterComponent ?? separator}
      ListEmptyComponent={listEmptyComponent && <View style={styles.empty}>{listEmptyComponent()}</View>}
      scrollEnabled={scrollable}
      bounces={false}
      automaticallyAdjustContentInsets={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[data?.length ? styles.rows : styles.filled, contentContainerStyle]}
      style={[styles.list, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }, style]}
      {...SMOOTH}
      {...rest}
    />
  );
}

function Separator() {
  return <KitView backgroundColor={Color.GeneralSubtle} height={1} width="100%" />;
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  filled: { flexGrow: 1 },
  // A browser lays out all rows of a flexible box anew for each that is added.
  rows: Platform.select({ web: { display: 'block' } as object, default: {} }),
  empty: { flexGrow: 1, justifyContent: 'center', alignItems: 'flex-end' },
});
