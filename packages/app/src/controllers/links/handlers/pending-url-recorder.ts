import { Recorder } from '../../recorder';
import type { ParsedUrl } from '../parsed-url';

/** Keeps links for the phase that comes after the loading. */
export const pendingUrlRecorder = new Recorder<[url: string, parsedUrl: ParsedUrl]>();
