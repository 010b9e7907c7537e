import { PartnerType } from '#/wire/src/editions';
import type { Edition } from '../edition';

export const zelk: Edition = {
  appName: 'Zelk',
  bundleId: 'invalid.zelk.redurivore',
  iconGround: '#2B8FFF',
  values: { PARTNER_TYPE: PartnerType.Zelk },
};
