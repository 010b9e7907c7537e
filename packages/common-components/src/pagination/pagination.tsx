import { StyleSheet } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';

interface PaginationProps {
  count: number;
  active: number;
  /** What is counted, such as "card". */
  accessibilityLabel: string;
}

/** A dot for each page of a carousel. */
export function Pagination({ count, active, accessibilityLabel }: PaginationProps) {
  const pages = Array.from({ length: count }, (_, page) => page);
  return (
    <View accessible role="img" aria-label={`${accessibilityLabel} ${active + 1}/${count}`} style={styles.row}>
      {pages.map((page) => (
        <View
          key={page}
          backgroundColor={page === active ? Color.ActivePaginationDot : Color.Neutral_80}
          style={styles.dot}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
