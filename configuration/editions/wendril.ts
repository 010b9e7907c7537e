import { PartnerType } from '#/wire/src/editions';
import type { Edition } from '../edition';

export const wendril: Edition = {
  appName: 'Wendril',
  bundleId: 'invalid.zelk.wendril',
  values: { PARTNER_TYPE: PartnerType.WENDRIL },
};
