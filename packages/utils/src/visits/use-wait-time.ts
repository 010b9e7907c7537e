import { useEffect, useState } from 'react';
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { EstimatedWaitTime } from '#/wire/src/visits';

type WaitTime = Required<EstimatedWaitTime>;

/** How long a video visit has to be waited for at present, in minutes; fetched once for each screen. */
export function useWaitTime() {
  const [availableData, setData] = useState<WaitTime>();
  const [availableLoading, setLoading] = useState(true);
  const [availableError, setError] = useState(false);

  useEffect(() => {
    fetchWaitTime()
      .then(setData, () => setError(true))
      .finally(() => setLoading(false));
  }, []);

  /** For the sections that offer a video visit now. */
  const getAvailableSectionText = (): string => {
    const content = Container.getInstance(Ids.Content);
    if (availableLoading) return content.getString(`${SECTION}.text_loading`, 'Checking the wait time');
    if (!availableData) return content.getString(`${SECTION}.text_error`, 'Available now');
    const { totalWaitTimeLowerBound: lower, totalWaitTimeUpperBound: upper } = availableData;
    return content.getString(`${SECTION}.text`, '', { lower, upper });
  };

  return { availableData, availableLoading, availableError, getAvailableSectionText };
}

const SECTION = 'home.tab.video_visit.available_section';

async function fetchWaitTime(): Promise<WaitTime> {
  const { data } = await getClientV1Api().getCurrent();
  const totalWaitTimeLowerBound = Math.floor(Number(data.totalWaitTimeLowerBound ?? Number.NaN));
  const totalWaitTimeUpperBound = Math.floor(Number(data.totalWaitTimeUpperBound ?? Number.NaN));
  if (Number.isNaN(totalWaitTimeLowerBound + totalWaitTimeUpperBound)) throw new Error('The wait time is incomplete');
  return { totalWaitTimeLowerBound, totalWaitTimeUpperBound };
}
