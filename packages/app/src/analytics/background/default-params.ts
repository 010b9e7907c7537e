import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { memberProvider } from '#/utils/src/members/member-provider';
import { getMemberType } from '#/utils/src/members/member-type';
import { getVersion } from '#/utils/src/version/version';
import { getState } from '../../store/store-holder';
import { shouldReportEvent } from '../white-list';
import { getContext } from './analytics-context';
import { analyticsSession } from './analytics-session';
import { getDevicePayload } from './device-payload';
import { eventsWithFunnelWhitelist } from './events-with-funnel-white-list';

/** An event's own parameters with who, where and when beside them. */
export async function addDefaultParams(params: AnalyticsProperties, name: string): Promise<AnalyticsProperties> {
  // All but the device's id is read before the first wait: the member may be on another screen after it.
  const { user, chatsNew } = getState();
  const activeChat = chatsNew.byId[chatsNew.activeChat ?? ''];
  // An open chat is about its patient, and so is whatever it has opened.
  const patientId = chatsNew.activeMember ?? undefined;
  const hasFunnelData =
    Object.keys(user.funnel_data).length > 0 && shouldReportEvent(name, params.target, eventsWithFunnelWhitelist);
  const payload = {
    ...params,
    memberId: patientId ?? memberProvider.activeMember?.id ?? user.member_id,
    timestamp: String(Date.now()),
    activeChatId: chatsNew.activeChat,
    caseId: params.caseId || activeChat?.chief_case_id || null,
    visit_id: activeChat?.activeVisitId ?? null,
    sessionId: analyticsSession.get().id,
    version: getVersion(),
    context: params.context || getContext(),
    memberType: getMemberType(patientId),
    screenName: params.screenName,
    ...(hasFunnelData && { funnelData: user.funnel_data }),
  };
  const { uniqueId } = await getDevicePayload();
  return { ...payload, device_uniqueId: uniqueId };
}
