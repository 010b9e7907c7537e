import type { ScreenComponent, ScreenMetadata } from '#/navigation/src/screen-entry';
import { Routes } from '#/services/src/routes';
import { InfoDisclaimer } from './consent/info-disclaimer';
import { QuestionConsent } from './consent/question-consent';
import { QuestionDisclaimer } from './consent/question-disclaimer';
import { UpdateZelk } from './maintenance/update-zelk';
import { PickerScreen } from './pickers/picker-screen';
import { WebViewScreen } from './web-view/web-view-screen';

interface CommonScreen {
  name: string;
  component: ScreenComponent;
  metadata: ScreenMetadata;
}

const drawer = { isTransparentModal: true };

/** Screens of the root stack that several features open by route. */
export const commonScreens: CommonScreen[] = [
  { name: Routes.WebviewCard, component: WebViewScreen, metadata: {} },
  { name: Routes.WebviewModal, component: WebViewScreen, metadata: { specialTransition: 'fadeInFromCenter' } },
  { name: Routes.UpdateZelk, component: UpdateZelk, metadata: {} },
  { name: Routes.PickerScreen, component: PickerScreen, metadata: drawer },
  { name: Routes.QuestionConsent, component: QuestionConsent, metadata: drawer },
  { name: Routes.QuestionDisclaimer, component: QuestionDisclaimer, metadata: drawer },
  { name: Routes.PlexaDisclaimer, component: InfoDisclaimer, metadata: drawer },
];
