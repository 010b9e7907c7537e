import { useEffect, useState } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Typography } from '#/zelkui/src/typography';
import { getFaqAddress } from '../../support/get-faq-address';
import { ensureComplementary } from '../../utils/contentful/ensure-complementary';

/** Opens the help centre above the page, whose form stays as it was filled in. */
export function HelpButton() {
  const [helpCenter, setHelpCenter] = useState(getFaqAddress);
  // The app brings no address along, and this may be the first screen after an installation.
  useEffect(() => {
    let isShown = true;
    void ensureComplementary(getFaqAddress).then((address) => isShown && setHelpCenter(address));
    return () => {
      isShown = false;
    };
  }, []);
  if (!helpCenter) return null;
  return (
    <Button
      type={ButtonType.Inline}
      colorOverride={getEditionLook().webBar === 'brand' ? Color.TextOverAction : Color.ButtonBlueText}
      typoOverride={Typography.SystemInfoBold}
      onPress={() => NavService.navigate(Routes.WebviewCard, { uri: helpCenter, invert: true })}
    >
      {Container.getInstance(Ids.Content).getString('common.help')}
    </Button>
  );
}
