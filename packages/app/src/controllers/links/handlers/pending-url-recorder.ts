import { Recorder } from '../../recorder';
import type { UrlHandler } from '../app-url-controller';
import type { ParsedUrl } from '../parsed-url';

/** Keeps the links that arrive while the app loads or changes its phase. */
export const pendingUrlRecorder = new Recorder<[url: string, parsedUrl: ParsedUrl]>();

/** Whether the handler will have a link to follow once the app's next phase is live. */
export const hasPendingUrl = (handler: UrlHandler) => pendingUrlRecorder.holdsFor(handler);
