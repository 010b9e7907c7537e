import { NavService } from '#/navigation/src/nav-service';
import { layoutDirection } from '#/platform/src/layout-direction';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { getSupportPhone } from '#/utils/src/links/get-support-phone';
import { createLogger } from '#/utils/src/logging/create-logger';
import { formatPhone } from '#/utils/src/signup/format-phone';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';

const log = createLogger('me/src/profile-utils/show-contact-popup');

const POPUP = 'medical.history.popup.incorrect_info';

/** Says whom to call about a detail that the app can't change. */
export function showPopupWithContactInfoForNotEditableFields(): void {
  const content = Container.getInstance(Ids.Content);
  const phone = getSupportPhone();
  const call = () => links.openURL(`tel:${phone}`).catch((error) => log.warn('The dialler did not open', error));
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('medical.history.popup.incorrect_info.header'),
    bodyOverride: (
      <Text align="center">
        {content.getString(`${POPUP}.body.prefix`, 'To make changes, please call our Support team at')}{' '}
        <Text
          accessibilityRole="link"
          color={Color.ButtonBlueText}
          style={{ textDecorationLine: 'underline' }}
          onPress={call}
        >
          {formatPhone(phone, layoutDirection.isRTL())}
        </Text>
        , {content.getString(`${POPUP}.body.suffix`, 'available daily from 9am-7pm EST.')}
      </Text>
    ),
    primaryButtonTitle: content.getString('common.okay'),
    onPressPrimary: (close) => close(),
    submitTestID: 'incorrect_information_popup',
    showClose: true,
    enableBackdropPress: false,
  });
}
