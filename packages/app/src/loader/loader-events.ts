export const STARTED_EVENT = 'started';
/** With the progress made so far, from 0 to 1. */
export const PROGRESS_EVENT = 'progress';
export const DONE_EVENT = 'done';
export const DETECT_REQUIRED_UPDATE_EVENT = 'required_update';
/** With the reason, an `AppDisableReason`. */
export const APP_IS_DISABLED = 'app_is_disabled';
/** With the failure. */
export const ERROR_EVENT = 'error';
