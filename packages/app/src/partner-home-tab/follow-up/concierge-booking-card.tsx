import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { getClientV2Api } from '#/salesforce-service/src/api-objects';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { HomeTabCardWidget } from '../home-tab-card-widget';
import { useNewestRun } from '../use-newest-run';
import { callConcierge } from './call-concierge';
import { followUpDateOf, getMaxFollowUpDateRecord, isConciergeOffered } from './follow-up-rules';

const log = createLogger('app/src/partner-home-tab/follow-up/concierge-booking-card');

/** Offers the concierge's phone line. A failed load leaves the card as it was. */
export const ConciergeBookingCard = observer(function ConciergeBookingCard() {
  const patientId = memberProvider.getPatientId();
  const loads = useNewestRun();
  const [isShown, setShown] = useState(false);
  const [isLoading, setLoading] = useState(false);

  const shownFor = useRef<string>(undefined);
  useWhenSeen(() => {
    const isNewest = loads.start();
    setLoading(shownFor.current !== patientId);
    shownFor.current = patientId;
    void fetchIsOffered(patientId).then((isOffered) => {
      if (!isNewest()) return;
      if (isOffered !== undefined) setShown(isOffered);
      setLoading(false);
    });
  }, [patientId]);

  if (!isShown) return null;
  const content = Container.getInstance(Ids.Content);
  return (
    <HomeTabCardWidget
      testID="concierge_card"
      titleText={content.getLongString('assistance.card.title')}
      secondaryText={content.getLongString('assistance.card.content')}
      titleRightIcon="phoneBlackLogo"
      isLoading={isLoading}
      onTitlePress={callConcierge}
      onSecondaryPress={callConcierge}
    />
  );
});

async function fetchIsOffered(patientId: string | undefined): Promise<boolean | undefined> {
  try {
    const { data: plan } = await getClientV2Api().getPatientCarePlansV2(patientId);
    const latest = getMaxFollowUpDateRecord(plan);
    const date = (latest && followUpDateOf(latest)) ?? '';
    log.debug(`Concierge booking card widget: followup date: "${date}"`);
    return isConciergeOffered(plan, new Date());
  } catch (error) {
    log.error('Concierge booking card widget: error during fetching care-plan: ', error);
    return undefined;
  }
}
