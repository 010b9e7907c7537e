import { Recorder } from '../../recorder';
import type { ParsedUrl } from '../parsed-url';

/** Keeps the links that arrive while the app loads or changes its phase. */
export const pendingUrlRecorder = new Recorder<[url: string, parsedUrl: ParsedUrl]>();
