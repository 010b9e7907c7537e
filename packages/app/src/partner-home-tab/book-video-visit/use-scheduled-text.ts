import { useState } from 'react';
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { serviceNow } from '#/utils/src/dates/service-time';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { useNewestRun } from '../use-newest-run';

/** With no more open slots than these in two days, the card counts four days. */
const FEW_SLOTS = 15;

type SlotSummary = { slotsAmount: number; daysAmount: 2 | 4 };

/** Says how many visits the patient can book in the next days; counted anew at each focus. */
export function useScheduledText(patientId: string | undefined): string | undefined {
  const loads = useNewestRun();
  const [summary, setSummary] = useState<SlotSummary>();
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');

  useIsFocusEffect({
    dependencies: [patientId],
    onDidFocus: async () => {
      const isNewest = loads.start();
      setStatus('loading');
      const counted = await fetchSlotSummary(patientId).catch(() => undefined);
      if (!isNewest()) return;
      if (counted) setSummary(counted);
      setStatus(counted ? 'loaded' : 'failed');
    },
  });

  const content = Container.getInstance(Ids.Content);
  if (status === 'loading' || summary?.slotsAmount === 0) {
    return content.getString('home.tab.video_visit.scheduled.text_loading');
  }
  if (status === 'failed') return content.getString('home.tab.video_visit.scheduled.text_error');
  return content.getString('home.tab.video_visit.scheduled.text', '', summary);
}

async function fetchSlotSummary(patientId: string | undefined): Promise<SlotSummary> {
  const state = Container.getInstance(Ids.Content).getString('home.tab.video_visit.state');
  const now = dayjs(serviceNow());
  const count = async (daysAmount: 2 | 4) => {
    const start = now.add(30, 'minute').toISOString();
    const end = now.add(daysAmount * 24, 'hour').toISOString();
    const { data } = await getClientV1Api().getIntakeSlots(['acute'], state, start, end, patientId);
    return { slotsAmount: data.total ?? 0, daysAmount };
  };
  const soon = await count(2);
  return soon.slotsAmount > FEW_SLOTS ? soon : count(4);
}
