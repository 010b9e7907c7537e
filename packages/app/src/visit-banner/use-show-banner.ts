import { reaction } from 'mobx';
import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { NewestRun } from '#/utils/src/async/newest-run';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { globalStreamCall } from '#/video-call/src/call-state';
import { logCall } from '#/video-call/src/log-call';
import { useSubject } from '#/video-call/src/use-subject';
import { videoConnection } from '#/video-call/src/video-connection';
import { getChatsV2 } from '../chats-tab/get-chats';
import { isFirstTimeUser, type VisitChat } from '../chats-tab/visit-chat';
import { tokens } from '../utils/encryption-manager/tokens';
import { type BannerData, describeVisitBanner } from './describe-visit-banner';
import { CARE_TEAM } from './find-visit-for-banner';

const log = createLogger('app/src/visit-banner/use-show-banner');

/**
 * Looks again and again whether a visit needs the active member now, and lets the video service be reached while one is
 * under way.
 */
export function useShowBanner(): BannerData | undefined {
  const isOn = ld.useLaunchdarklyBoolean('enable-native-tab-banner', true);
  const period = ld.useLaunchdarklyNumber('native-tab-banner-polling-config', 75_000);
  const patientId = usePatientId();
  const isInCall = !!useSubject(globalStreamCall);
  const [isPolling, setPolling] = useState(!isInCall);
  const [found, setFound] = useState<{ patientId: string | undefined; banner: BannerData | undefined }>();

  const poll = useMemo(() => {
    const runs = new NewestRun();
    return async () => {
      if (!isOn || !tokens.hasTokens()) return;
      const isNewest = runs.start();
      try {
        const chats = await getChatsV2(true);
        // Another family member's chats, or an older look at these.
        if (!isNewest() || memberProvider.getPatientId() !== patientId) return;
        if (memberProvider.isFirstTimeUser) memberProvider.setIsFirstTimeUser(isFirstTimeUser(chats));
        allowVideo(chats);
        setFound({ patientId, banner: describeVisitBanner(chats, Date.now()) });
      } catch (error) {
        log.error('Error while fetching data:', error);
      }
    };
  }, [isOn, patientId]);

  useEffect(() => setPolling(!isInCall), [isInCall]);
  useIsFocusEffect({
    onDidFocus: () => void poll().then(() => setPolling(true)),
    onDidBlur: () => setPolling(false),
    dependencies: [poll],
  });
  useEffect(() => {
    if (!isPolling) return;
    const timer = setInterval(poll, period);
    return () => clearInterval(timer);
  }, [isPolling, poll, period]);

  return found?.patientId === patientId ? found?.banner : undefined;
}

/** A running call keeps its connection, whatever the chats say. */
function allowVideo(chats: VisitChat[]): void {
  const isUnderWay = chats.some(({ type, zelkmdStatus }) => type !== CARE_TEAM && zelkmdStatus === 'in_progress');
  const isEnabled = videoConnection.isEnabled.value;
  if (isUnderWay && !isEnabled) logCall('Enabling for user');
  if (!isUnderWay && isEnabled && chats.length) logCall('Disabling for user');
  if (isUnderWay || chats.length) videoConnection.setIsEnabled(isUnderWay);
}

function usePatientId(): string | undefined {
  return useSyncExternalStore(followMember, () => memberProvider.getPatientId());
}

function followMember(update: () => void): () => void {
  return reaction(() => memberProvider.activeMember?.id, update);
}
