// Never run: the type check fails as soon as one of these mistakes compiles.
import { Routes } from '#/services/src/routes';
import { createStackNavigator } from '../create-stack-navigator';
import { launchScreen } from '../launch-screen';
import { replaceOwnRoute } from '../leave-own-route';
import { NavService } from '../nav-service';

declare const sentByServer: string;
const component = () => null;

// @ts-expect-error The route is unknown.
NavService.navigate('nowhere');
// @ts-expect-error A name from outside goes through `navigateByName`.
NavService.navigate(sentByServer);
// @ts-expect-error The route has no such parameter.
NavService.navigate(Routes.WebviewCard, { address: 'https://example.com' });
// @ts-expect-error The route has no parameters.
NavService.navigate(Routes.Welcome, { title: 'Hello' });
// @ts-expect-error The parameter has another type.
NavService.directNavigate(Routes.WebviewCard, { uri: 7 });
// @ts-expect-error The required parameters are missing.
NavService.navigateToNewInstance(Routes.PickerScreen);
// @ts-expect-error One required parameter is missing.
NavService.replaceCurrent(Routes.UnifiedLogin, { url: 'https://example.com' });
// @ts-expect-error The parameters are another route's.
NavService.replace({ routeName: Routes.WebviewCard, params: { pickerName: 'units' } });
// @ts-expect-error The later parameter has another type.
NavService.createNavigate(Routes.WebviewCard)({ uri: 7 });
// @ts-expect-error A reset can't pass the parameters that the route requires.
NavService.reset(Routes.PickerScreen);
// @ts-expect-error The parameter has another type.
replaceOwnRoute('key', Routes.WebviewCard, { uri: 7 });

void launchScreen<number>(({ resolve }) => {
  // @ts-expect-error The screen answers with another type.
  NavService.navigate(Routes.QuestionConsent, { onDone: resolve });
}, 'canceled');

// @ts-expect-error A screen can't be registered before its route is declared.
NavService.registerScreens([{ name: 'nowhere', component }]);
// @ts-expect-error The standing parameters are another route's.
NavService.registerScreens([{ name: Routes.WebviewCard, component, navParams: { pickerName: 'units' } }]);
// @ts-expect-error The same holds inside a wizard.
createStackNavigator({ nowhere: { screen: component } });
