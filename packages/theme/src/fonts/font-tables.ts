/** Font families by role, for elements that name no type style. */
export interface FontTable {
  SofiaproRegular: string;
  SofiaproMedium: string;
  GTSuperDisplay: string;
  Univers?: string;
  UniversItalic?: string;
  UniversLight?: string;
  UniversBold?: string;
}

export const appFontTable: FontTable = {
  SofiaproRegular: 'sofiapro-regular',
  SofiaproMedium: 'sofiapro-medium',
  GTSuperDisplay: 'GTSuperDisplay-Regular',
};

export const clinicFontTable: FontTable = {
  SofiaproRegular: 'OrvaneClinicSans-Regular',
  SofiaproMedium: 'OrvaneClinicSans-Regular',
  GTSuperDisplay: 'OrvaneClinicSans-Regular',
};

export const hospitalNetworkFontTable: FontTable = {
  ...appFontTable,
  Univers: 'Univers',
  UniversItalic: 'UniversItalic',
  UniversLight: 'UniversLight',
  UniversBold: 'UniversBold',
};
