/*
 * Names the font families that elements take by role. The role names stay the same across
 * editions, so SofiaproRegular may well hold a family of another font.
 */
import type { FontFamily } from './font-files';

/** Font families by role, for elements that name no type style. */
export interface FontTable {
  SofiaproRegular: FontFamily;
  SofiaproMedium: FontFamily;
  GTSuperDisplay: FontFamily;
  /**
   * The Univers roles are filled only in wendrilFontTable, so readers must allow for undefined
   * with the others.
   */
  Univers?: FontFamily;
  UniversItalic?: FontFamily;
  UniversLight?: FontFamily;
  UniversBold?: FontFamily;
}

export const appFontTable: FontTable = {
  SofiaproRegular: 'sofiapro-regular',
  SofiaproMedium: 'sofiapro-medium',
  GTSuperDisplay: 'GTSuperDisplay-Regular',
};

export const orvaneCreshFontTable: FontTable = {
  SofiaproRegular: 'OrvaneClinicSans-Regular',
  SofiaproMedium: 'OrvaneClinicSans-Regular',
  GTSuperDisplay: 'OrvaneClinicSans-Regular',
};

export const wendrilFontTable: FontTable = {
  ...appFontTable,
  Univers: 'Univers',
  UniversItalic: 'UniversItalic',
  UniversLight: 'UniversLight',
  UniversBold: 'UniversBold',
};
