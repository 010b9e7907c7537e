import type { VideoCall, VideoClient } from '#/platform/src/video/types';
import { logCall } from './log-call';

/** The user's open calls, the latest first. The client goes on following them. */
export async function fetchCalls(client: VideoClient, userId: string): Promise<VideoCall[]> {
  const { calls } = await client.queryCalls({
    filter_conditions: { members: { $in: [userId] }, ended_at: { $eq: null } },
    sort: [{ field: 'updated_at', direction: -1 }],
    limit: 3,
    watch: true,
  });
  const ids = calls.map(({ id }) => id).join(',');
  logCall(ids ? `Fetch callIds = ${ids}` : 'No calls from fetch calls');
  return calls;
}
