import type { UrlHandler } from '../../app-url-controller';
import { pendingUrlRecorder } from '../pending-url-recorder';

export const loadingUrlHandlers: UrlHandler[] = [pendingUrlRecorder];
