import isEqual from 'fast-deep-equal';
import { computed, makeObservable, observable, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { topScreen } from '#/navigation/src/launch-screen';
import { handOverOwnRoute, replaceOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsArgument, RouteName } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { inThisSession } from '#/utils/src/async/session-scope';
import { startCase } from '#/utils/src/chats/start-case';
import { createLogger } from '#/utils/src/logging/create-logger';
import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';
import type { CardRecord } from '#/wire/src/payments';
import { type NewTreatmentPlan, TreatmentPlanStatus, type TreatmentType } from '#/wire/src/treatments';
import type { Address } from '#/wire/src/users';
import { AcceptTreatmentPlanScreenModelDefaultImplementation } from '../accept/accept-model';
import { AddressPickerDefaultImpl } from '../address/address-picker-model';
import { showPendingPage } from '../alert-bar/handle-alert-button-press';
import { ask } from '../plan/popups';
import { TreatmentPreferencesModelImplementation } from '../preferences/preferences-model';
import { type PreferencesData, toOrderedItems } from '../preferences/treatment-choice';
import { createTreatmentPlanFromResponse, type TreatmentPlan, TreatmentSymptom } from '../records/treatment-plan';
import { TreatmentPlanStatusScreenModelDefaultImplementation } from '../status/status-model';
import { TreatmentSelectModelImplementation } from '../step-by-step/select-model';
import { formatPrice } from '../texts/money';
import { getPlanNameFromTreatmentType } from '../texts/treatments';
import { choosePlan } from './choose-plan';
import { PlanOrder } from './plan-order';

const log = createLogger('treatments/src/flow/navigation-controller');

export interface TreatmentFlowParams {
  treatmentType?: TreatmentType;
  /** The case that the plan belongs to. */
  chiefCaseId?: string;
  /** The case's chat, where the member lands once the plan is ordered. */
  chatId?: string;
  symptomCode?: string;
  /** The member has ordered. Called once, before the order is placed. */
  onDone?: () => void;
  onCancel?: () => void;
  showTreatmentPreferences?: boolean;
}

/**
 * Leads to the screen that fits a case: to the choice of a treatment and on to its order, or to the plan that there is.
 * It lives on in the callbacks of the screens that it opens.
 */
export class NavigationControllerDefaultImplementation {
  /** Nothing opened. */
  hasFailed = false;
  private running = 0;
  private preferences: PreferencesData | undefined;
  private addressId = '';
  /** What the member has sent last, with the address and the card that stood there. */
  private chosen: Omit<NewTreatmentPlan, 'drelmpyCaseId'> | undefined;
  /** The checkout that it was sent from. */
  private checkout: string | undefined;
  private isOrderReported = false;
  private readonly planOrder = new PlanOrder();
  /** Another screen stands in the place of the flow's own. */
  private hasHandedOver = false;

  constructor(
    private readonly params: TreatmentFlowParams,
    /** The key of the flow's own screen, whose place the others take. */
    private place: string | undefined,
  ) {
    makeObservable<NavigationControllerDefaultImplementation, 'running'>(this, {
      hasFailed: observable,
      running: observable,
      isLoading: computed,
    });
  }

  get isLoading(): boolean {
    return this.running > 0;
  }

  readonly navigateToRelevantScreen = async (): Promise<void> => {
    const { showTreatmentPreferences, treatmentType, chiefCaseId } = this.params;
    runInAction(() => (this.hasFailed = false));
    if (showTreatmentPreferences && treatmentType) this.navigateToPreferencesScreen(treatmentType);
    else if (chiefCaseId) await this.handleExistingCase(chiefCaseId);
    else if (treatmentType) this.navigateToTreatmentSelectV2(treatmentType);
    else runInAction(() => (this.hasFailed = true));
  };

  // A plan that there is

  private handleExistingCase(caseId: string): Promise<void> {
    return this.whileBusy(async () => {
      try {
        const plans = (await api.getUserTreatmentPlans(caseId)).map(createTreatmentPlanFromResponse);
        const approved = plans.find(({ status }) => status === TreatmentPlanStatus.APPROVED);
        const plan = this.params.symptomCode && approved ? approved : choosePlan(plans);
        if (!plan) throw new Error('The case has no treatment plan');
        this.openPlan(plan);
      } catch (error) {
        log.error('No treatment plan was opened', error);
        this.fail();
      }
    });
  }

  private openPlan(plan: TreatmentPlan): void {
    const { symptomCode, chatId } = this.params;
    if (plan.status === TreatmentPlanStatus.APPROVED && symptomCode) {
      const onDone = () => void this.navigateToRelevantScreen();
      const model = new AcceptTreatmentPlanScreenModelDefaultImplementation(plan, symptomCode, onDone, chatId);
      this.replace(Routes.AcceptTreatmentPlanScreen, { model });
      return;
    }
    const model = new TreatmentPlanStatusScreenModelDefaultImplementation(plan, symptomCode, chatId);
    // Whoever closes the page above finds the plan's own screen.
    const isOpen = this.replace(Routes.TreatmentPlanStatusScreen, { model });
    if (isOpen && plan.status === TreatmentPlanStatus.PENDING) showPendingPage(plan);
  }

  /** The flow's own screen offers another try. One that has taken its place gives way to a new one. */
  private fail(): void {
    const { chiefCaseId, symptomCode, chatId } = this.params;
    if (this.hasHandedOver) {
      replaceOwnRoute(this.place, Routes.TreatmentPlanNavigation, { chiefCaseId, symptomCode, chatId });
    } else runInAction(() => (this.hasFailed = true));
  }

  // A new one

  private navigateToPreferencesScreen(treatmentType: TreatmentType): void {
    const { onCancel } = this.params;
    const model = new TreatmentPreferencesModelImplementation(treatmentType, this.onPreferencesDone, onCancel);
    this.replace(Routes.TreatmentPreferencesScreen, { model });
  }

  private navigateToTreatmentSelectV2(treatmentType: TreatmentType): void {
    const { onCancel } = this.params;
    const model = new TreatmentSelectModelImplementation(treatmentType, this.onPreferencesDone, onCancel);
    this.replace(Routes.TreatmentSelectScreen, { model });
  }

  private readonly onPreferencesDone = (preferences: PreferencesData): void => {
    this.preferences = preferences;
    const intro = Container.getInstance(Ids.Content).getString('addressManagement.picker.intro');
    const model = new AddressPickerDefaultImpl(this.onSelectAddress, intro, this.params.treatmentType);
    NavService.navigate(Routes.AddressPicker, { model });
  };

  private readonly onSelectAddress = ({ id }: Address): void => {
    const { treatmentType } = this.params;
    void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.ADDRESS_SELECTED, {
      planName: treatmentType,
    });
    this.addressId = id;
    const content = Container.getInstance(Ids.Content);
    NavService.navigate(Routes.TreatmentCheckout, {
      treatmentType,
      introText: content.getLongString('treatmentPlan.checkout.intro'),
      items: [
        {
          description: content.getString('treatmentPlan.checkout.review'),
          price: content.getString('treatmentPlan.freePrice', 'FREE'),
        },
        ...this.describeLaterCharge(),
      ],
      total: { description: content.getString('treatmentPlan.checkout.total', ''), price: '$0' },
      onSubmit: this.onSubmit,
    });
  };

  /** Today nothing is charged: what comes once the plan is accepted. */
  private describeLaterCharge() {
    const { text = '', price } = this.preferences?.total ?? {};
    if (!price?.amountInCents) return [];
    const variables = { total: capitalizeFirstLetter(text.trim()) };
    const description = Container.getInstance(Ids.Content).getString('treatmentPlan.checkout.later', '', variables);
    return [{ description, price: formatPrice(price, true) }];
  }

  private readonly onSubmit = async ({ sourceId }: CardRecord): Promise<void> => {
    this.chosen = this.describeChoice(sourceId);
    this.checkout = topScreen()?.key;
    if (!this.isOrderReported) this.params.onDone?.();
    this.isOrderReported = true;
    await this.order();
  };

  /**
   * One order at a time: whoever presses again waits for the one that is under way, which then gives way to what was chosen
   * since.
   */
  private readonly order = oneRunAtATime(
    (): Promise<void> =>
      this.whileBusy(async () => {
        const isSameSession = inThisSession();
        try {
          await this.handleCreateCase();
          let ordered: typeof this.chosen;
          do {
            ordered = this.chosen;
            if (!ordered) throw new Error('No treatment was chosen');
            const { chiefCaseId = '', chatId } = this.params;
            await this.planOrder.place({ drelmpyCaseId: chiefCaseId, ...ordered }, chatId);
          } while (!isEqual(this.chosen, ordered));
        } catch (error) {
          log.error('A treatment was not ordered', error);
          if (isSameSession()) void this.showSubmitCaseFailedPopup();
          return;
        }
        if (!isSameSession()) return;
        const { treatmentType, chatId = '' } = this.params;
        const planName = getPlanNameFromTreatmentType(treatmentType);
        void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.TREATMENT_PLAN_CREATED, {
          ...{ planName, chatId },
        });
        // Whoever has left the checkout meanwhile, perhaps to choose anew, stays where they are.
        if (topScreen()?.key === this.checkout) this.navigateToChatScreen(chatId);
      }),
  );

  /** A choice that was begun outside a chat gets one now. */
  private async handleCreateCase(): Promise<void> {
    const { chiefCaseId, chatId } = this.params;
    if (chiefCaseId && chatId) return;
    const subject = TreatmentSymptom.ERECTILE_DYSFUNCTION;
    const created = await startCase({ type: 'post_anamnestic', subject, source: 'app' });
    if (!created.chief_case_id || !created.id) throw new Error('The new case has no id');
    Object.assign(this.params, { chiefCaseId: created.chief_case_id, chatId: created.id });
  }

  private describeChoice(paymentMethod: string): typeof this.chosen {
    const { preferences, addressId: shippingAddress } = this;
    if (!preferences) return undefined;
    const [medication, shipping, ...additionalSubscriptionItems] = toOrderedItems(preferences);
    const { coupon } = preferences.shipping;
    return {
      ...{ shipping, additionalSubscriptionItems, shippingAddress, paymentMethod },
      medications: [medication],
      // The service knows no other name on this road.
      treatmentType: 'ed',
      coupons: coupon ? [coupon.id] : [],
    };
  }

  /** The order can be sent again as it is; otherwise the case's chat is given up. */
  private async showSubmitCaseFailedPopup(): Promise<void> {
    const text = (key: KeyAfter<'treatmentPlan.submitCaseFailed.'>) =>
      Container.getInstance(Ids.Content).getString(`treatmentPlan.submitCaseFailed.${key}`);
    const answer = await ask({
      title: text('title'),
      body: text('message'),
      primaryButtonTitle: text('confirmText'),
      secondaryButtonTitle: text('cancelText'),
    });
    const { chatId } = this.params;
    if (answer === 'primary') await this.order();
    if (answer !== 'secondary') return;
    this.planOrder.giveUp().catch((error) => log.warn('An order that was given up may have arrived', error));
    if (chatId) api.deleteChat(chatId).catch((error) => log.warn('The chat of a failed order was not deleted', error));
    // Nothing can be ordered for a chat that is gone.
    NavService.navigate(Routes.HomeTab);
  }

  /** Back to the chat that the flow was opened from, or on to it. */
  private navigateToChatScreen(chatId: string): void {
    const names = NavService.getCurrentStackRouteNamesAndParams()?.map(({ routeName }) => routeName);
    const isChatOpen = !names || names.includes(Routes.AppChat);
    // Back from the chat must not lead into the order again.
    if (!isChatOpen) replaceOwnRoute(this.place, Routes.AppChat, { chatId });
    // A chat that waits for the order goes on by itself. With new parameters it would load anew, and ask again.
    const isWaiting = isChatOpen && this.params.onDone;
    NavService.navigate(Routes.AppChat, isWaiting ? undefined : { chatId });
  }

  /** False once the flow has been left. */
  private replace<Name extends RouteName>(routeName: Name, ...params: ParamsArgument<Name>): boolean {
    const place = handOverOwnRoute(this.place, routeName, ...params);
    if (place) Object.assign(this, { place, hasHandedOver: true });
    return place !== undefined;
  }

  private async whileBusy<Result>(work: () => Promise<Result>): Promise<Result> {
    runInAction(() => (this.running += 1));
    try {
      return await work();
    } finally {
      runInAction(() => (this.running -= 1));
    }
  }
}
