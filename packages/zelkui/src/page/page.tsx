import { useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { PageScroll } from './page-scroll';

interface PageProps extends ScrollViewProps {
  /** Between what stands below each other. */
  gap?: number;
}

/** The body of a screen: it scrolls, and keeps the margins that all screens have. */
export function Page({ gap = Spacing.underHeader, contentContainerStyle, ...props }: PageProps) {
  const scroller = useRef<ScrollView>(null);
  return (
    <PageScroll value={scroller}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        {...props}
        contentContainerStyle={[styles.page, { gap }, contentContainerStyle]}
      />
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
});
