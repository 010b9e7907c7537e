import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { VisitTabBanner } from '#/common-components/src/visit-tab-banner/visit-tab-banner';
import { NavService } from '#/navigation/src/nav-service';
import { useEvent } from '#/platform/src/effect-event/use-event';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { NotificationTypes } from '#/services/src/enumerations/notification-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { useIsVideoOffered } from '#/utils/src/visits/video-offer';
import { CallList } from '#/video-call/src/call-list';
import { type CallOrigin, globalStreamCall, originOf } from '#/video-call/src/call-state';
import { logCall } from '#/video-call/src/log-call';
import { useCallMinimized, useOpenCalls, useStreamAvailable } from '#/video-call/src/use-calls';
import { Color, type ColorName } from '#/zelkui/src/color';
import { LateContent } from '#/zelkui/src/late-content/late-content';
import { getState } from '../store/store-holder';
import { type BannerData, isPreVisitCheckFailed } from './describe-visit-banner';
import { findLiveVisits } from './find-upcoming-visits';
import type { OnLoad } from './use-first-loads';
import { useShowBanner } from './use-show-banner';

interface VisitBanner {
  /** Stands first in the tab: an open video call, or else the visit that needs the member. */
  top: ReactNode;
  /** Where the build offers no video visits, the same visit stands below the tab's content. */
  bottom: ReactNode;
  /** For the strip behind the status bar, while a banner stands at the top. */
  stripColor: ColorName | undefined;
}

/** The banner of one of the main tabs. */
export function useVisitBanner(onLoad?: OnLoad): VisitBanner {
  const banner = useShowBanner(onLoad);
  const isVideoOffered = useIsVideoOffered();
  const isVideoAvailable = useStreamAvailable();
  const openCalls = useOpenCalls();
  const calls = isVideoAvailable ? openCalls : [];
  const bannerId = banner && `${banner.chatId} ${banner.title}`;
  if (!isVideoOffered) {
    const bottom = (
      <LateContent isLast id={bannerId}>
        {banner && <Banner banner={banner} />}
      </LateContent>
    );
    return { top: null, bottom, stripColor: undefined };
  }
  const top = (
    <LateContent id={calls.length ? `${calls.length} calls` : bannerId}>
      <TopBannerView bannerData={banner} calls={calls} />
    </LateContent>
  );
  const visitColor = banner && (isPreVisitCheckFailed(banner) ? Color.TextError : Color.TopBannerBackground);
  return { top, bottom: null, stripColor: calls.length ? Color.TopBannerBackground : visitColor };
}

function TopBannerView({ bannerData, calls }: { bannerData: BannerData | undefined; calls: VideoCall[] }) {
  if (calls.length) return <TopStreamBannerView calls={calls} chatId={bannerData?.chatId} />;
  return bannerData && <Banner isTop banner={bannerData} />;
}

function Banner({ banner, isTop = false }: { banner: BannerData; isTop?: boolean }) {
  const { title, subtitle, patient, isError, action } = banner;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const analytics = Container.getInstance(Ids.Analytics);
    void analytics.trackNotificationView(title, { cta: title }, NotificationTypes.Banner);
  }, [title, isFocused]);
  return <VisitTabBanner isTopBanner={isTop} {...{ title, subtitle, patient, isError, action }} />;
}

function TopStreamBannerView({ calls, chatId }: { calls: VideoCall[]; chatId: string | undefined }) {
  const [isMinimized] = useCallMinimized();
  const isFocused = useIsFocused();
  const ids = calls.map(({ id }) => id).join(',');

  useEffect(() => {
    logCall(`Displaying top banner callIds = ${ids}`);
    const title = Container.getInstance(Ids.Content).getString('call.banner.new.title', 'Join your visit');
    void Container.getInstance(Ids.Analytics).trackNotificationView(title, { cta: title }, NotificationTypes.Banner);
  }, [ids]);
  useEffect(() => () => logCall('No top banner'), []);

  // The call was opened from this tab and made small: it goes on over its chat.
  const openChat = useEvent(() => {
    const call = globalStreamCall.value;
    const found = call && findVisitOf(call, chatId).chatId;
    if (isFocused && found) NavService.navigate(Routes.AppChat, { chatId: found });
  });
  const wasMinimized = useRef(isMinimized);
  useEffect(() => {
    if (isMinimized && !wasMinimized.current) openChat();
    wasMinimized.current = isMinimized;
  }, [isMinimized]);

  return <CallList calls={calls} patientOf={(call) => findVisitOf(call, chatId).memberId} />;
}

/** A call whose card nobody has seen may belong to any visit of the family that is under way. */
function findVisitOf(call: VideoCall, bannersChat: string | undefined): CallOrigin {
  const known = originOf(call);
  const [live, another] = findLiveVisits(Object.values(getState().chatsNew.byId));
  if (known.chatId || another) return known;
  return live ? { chatId: live._id, memberId: live.memberId } : { chatId: bannersChat };
}
