import type { VideoCall } from '#/platform/src/video/types';
import { fieldsOf } from '#/utils/src/fields-of';

/** How the own picture is sent. What the service holds is anybody's JSON. */
export function applyPublishingConfig(call: VideoCall, config: unknown): void {
  const { forceCodec, preferredCodec, preferredBitrate, maxSimulcastLayers } = fieldsOf(config);
  if (isText(forceCodec)) call.updatePublishOptions({ forceCodec });
  else call.updatePublishOptions({ preferredCodec: isText(preferredCodec) ? preferredCodec : undefined });
  call.updatePublishOptions({ preferredBitrate: isCount(preferredBitrate) ? preferredBitrate : undefined });
  if (isCount(maxSimulcastLayers) && Number.isInteger(maxSimulcastLayers)) {
    call.updatePublishOptions({ maxSimulcastLayers });
  }
}

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
const isCount = (value: unknown): value is number => typeof value === 'number' && value > 0;
