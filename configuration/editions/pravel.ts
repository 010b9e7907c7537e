import { PartnerType } from '#/wire/src/editions';
import type { Edition } from '../edition';

export const pravel: Edition = {
  appName: 'Pravel',
  bundleId: 'invalid.zelk.pravel',
  iconGround: '#FEFEFE',
  values: { PARTNER_TYPE: PartnerType.PRAVEL },
};
