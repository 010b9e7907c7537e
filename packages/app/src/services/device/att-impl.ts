import { appTracking } from '#/platform/src/app-tracking';
import type { ATT } from '#/services/src/contracts/att';

export class ATTImpl implements ATT {
  readonly isGranted = appTracking.isGranted;
  readonly requestPermission = appTracking.request;
}
