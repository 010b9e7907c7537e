import { useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { WebViewScreen } from '#/common-components/src/web-view/web-view-screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { appendLanguageToUrl } from '../../utils/locale/append-language-to-url';
import { HelpButton } from './help-button';
import { useTokenAddress, type WebLoginProps } from './use-token-address';

function Logout(props: WebLoginProps) {
  const [start] = useState(() => appendLanguageToUrl(Container.getInstance(Ids.Vezodadev).getLogoutUrl()));
  const { isLoggingIn, readAddress } = useTokenAddress(start, props);

  if (isLoggingIn) return <Screen invert />;
  return (
    <WebViewScreen
      invert
      uri={start}
      headerRightComponent={<HelpButton />}
      closeOnBack
      onBackPress={() => NavService.reset(Routes.Welcome)}
      onLoadStart={(event) => readAddress(event.url)}
      testID="sso_logout"
    />
  );
}

/** Ends the session of the web pages too. Whoever logs in again on the page that follows is logged in here. */
export const SSOLogoutScreen = mapNavigationToProps(Routes.SSOLogout, ['url', 'onLoginSuccess'])(withActivity(Logout));
