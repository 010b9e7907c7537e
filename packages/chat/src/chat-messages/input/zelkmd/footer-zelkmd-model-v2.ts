import { action, makeObservable, observable, observableRef } from 'mobx';
import { ActionValueHandlerType, type FooterControl, type FooterPayload, ZelkMDBannerType } from '#/wire/src/chat';
import type { BaseFooterListener } from '../../../chat-infra/chat-footer/base-footer-listener';
import { ScheduledVisit } from '../../../chat-infra/chat-footer/scheduled-visit';
import type { AnswerRecord } from '../../../chat-infra/messages/answer-record';
import { type Photo, textAnswer } from '../text/text-answers';
import { confirmAction } from './confirm-action';

/** The state of a clinician chat's footer under the second listener. */
export class FooterZelkMdModelV2 extends ScheduledVisit {
  footerPayload: FooterPayload = {};
  text = '';

  constructor(private readonly chatModel: BaseFooterListener) {
    super(chatModel);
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
    const post = async () => control && this.chatModel.postAction(control.action_payload);
    return { titleText: text, buttonText: control?.text, onButtonPress: isCheckIn ? this.onCheckInPress : post };
  }

  readonly setZelkMdFooterPayload = action((payload: FooterPayload): void => {
    this.footerPayload = payload;
  });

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
    await this.chatModel.postAction(control.action_payload);
    onEnd?.();
  }
}
