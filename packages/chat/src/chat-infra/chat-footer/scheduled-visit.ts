import { action, makeObservable, observable, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { ButtonCtaText } from '#/services/src/enumerations/button-cta-text';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { describeError } from '#/utils/src/logging/describe-error';
import { requestLiveVisit } from '#/utils/src/visits/request-live-visit';
import type { ScheduledAppointment } from '#/wire/src/chat';
import { handleCheckInError } from '../../utils/check-in/handle-check-in-error';
import { launchScheduler } from '../../utils/launch-scheduler';
import { openCaseScheduler } from '../../utils/open-case-scheduler';
import { searchVisitReason } from '../../utils/search-visit-reason';
import type { PolledFooter } from './polled-footer';

const log = createLogger('chat/src/chat-infra/chat-footer/scheduled-visit');

/** The visit that is booked in a chat, as the banner above the input area shows it. */
export class ScheduledVisit {
  /** Seconds since 1970; 0 without a visit. */
  scheduledAppointment = 0;
  /** The doctor service has opened the check-in. */
  isCheckIn = false;
  isCheckInLoading = false;

  constructor(protected readonly footer: PolledFooter) {
    makeObservable(this, { scheduledAppointment: observable, isCheckIn: observable, isCheckInLoading: observable });
  }

  /** The patient. */
  get memberId(): string | undefined {
    return this.footer.chatEngine.chatSessionData.memberId;
  }

  /** The scheduler reports other things than a time too. */
  readonly setScheduledAppointment = action((startTime: unknown): void => {
    const start = typeof startTime === 'number' && startTime > 0 ? Math.trunc(startTime) : 0;
    // The check-in was for the other time.
    if (start !== this.scheduledAppointment) this.isCheckIn = false;
    this.scheduledAppointment = start;
  });

  readonly setIsCheckIn = action((isCheckIn: boolean): void => {
    this.isCheckIn = isCheckIn;
  });

  take(scheduled: ScheduledAppointment | undefined): void {
    this.setScheduledAppointment(Number(scheduled?.appointment?.startTime));
  }

  /** Whether the visit that is known is still booked, and for when. */
  async lookUp(): Promise<void> {
    const { chatId } = this.footer.chatEngine;
    const known = this.scheduledAppointment;
    if (!chatId || !known) return;
    try {
      const scheduled = await api.getAppointment(chatId);
      if (this.scheduledAppointment === known) this.take(scheduled);
    } catch (error) {
      log.warn('The booked visit was not looked up', error);
    }
  }

  readonly onCheckInPress = oneRunAtATime(async (): Promise<void> => {
    const { chatId } = this.footer.chatEngine;
    if (!chatId) return;
    runInAction(() => {
      this.isCheckInLoading = true;
    });
    try {
      await requestLiveVisit(true, chatId);
      await this.footer.refreshAnew();
    } catch (error) {
      this.onCheckInError(error);
    } finally {
      runInAction(() => {
        this.isCheckInLoading = false;
      });
    }
  });

  readonly onScheduledAppointmentPress = async (): Promise<void> => {
    const { chatId } = this.footer.chatEngine;
    if (!chatId) return;
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.SCHEDULE_APPOINTMENT_BANNER, {
      ctaText: ButtonCtaText.SCHEDULE_APPOINTMENT,
    });
    await launchScheduler(chatId, this.scheduledAppointment)
      .then(
        (startTime) => {
          this.setScheduledAppointment(startTime);
          return this.footer.refreshAnew();
        },
        () => this.footer.refresh(),
      )
      .catch((error) => log.error('The footer could not be refreshed', error));
  };

  /** Books a visit, or changes the one that is booked. */
  readonly choose = (): void => {
    const { schedulerButton } = this.footer;
    if (Container.getInstance(Ids.Vezodadev).isZelk) void this.onScheduledAppointmentPress();
    else if (schedulerButton) openCaseScheduler(schedulerButton, this.memberId, () => this.footer.askAgain());
    else searchVisitReason(this.memberId);
  };

  private onCheckInError(error: unknown): void {
    handleCheckInError(error, this.onCheckInPress, () => {
      const { chatId, userId } = this.footer.chatEngine;
      const fields = { chat_id: chatId, user_id: userId, error_message: describeError(error).message };
      log.info('footer-zelkmd-model-v2 onCheckInPress error', fields);
      this.footer.restartCountdown();
    });
  }
}
