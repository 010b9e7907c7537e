import { createContext, useContext } from 'react';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { InfoScreenModelImplementation } from './item-info/info-screen-model';
import { carePlanOfCase } from './plan/care-plan-model';

export const infoScreenStore = new InfoScreenModelImplementation();
resetAtLogout(() => infoScreenStore.clear());

const StoresContext = createContext({ infoScreenStore, carePlanHomeModel: carePlanOfCase });

/** What outlives the screens of the care plan. */
export const useStores = () => useContext(StoresContext);
