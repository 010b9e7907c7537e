import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { ExclusionContent } from './exclusion-screens';

const log = createLogger('chat/src/chat-messages/exclusion/exclusion-screen');

function goHome(): boolean {
  NavService.navigate(Routes.HomeTab);
  return true;
}

/** Says why the app can't give care for this, and where to find it. */
function Exclusion({ headerTitle, titleText, mainContent, ...buttons }: ExclusionContent) {
  const { bottom } = useSafeAreaInsets();
  useHardwareBack(goHome);
  return (
    <Screen
      testID="screen.home.tab"
      backgroundColor={Color.GreyBackground}
      topMarginColor={Color.GeneralAlert}
      showBottomSafeArea={false}
      renderHeader={() => <Header invert centerTitle={headerTitle} rightIconName="closeX" onRightIconPress={goHome} />}
    >
      <Page gap={Spacing.betweenFields}>
        <Text role="heading" typo={Typography.H1Mobile}>
          {titleText}
        </Text>
        <Markdown typo={Typography.BodyMobile} linkColor={Color.ButtonBlueText}>
          {mainContent}
        </Markdown>
      </Page>
      <View style={{ paddingBottom: bottom }}>
        <ScreenFooter>
          <Buttons {...buttons} />
        </ScreenFooter>
      </View>
    </Screen>
  );
}

function Buttons({ primaryButton, secondaryButton, exploreResourcesUrl }: ExclusionContent) {
  const close = Container.getInstance(Ids.Content).getString('common.close', 'Close');
  const { isZelk } = Container.getInstance(Ids.Vezodadev);
  const explore = (url: string) => links.openURL(url).catch((error) => log.error('The resources did not open', error));
  return (
    <>
      {isZelk && exploreResourcesUrl ? (
        <ZelkButton
          variant={ButtonVariant.Outlined}
          title={primaryButton}
          onPress={() => explore(exploreResourcesUrl)}
        />
      ) : null}
      <ZelkButton variant={ButtonVariant.Outlined} title={(isZelk && secondaryButton) || close} onPress={goHome} />
    </>
  );
}

export const ExclusionScreen = mapNavigationToProps(Routes.ExclusionExplanation, [
  'headerTitle',
  'titleText',
  'mainContent',
  'primaryButton',
  'secondaryButton',
  'exploreResourcesUrl',
])(Exclusion);
