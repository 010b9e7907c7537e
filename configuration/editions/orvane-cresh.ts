import { PartnerType } from '#/wire/src/editions';
import type { Edition } from '../edition';

export const orvaneCresh: Edition = {
  appName: 'Orvane Cresh',
  bundleId: 'invalid.zelk.orvanecresh',
  iconGround: '#FEFFFF',
  values: { PARTNER_TYPE: PartnerType.ORVANE_CRESH },
};
