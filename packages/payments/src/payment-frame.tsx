import type { ReactNode } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Spacing } from '#/theme/src/spacing';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { BusyIndicator } from './busy-indicator';

interface PaymentFrameProps {
  isBusy: boolean;
  /** The header's arrow and hardware back. The screen never closes itself: its model tells the checkout. */
  onBack: () => void;
  /** Set while the content could not be loaded. */
  onRetry?: () => void;
  button?: ReactNode;
  children: ReactNode;
}

/** Every screen of a checkout. The way back stays while the content is busy. */
export function PaymentFrame({ isBusy, onBack, onRetry, button, children }: PaymentFrameProps) {
  useHardwareBack(() => {
    onBack();
    return true;
  });
  return (
    <Screen
      invert
      renderHeader={() => <Header invert showBack showAppLogo onLeftIconPress={onBack} />}
      renderFooter={isBusy || onRetry || !button ? undefined : () => <ScreenFooter>{button}</ScreenFooter>}
    >
      {isBusy ? (
        <BusyIndicator />
      ) : onRetry ? (
        <FailedState onRetry={onRetry} />
      ) : (
        <Page gap={Spacing.betweenFields}>{children}</Page>
      )}
    </Screen>
  );
}
