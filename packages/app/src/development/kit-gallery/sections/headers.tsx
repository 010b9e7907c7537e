/*
 * Lays out the kit's header in several combinations of titles, side buttons, logo and colours, as
 * samples without state, in a section object the gallery can show.
 */
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import type { Section } from '../section';

/**
 * Fills the press props with a real function, so the header gets a handler while a press changes
 * nothing here.
 */
const ignore = () => {};

export const headers: Section = {
  title: 'Headers',
  isWide: true,
  Content: () => (
    <>
      <Header showBack centerTitle="Check symptoms" centerSubTitle="For Dana" onCenterSectionPress={ignore} />
      <Header
        invert
        showBack
        centerTitle="Personal information that is long"
        rightTitle="Save"
        onRightIconPress={ignore}
      />
      <Header invert leftIconName="closeX" onLeftIconPress={ignore} showAppLogo />
      <Header showAppLogo rightIconName="closeX" onRightIconPress={ignore} />
      <Header
        invert
        showBack
        centerTitle="Prices"
        colorOverride={Color.Blue45}
        showShadow={false}
        showWebBottomBorder
      />
    </>
  ),
};
