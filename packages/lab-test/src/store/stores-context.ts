import { createContext, useContext } from 'react';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { OfferScreenModelImplementation } from './offer-screen-model';
import { TreatmentCheckoutModelDefaultImplementation } from './treatment-checkout-model';

const offerScreenStore = new OfferScreenModelImplementation();
const treatmentCheckoutStore = new TreatmentCheckoutModelDefaultImplementation();
resetAtLogout(() => {
  offerScreenStore.setDefaultPaymentMethos(null);
  treatmentCheckoutStore.setCardDetails(null);
});

const StoresContext = createContext({ offerScreenStore, treatmentCheckoutStore });

/** The offer tells the checkout by these where the member pays. */
export const useStores = () => useContext(StoresContext);
