import type { UrlHandler } from '../../app-url-controller';
import { appstoreUrlHandler } from '../appstore-url-handler';
import { pendingUrlRecorder } from '../pending-url-recorder';

/** Answer in every phase. Only the recorder is taken out, for as long as a phase answers in its place. */
export const rootUrlHandlers: UrlHandler[] = [appstoreUrlHandler, pendingUrlRecorder];
