import type { CallDevice } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

interface PopupTexts {
  title: string;
  body: string;
}

/** The system asked, and the member refused. */
export function deniedTexts(device: CallDevice): PopupTexts {
  const content = Container.getInstance(Ids.Content);
  // The microphone's body has a title's name in the content service.
  const key = device === 'camera' ? 'camera.body' : 'microphone.title';
  return {
    title: content.getString('call.permissions.blocked.first.title', 'Video calls blocked'),
    body: content.getString(
      `call.permissions.blocked.first.${key}`,
      `You can’t join a video call with your provider until you give access to your ${device}. Update this in Settings.`,
    ),
  };
}

/** Only the system's settings can change it now. */
export function blockedTexts(device: CallDevice, appName: string): PopupTexts {
  const content = Container.getInstance(Ids.Content);
  return {
    title: content.getString(`call.permissions.blocked.second.${device}.title`, `Permission for ${device} was denied`),
    body: content.getString(
      `call.permissions.blocked.second.${device}.body`,
      `Allow ${appName} to access your ${device} so you can join video calls with your provider. This will restart the ${appName} app.`,
      { appName },
    ),
  };
}
