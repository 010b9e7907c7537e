import type { Camera, CameraComponentProps } from '#/services/src/contracts/camera';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { LazyLoadScreenProxy } from '#/zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy';

const CameraComponent = LazyLoadScreenProxy<CameraComponentProps>(async () => ({
  default: (await untilFetched(() => import('./vision-camera-wrapper'))).VisionCameraWrapper,
}));

/** The camera's code is fetched when a screen first shows it. */
export const camera: Camera = { getCameraComponent: () => CameraComponent };
