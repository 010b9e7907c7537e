import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { MessageTargets } from '#/services/src/targets/message-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import type { WhiteList } from '../white-list';

/** Events of the way to a treatment plan; they carry what the member told on the web before the app was there. */
export const eventsWithFunnelWhitelist: WhiteList = {
  [EventTemplateNames.FUNNEL]: [
    FunnelTargets.LANDING_PAGE_LOADED,
    FunnelTargets.WEB_FLOW_LAUNCHED,
    FunnelTargets.ADDRESS_SELECTED,
    FunnelTargets.WEB_FLOW_COMPLETED,
    FunnelTargets.TREATMENT_PLAN_CREATED,
    FunnelTargets.POST_ANAMNESTIC_INTERVIEW_START,
    FunnelTargets.ACCEPT_TREATMENT_PLAN_SCREEN_LOADED,
    FunnelTargets.TREATMENT_PLAN_CHECKOUT_SUCCESS,
    FunnelTargets.TREATMENT_PLAN_CHECKOUT_FAILED,
  ],
  [EventTemplateNames.BUTTONPRESS]: [
    ButtonPressTargets.MEDICATION_SELECTED,
    ButtonPressTargets.SHIPPING_ADDRESS_ADDED,
    ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT,
    ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT_CONFIRMED,
    ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_EXIT_CANCELED,
    ButtonPressTargets.TREATMENT_PREFERENCES_SCREEN_CONTINUE,
    ButtonPressTargets.ADDRESS_PICKER_BACK,
    ButtonPressTargets.TREATMENT_CHECKOUT_BACK,
    ButtonPressTargets.VIEW_TREATMENT_PLAN_WIDGET,
    ButtonPressTargets.TREATMENT_PLAN_ACCEPTED,
    ButtonPressTargets.TREATMENT_PLAN_CANCEL,
    ButtonPressTargets.TREATMENT_PLAN_RESUME,
    ButtonPressTargets.TAKE_REASSESSMENT_NOTIFIER,
    ButtonPressTargets.ALERT_BAR_CTA,
  ],
  [EventTemplateNames.MESSAGE]: [MessageTargets.TREATMENT_PLAN_WIDGET],
  [EventTemplateNames.SCREENVIEW]: [
    ScreenViewTargets.TREATMENT_PREFERENCES_SCREEN,
    ScreenViewTargets.SELECT_MEDICATION_SCREEN,
    ScreenViewTargets.ADDRESS_PICKER,
    ScreenViewTargets.TREATMENT_CHECKOUT,
    ScreenViewTargets.SUCCESS_SCREEN,
    ScreenViewTargets.INTRO_SCREEN,
  ],
};
