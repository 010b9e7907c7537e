import type { UrlHandler } from '../../app-url-controller';
import { pendingUrlRecorder } from '../pending-url-recorder';

/** Answer in every phase. The recorder goes when the loading ends, because that phase's list holds it too. */
export const rootUrlHandlers: UrlHandler[] = [pendingUrlRecorder];
