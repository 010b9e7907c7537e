import { Subject } from '../video/subject';

/** Whether a screen of the app has the camera. Most phones have only one running at a time. */
export const isCameraInUse = new Subject(false);
