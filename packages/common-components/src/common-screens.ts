import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { StateOption } from '#/wire/src/states';
import type { DrawerParams } from '#/zelkui/src/decorators/with-drawer';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { WheelPickerState } from '#/zelkui/src/wheel-picker/wheel-selection';
import type { ButtonListParams } from './button-list/button-list';
import type { DisclaimerProps } from './consent/disclaimer-drawer';
import type { QuestionConsentProps } from './consent/question-consent';
import type { AnswerPickerParams } from './pickers/answer-pickers';
import type { DatePickerParams, PickedDate } from './pickers/date-picker';
import type { MonthPickerParams, PickedMonth } from './pickers/month-year-picker';
import type { SelectPickerParams } from './pickers/select-picker';
import type { StatePickerProps } from './state-picker/state-picker';
import type { WebViewScreenProps } from './web-view/web-view-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.WebviewCard]: WebViewScreenProps;
    [Routes.WebviewModal]: WebViewScreenProps;
    [Routes.UpdateZelk]: undefined;
    [Routes.ButtonList]: ButtonListParams;
    [Routes.PickerScreen]: DrawerParams &
      AnswerPickerParams &
      SelectPickerParams &
      MonthPickerParams &
      DatePickerParams &
      Pick<StatePickerProps, 'options' | 'selectedValue' | 'disabled' | 'isStatePickerForm'> & {
        pickerName: string;
        drawerTitle?: string;
        /** As a method its parameter is compared both ways: each opener names what its picker yields. */
        onItemApproved?(choice?: StateOption | WheelPickerState | PickedDate | PickedMonth): void;
      };
    [Routes.QuestionConsent]: QuestionConsentProps;
    [Routes.QuestionDisclaimer]: DisclaimerProps;
    [Routes.PlexaDisclaimer]: DisclaimerProps;
    [Routes.UrgentCareWelcomeScreen]: { chatId: string };
  }
}

const WebViewScreen = lazyScreen(async () => (await import('./web-view/web-view-screen')).WebViewScreen);
const UpdateZelk = lazyScreen(async () => (await import('./maintenance/update-zelk')).UpdateZelk);
const ButtonList = lazyScreen(async () => (await import('./button-list/button-list')).ButtonList);
const PickerScreen = lazyScreen(async () => (await import('./pickers/picker-screen')).PickerScreen);
const QuestionConsent = lazyScreen(async () => (await import('./consent/question-consent')).QuestionConsent);
const QuestionDisclaimer = lazyScreen(async () => (await import('./consent/question-disclaimer')).QuestionDisclaimer);
const InfoDisclaimer = lazyScreen(async () => (await import('./consent/info-disclaimer')).InfoDisclaimer);
const UrgentCareWelcomeScreen = lazyScreen(
  async () => (await import('./urgent-care-welcome/urgent-care-welcome-screen')).UrgentCareWelcomeScreen,
);

const drawer = { isTransparentModal: true };

/** Screens of the root stack that several features open by route. */
export const commonScreens: ScreenRegistration[] = [
  { name: Routes.WebviewCard, component: WebViewScreen },
  { name: Routes.WebviewModal, component: WebViewScreen, metadata: { specialTransition: 'fadeInFromCenter' } },
  { name: Routes.UpdateZelk, component: UpdateZelk },
  { name: Routes.ButtonList, component: ButtonList, metadata: drawer },
  { name: Routes.PickerScreen, component: PickerScreen, metadata: drawer },
  { name: Routes.QuestionConsent, component: QuestionConsent, metadata: drawer },
  { name: Routes.QuestionDisclaimer, component: QuestionDisclaimer, metadata: drawer },
  { name: Routes.PlexaDisclaimer, component: InfoDisclaimer, metadata: drawer },
  { name: Routes.UrgentCareWelcomeScreen, component: UrgentCareWelcomeScreen },
];
