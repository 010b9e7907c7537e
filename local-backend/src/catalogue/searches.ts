import { keptByOwner } from '../core/kept-by-owner';

/** What each account has typed last to find a reason for care: whoever finds nothing that fits takes it along. */
export const searches = keptByOwner<string>(() => '');
