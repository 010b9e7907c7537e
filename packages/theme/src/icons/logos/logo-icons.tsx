/*
 * Maps logo names to entries of two kinds: logo puts the mark beside the brand's word at a given
 * height, and mark shows the mark alone in a square. Both take their drawings and colours from
 * brands, and both pass an optional ink that replaces those colours with one. Without ink a brand
 * keeps its own colours.
 */
import Svg from 'react-native-svg';
import type { IconEntry, IconTable, PictureProps } from '../icon-entry';
import { brands, Logo, logoSize } from './logo';

/**
 * Derived from the brands table, so a brand added there is accepted here without a change.
 */
type Brand = (typeof brands)[keyof typeof brands];

/**
 * Ink for the variants that are drawn in one colour.
 */
const WHITE = '#FFFFFF';

/** The names under which each edition's logos are asked for; a main name's brand word gives way to the partner's. */
export const logoIcons = {
  // The main edition opens on blue ground.
  zelkLogo: logo(brands.zelk, 48, WHITE),
  zelkLogoFull: logo(brands.zelk, 56),
  zelkLogoHeader: logo(brands.zelk, 28, WHITE),
  zelkLogoDarkOutline: logo(brands.zelk, 28),
  ZelkLogoNotifier: mark(brands.zelk, WHITE),

  zelk2Logo: logo(brands.pravel, 48),
  zelk2LogoHeader: logo(brands.pravel, 28, WHITE),
  zelk2LogoDarkOutline: logo(brands.pravel, 28),
  Zelk2LogoNotifier: mark(brands.pravel),
  zelk2HomeScreenLogoImage: logo(brands.pravel, 36, WHITE),

  // Two partners' headers are white.
  orvaneCreshLogo: logo(brands.orvaneCresh, 40),
  orvaneCreshLogoHeader: logo(brands.orvaneCresh, 24),
  orvaneCreshLogoDarkOutline: logo(brands.orvaneCresh, 24),
  orvaneCreshLogoNotifier: mark(brands.orvaneCresh, WHITE),
  orvaneCreshHomeScreenLogoImage: logo(brands.orvaneCresh, 32, WHITE),
  orvaneCreshHomeHeroLogoImage: logo(brands.orvaneCresh, 32),

  wdxLogo: logo(brands.wendril, 48),
  wdxLogoHeader: logo(brands.wendril, 28),
  wdxLogoDarkOutline: logo(brands.wendril, 28),
  wdxLogoNotifier: mark(brands.wendril),
  wendrilHomeScreenLogoImage: logo(brands.wendril, 36),
} satisfies IconTable;

/**
 * Only the height is chosen here; logoSize works out the width from the brand's word, once, when
 * the table is built.
 */
function logo(brand: Brand, height: number, ink?: string): IconEntry {
  return { source: (props) => <Logo brand={brand} ink={ink} {...props} />, size: logoSize(brand, height) };
}

/**
 * The size has the same square shape as the viewBox in Mark, so nothing is stretched or padded.
 */
function mark(brand: Brand, ink?: string): IconEntry {
  return { source: (props) => <Mark brand={brand} ink={ink} {...props} />, size: [40, 40] };
}

/**
 * Takes brand and ink out of the props so that only picture props reach Svg. The dotted tag
 * brand.Mark is read as a component although it starts with a small letter.
 */
function Mark({ brand, ink, ...rest }: PictureProps & { brand: Brand; ink?: string }) {
  return (
    <Svg viewBox="0 0 40 40" {...rest}>
      <brand.Mark ink={ink} />
    </Svg>
  );
}
