import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { Spacing } from '#/theme/src/spacing';
import { Header } from '#/zelkui/src/header/header';

interface DebugFrameProps {
  title: string;
  footer?: ReactNode;
  children: ReactNode;
}

export function DebugFrame({ title, footer, children }: DebugFrameProps) {
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle={title} leftIconTestID="navigation_back" onLeftIconPress={onBackPress} />
      )}
      renderFooter={() => footer}
    >
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: Spacing.betweenSections, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
});
