import { NavService } from '#/navigation/src/nav-service';
import { links } from '#/platform/src/links';
import { sharing } from '#/platform/src/sharing';
import { Container } from '#/services/src/container';
import type { QuestionFooterSideEffectHandler } from '#/services/src/contracts/question-footer-side-effect-handler';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { schedule } from '#/utils/src/async/schedule';
import { sendUserLocation } from '#/utils/src/location/send-user-location';
import { createLogger } from '#/utils/src/logging/create-logger';
import { finalizeOnboarding } from '../onboarding/finalize-onboarding';
import { navigateToCoronaAssessment } from './navigate-to-corona-assessment';
import { openZelkMd } from './zelk-md-session';

const log = createLogger('app/src/services/chat/question-footer-bridge');

/** What the server may bind to an option of a question, by name. True: the option is dealt with and sends no answer. */
const sideEffects: Record<string, () => boolean | Promise<boolean>> = {
  completeOnboarding() {
    finalizeOnboarding({ searchOnMount: false });
    trackButtonPress(ButtonPressTargets.UNDERAGE_COMPLETE);
    return true;
  },
  completeFromWebOnboarding() {
    finalizeOnboarding();
    return true;
  },
  tamsicAssessment() {
    finalizeOnboarding({ searchOnMount: false });
    trackButtonPress(ButtonPressTargets.START_COVID_ASSESSMENT);
    // On top of the tabs, to which the end of the onboarding has just led.
    schedule(navigateToCoronaAssessment);
    return true;
  },
  openSettings() {
    links.openSettings().catch((error) => log.warn('The settings did not open', error));
    return false;
  },
  sendLocation() {
    sendUserLocation().catch((error) => log.warn('The location was not sent', error));
    return false;
  },
  open_zelkmd() {
    openZelkMd();
    return false;
  },
  async share_app() {
    const content = Container.getInstance(Ids.Content);
    try {
      await sharing.share({
        title: content.getString('sharezelk.title'),
        url: content.getString('sharezelk.url'),
        subject: content.getString('sharezelk.subject'),
      });
    } catch (error) {
      log.warn('The app was not shared', error);
    }
    return true;
  },
  go_to_home() {
    NavService.navigate(Routes.HomeTab);
    return true;
  },
};

function trackButtonPress(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target);
}

export class QuestionFooterBridge implements QuestionFooterSideEffectHandler {
  async handleSideEffect(name: string): Promise<boolean | undefined> {
    return Object.hasOwn(sideEffects, name) ? sideEffects[name]?.() : undefined;
  }
}
