import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { ProgressBar } from '#/zelkui/src/progress-bar/progress-bar';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { View } from '#/zelkui/src/view/view';

/** A host app that embeds ours has its own logo and its own help. */
export function QuestionnaireHeader({ progress, onClose }: { progress: number; onClose: () => void }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const ownParts = {
    showAppLogo: true,
    rightTitle: content.getString('common.help'),
    accessibilityLabelRightBtn: content.getString('common.help'),
    onRightIconPress: () => NavService.navigate(Routes.SupportMenuInChat),
  };
  return (
    <>
      <Header
        invert
        showShadow={false}
        colorOverride={Color.TextGeneral}
        leftIconName="closeX"
        leftIconTestID="questionnaire.close"
        accessibilityLabelLeftBtn={content.getString('common.close')}
        onLeftIconPress={onClose}
        {...(Container.getInstance(Ids.Vezodadev).isSDK ? {} : ownParts)}
      />
      <View style={{ height: 4 }}>
        <ProgressBar
          persistStatusOnUndo
          numberOfSteps={1}
          progress={progress}
          backgroundColor={colorFromTheme(theme, Color.GeneralSubtle)}
          barContainerColor={colorFromTheme(theme, Color.BrandPrimary)}
        />
      </View>
    </>
  );
}
