/*
 * Puts a debug page into the shared screen, under a header whose back button calls the handler
 * that Screen passes to renderHeader. The children go into a page with even gaps, and the footer
 * stays outside it.
 */
import type { ReactNode } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { Spacing } from '#/theme/src/spacing';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';

interface DebugFrameProps {
  title: string;
  /**
   * Without one, renderFooter returns undefined and nothing is drawn.
   */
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
      <Page bounces={false} gap={Spacing.betweenSections}>
        {children}
      </Page>
    </Screen>
  );
}
