import { action, makeObservable, observable, observableRef } from 'mobx';
import { ActionValueHandlerType, type FooterControl, type FooterPayload, ZelkMDBannerType } from '#/wire/src/chat';
import type { PolledFooter } from '../../../chat-infra/chat-footer/polled-footer';
import { ScheduledVisit } from '../../../chat-infra/chat-footer/scheduled-visit';
import type { AnswerRecord } from '../../../chat-infra/messages/answer-record';
import { type Photo, textAnswer } from '../text/text-answers';
import { confirmAction } from './confirm-action';

export const ZelkMdFooterVisibility = {
  SHOW: 'SHOW',
  /** It was shown before. */
  HIDE: 'HIDE',
  IDLE: 'IDLE',
} as const;
export type ZelkMdFooterVisibility = (typeof ZelkMdFooterVisibility)[keyof typeof ZelkMdFooterVisibility];

type Owner = PolledFooter & { onClearFooter?: () => void };

/** Nothing in the app opens it yet: the state of a clinician's footer over the doctor service's simpler protocol. */
export class FooterZelkMdModelV2 extends ScheduledVisit {
  footerPayload: FooterPayload = {};
  text = '';
  showZelkMdFooter: ZelkMdFooterVisibility = ZelkMdFooterVisibility.IDLE;

  constructor(protected override readonly footer: Owner) {
    super(footer);
    makeObservable(this, { footerPayload: observableRef, text: observable });
  }

  get shouldShowInnerBanner(): boolean {
    return this.footerPayload.banner?.type === ZelkMDBannerType.INNER;
  }

  get shouldRenderOuterBanner(): boolean {
    return this.footerPayload.banner?.type === ZelkMDBannerType.OUTER;
  }

  get shouldRenderNoInputBanner(): boolean {
    return this.footerPayload.banner?.type === ZelkMDBannerType.NO_INPUT;
  }

  get shouldRenderInput(): boolean {
    return this.footerPayload.footer_input !== undefined;
  }

  get outerBannerProps() {
    const { text, action: control } = this.footerPayload.banner ?? {};
    const isCheckIn = control?.value_handler?.type === ActionValueHandlerType.CHECK_IN;
    const post = async () => control && this.footer.postAction(control.action_payload);
    return { titleText: text, buttonText: control?.text, onButtonPress: isCheckIn ? this.onCheckInPress : post };
  }

  readonly setZelkMdFooterPayload = action((payload: FooterPayload): void => {
    this.footerPayload = payload;
  });

  setShowZelkMdFooter(visibility: ZelkMdFooterVisibility): void {
    this.showZelkMdFooter = visibility;
  }

  /** Follows the server's word on whether the member may write. */
  checkForZelkMdFooter(isAvailable: boolean | undefined): void {
    const { SHOW, HIDE, IDLE } = ZelkMdFooterVisibility;
    const before = this.showZelkMdFooter;
    const hidden = before === IDLE ? IDLE : HIDE;
    this.setShowZelkMdFooter(isAvailable === undefined ? IDLE : isAvailable ? SHOW : hidden);
    if (isAvailable === undefined || before === (isAvailable ? SHOW : HIDE)) return;
    if (!isAvailable) this.footer.stopCountdown();
    this.footer.onClearFooter?.();
  }

  readonly onChangeText = action((text: string): void => {
    this.text = text;
  });

  submit(
    onAnswer: (answer: AnswerRecord) => void,
    photo?: Photo,
    disableAnswerAnimation?: boolean,
    virtualDoctor?: boolean,
  ): void {
    onAnswer({ ...textAnswer(this.text, virtualDoctor, photo), disableAnswerAnimation });
    this.onChangeText('');
  }

  async onBannerInnerTitleActionPress(control: FooterControl, onStart?: () => void, onEnd?: () => void): Promise<void> {
    if (!(await confirmAction(control))) return;
    onStart?.();
    await this.footer.postAction(control.action_payload);
    onEnd?.();
  }
}
