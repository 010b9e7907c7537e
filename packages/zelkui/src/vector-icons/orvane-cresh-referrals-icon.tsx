import { ReferralsIcon } from './referrals-icon';

/** Illustrations take the edition's colours by themselves. */
export const OrvaneCreshReferralsIcon = ReferralsIcon;
