import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Typography } from '#/zelkui/src/typography';

/** Says that the service has ended. Nothing closes this popup, for there is no app behind it. */
export function navigateToIsraelZelkAppSunsetPopup(): void {
  NavService.navigate(Routes.PopupModal, {
    title: Container.getInstance(Ids.Content).getString(
      'app.no.longer.supported',
      'Sorry, we are no longer supporting this service in Israel.',
    ),
    titleTypo: Typography.SystemInfoBold,
    showClose: false,
    enableBackdropPress: false,
    primaryButtonBackgroundColor: Color.ZelkBlue,
    bodyTextColorOverride: Color.TextGeneral,
    bodyTextAlignment: 'center',
    renderTopIcon: () => <Icon name="zelkLogoFull" style={styles.logo} />,
  });
}

const styles = StyleSheet.create({ logo: { width: 150, alignSelf: 'center', marginBottom: 12 } });
