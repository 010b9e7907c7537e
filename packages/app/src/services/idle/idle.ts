/*
 * Builds both idle services as soon as the module loads, and the detector that switches between
 * them once `init` runs. The functions around that detector throw before then, while
 * `getForegroundIdleService` answers from the start.
 */
import { BackgroundIdleService } from './background-idle-service';
import { ForegroundIdleService } from './foreground-idle-service';
import { IdleDetector } from './idle-detector';

const backgroundIdleService = new BackgroundIdleService();
const foregroundIdleService = new ForegroundIdleService();

let detector: IdleDetector;

/** Comes before everything else here. */
export function init(maxIdleTime: number): void {
  detector = new IdleDetector(maxIdleTime, backgroundIdleService, foregroundIdleService);
}

export const addIdleListener = (listener: () => void) => detector.addIdleListener(listener);

export const activate = () => detector.activate();

export const deactivate = () => detector.deactivate();

export const getForegroundIdleService = () => foregroundIdleService;
