import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Color } from '#/zelkui/src/color';
import { Typography } from '#/zelkui/src/typography';
import { HomeTabCardWidget } from './home-tab-card-widget';
import { openContentLink } from './open-content-link';

/** The way to the patient portal of the member's in-person care team. */
export function AccessQorbLink() {
  const content = Container.getInstance(Ids.Content);
  return (
    <HomeTabCardWidget
      testID="portal_card"
      overrideTextLinks
      titleText={content.getString('looking.for.in.person.care.team')}
      secondaryText={content.getString('access.qorb-link')}
      titleRightIcon="questionMarkBlackIcon"
      bodyRightIcon="externalLinkLogo"
      styles={styles.margins}
      onTitlePress={explainPortal}
      onSecondaryPress={openPortal}
    />
  );
}

function explainPortal(): void {
  const content = Container.getInstance(Ids.Content);
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.MY_QORBLINK_LEARN_MORE);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('my.qorb-link.learn.more.title'),
    titleTypo: Typography.SystemInfoBold,
    body: content.getLongString('my.qorb-link.learn.more'),
    bodyTextColorOverride: Color.TextGeneral,
    bodyTextAlignment: 'left',
    showClose: false,
    enableBackdropPress: true,
    primaryButtonTitle: content.getString('common.close', 'Close'),
    primaryButtonBackgroundColor: Color.ZelkBlue,
    onPressPrimary: (close) => close(),
  });
}

function openPortal(): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.MY_QORBLINK_DEEPLINK);
  openContentLink('my.qorb-link.url', (address) => links.openURL(address));
}

const styles = StyleSheet.create({ margins: { marginVertical: 20, marginHorizontal: 16 } });
