import { useSelector } from 'react-redux';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { getVersion } from '#/utils/src/version/version';
import { PickerType } from '#/wire/src/profile';
import { ContainerWithSeparator } from '#/zelkui/src/container-with-separator/container-with-separator';
import type { SettingsParams } from '../account/account-screens';
import { LogoutButton } from '../account/logout-button';
import { Notifications } from '../account/notifications';
import { RowsScreen, ValueRow } from '../account/rows-screen';
import { handleDeleteAccount } from '../services/home/home-actions';
import { hasAccount, id, isIsraeliUser, locale, unitSystem } from '../store/user/user-selectors';
import { getLocaleLabel, getSupportedLocales } from '../utils/locale/app-language';
import { getSupportId, getUnitsLabel, hideMetricFlag } from './setting-values';
import { TOSPP } from './tospp';
import { warnGuestOfRestart } from './warn-guest-of-restart';

const content = () => Container.getInstance(Ids.Content);

function Settings({ hideLanguage, hideNotifications, hideTOS, showLogout }: SettingsParams) {
  const isPellor = useSelector(isIsraeliUser);
  const userID = useSelector(id);
  return (
    <RowsScreen testID="settings" title={content().getString('profile.settings')}>
      <ContainerWithSeparator style={{ flexGrow: 1 }}>
        <Units />
        {!isPellor && !hideLanguage && <Language />}
        {!hideNotifications && <Notifications />}
        <ValueRow title={content().getString('profile.version')} rightTitle={getVersion()} />
        <ValueRow title={content().getString('profile.id')} rightTitle={getSupportId(userID)} />
      </ContainerWithSeparator>
      {showLogout && <WayOut />}
      {!hideTOS && <TOSPP />}
    </RowsScreen>
  );
}

export const SettingsScreen = mapNavigationToProps(Routes.Settings, [
  'hideLanguage',
  'hideNotifications',
  'hideTOS',
  'showLogout',
])(Settings);

function Units() {
  const hideMetric = useLaunchdarklyBoolean(...hideMetricFlag());
  const label = getUnitsLabel(useSelector(unitSystem), hideMetric);
  const title = content().getString('common.units');
  if (hideMetric) return <ValueRow title={title} rightTitle={label} />;
  return (
    <ValueRow title={title} buttonTitle={label} onButtonPress={() => showPicker(PickerType.MEASUREMENT_UNITS_PICKER)} />
  );
}

function Language() {
  const current = useSelector(locale);
  return (
    <ValueRow
      title={content().getString('profile.locale')}
      buttonTitle={content().getString(getLocaleLabel(current))}
      onButtonPress={() =>
        getSupportedLocales().length > 1 && warnGuestOfRestart(() => showPicker(PickerType.LANGUAGE_PICKER))
      }
    />
  );
}

function showPicker(pickerName: string): void {
  NavService.navigate(Routes.PickerScreen, { pickerName });
}

function WayOut() {
  return useSelector(hasAccount) ? (
    <LogoutButton
      testID="settings.delete_account"
      title={content().getString('setting.delete_account')}
      onPress={handleDeleteAccount}
    />
  ) : (
    <LogoutButton isExitZelk testID="settings.logout" title={content().getString('common.exit_zelk')} />
  );
}
