import { createContext, useContext } from 'react';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { showInfoPopup } from '../questions/info-popup';
import { QuestionnaireScreenModelImplementation } from './questionnaire-screen-model';

const questionnaireScreenStore = new QuestionnaireScreenModelImplementation(showInfoPopup);
resetAtLogout(() => questionnaireScreenStore.forgetMember());

const StoresContext = createContext({ questionnaireScreenStore });

/** Every questionnaire, one after the other, runs on the same store. */
export const useStores = () => useContext(StoresContext);
