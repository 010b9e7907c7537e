import { useEffect, useState } from 'react';
import { UpdateZelk } from '#/common-components/src/maintenance/update-zelk';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { isPartner } from '#/wire/src/editions';
import { setUpBackendAddresses } from '../../debug/backend-addresses';
import { CAMPAIGNS_LIST, getLaunchCampaigns } from '../../services/onboarding/launch-campaigns';
import { takeRequiredUpdateStatus } from '../../utils/binary-sync/check-required-update-status';
import { MainWelcome } from './main-welcome';
import { WelcomeScreenZelk2 } from './partners/welcome-screen-zelk2';
import { handleLogin, startOnboarding } from './welcome-actions';

const log = createLogger('app/src/screens/welcome/welcome-page');

/** Where the app begins for somebody who is not logged in. */
export function WelcomePage() {
  const [update, setUpdate] = useState<'unknown' | 'required' | 'none'>('unknown');
  const [isFromWeb, setFromWeb] = useState(false);

  useEffect(() => {
    void setUpBackendAddresses();
    void takeRequiredUpdateStatus().then((isRequired) => setUpdate(isRequired ? 'required' : 'none'));
    followCampaign(() => setFromWeb(true)).catch((error) => log.error('A campaign led nowhere', error));
  }, []);

  if (update === 'required') return <UpdateZelk />;
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  if (isPartner(edition)) {
    return <WelcomeScreenZelk2 partnerType={edition} handleSignIn={handleLogin} handleSignUp={startOnboarding} />;
  }
  return <MainWelcome isReady={update === 'none'} isFromWeb={isFromWeb} />;
}

/** Somebody with an account from the web only has to log in; everybody else goes on to sign up at once. */
async function followCampaign(greetFromWeb: () => void): Promise<void> {
  const campaigns = (await getLaunchCampaigns()) ?? {};
  const isFromWeb = [
    CAMPAIGNS_LIST.WEB_ACCOUNT_CREATION,
    CAMPAIGNS_LIST.WEB_ACCOUNT_CREATION_PHONE,
    CAMPAIGNS_LIST.WEB_ACCOUNT_CREATION_PASSWORD,
  ].some((name) => campaigns[name]);
  if (isFromWeb) greetFromWeb();
  else if (Object.values(campaigns).some((isSet) => isSet)) await startOnboarding();
}
