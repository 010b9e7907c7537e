import { memo } from 'react';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { ProgressBar } from '#/zelkui/src/progress-bar/progress-bar';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { MEDICAL_HISTORY_TOTAL_STEPS } from '../progress-steps';
import type { Store } from '../store';

interface HeaderProps {
  store: Store;
  completionStep: number;
}

export const MedicalHistoryHeader = memo(function MedicalHistoryHeader({ store, completionStep }: HeaderProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  return (
    <>
      <Header
        invert
        showAppLogo
        showBack
        showShadow={false}
        leftIconName="closeX"
        accessibilityLabelLeftBtn={content.getString('common.close', 'Close')}
        onLeftIconPress={() => store.router.onCancel()}
        rightTitle={content.getString('common.help', 'Help')}
        onRightIconPress={() => NavService.directNavigate(Routes.SupportMenuInChat)}
      />
      <ProgressBar
        persistStatusOnUndo
        numberOfSteps={MEDICAL_HISTORY_TOTAL_STEPS}
        progress={completionStep / MEDICAL_HISTORY_TOTAL_STEPS}
        backgroundColor={colorFromTheme(theme, Color.GeneralSubtle)}
        barContainerColor={colorFromTheme(theme, Color.BrandPrimary)}
      />
    </>
  );
});
