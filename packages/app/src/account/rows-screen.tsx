/*
 * Puts the content a caller passes in on a scrolling page, between an inverted header with a back
 * control and a spacer for the keyboard, and offers a table row preset for long values. Neither
 * component holds state; leaving goes through the handler from `useReportedBack`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { useReportedBack } from '#/navigation/src/use-reported-back';
import { Spacing } from '#/theme/src/spacing';
import { Header } from '#/zelkui/src/header/header';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { TableRow } from '#/zelkui/src/table-row/table-row';

interface RowsScreenProps {
  title: string | undefined;
  testID?: string;
  children: ReactNode;
}

/** The frame of the account's and the settings' screens. */
export function RowsScreen({ title, testID, children }: RowsScreenProps) {
  const leave = useReportedBack();
  return (
    <Screen
      invert
      testID={testID}
      renderHeader={() => <Header invert showBack centerTitle={title} onLeftIconPress={leave} />}
    >
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {children}
      </ScrollView>
      <KeyboardSpacer />
    </Screen>
  );
}

/** A row with room for a value as long as an e-mail address. */
export function ValueRow(row: ComponentProps<typeof TableRow>) {
  // The spread comes last, so a caller that passes `longRightText={false}` wins over the preset.
  return <TableRow longRightText {...row} />;
}

/**
 * `flexGrow: 1` stretches the page to the full height when the children are few; a longer page
 * still scrolls.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.inGroup,
    paddingBottom: Spacing.underHeader,
  },
});
