import { PartnerType } from '#/wire/src/editions';
import type { Edition } from '../edition';

export const wendril: Edition = {
  appName: 'Wendril',
  bundleId: 'invalid.zelk.wendril',
  iconGround: '#CCF6FF',
  values: { PARTNER_TYPE: PartnerType.WENDRIL },
};
