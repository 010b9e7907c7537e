import { keptByOwner } from '../core/kept-by-owner';

/** What was typed last in each search of the app: whoever finds nothing that fits takes it along. */
export const searches = keptByOwner<string>(() => '');
