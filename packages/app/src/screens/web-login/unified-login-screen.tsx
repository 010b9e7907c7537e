import { Screen } from '#/common-components/src/screen/screen';
import { WebViewScreen } from '#/common-components/src/web-view/web-view-screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Routes } from '#/services/src/routes';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { HelpButton } from './help-button';
import { useTokenAddress, type WebLoginProps } from './use-token-address';

function Login(props: WebLoginProps) {
  const leave = useLeaveOwnRoute();
  // A tap on the welcome screen's other button may still bring another address.
  const start = props.url ?? '';
  const { isLoggingIn, readAddress, attemptKey, hasStrayed, startAnew } = useTokenAddress(start, props);

  if (isLoggingIn) return <Screen invert />;
  return (
    <WebViewScreen
      key={attemptKey}
      invert
      // Where the logout's page did not load, the last member is still logged in on the web.
      isPrivate
      uri={start}
      headerRightComponent={<HelpButton />}
      // Back from a page of others leads to the login's own first page, loaded anew.
      closeOnBack={hasStrayed}
      onBackPress={hasStrayed ? startAnew : leave}
      onLoadStart={(event) => readAddress(event.url)}
      testID="unified_login"
    />
  );
}

/** The account web app's login or sign-up page. */
export const UnifiedLoginScreen = mapNavigationToProps(Routes.UnifiedLogin, ['url', 'onLoginSuccess'])(
  withActivity(Login),
);
