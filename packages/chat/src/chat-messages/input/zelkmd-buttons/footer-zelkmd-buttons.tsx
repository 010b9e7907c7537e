import { useRef, useState } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { FooterControl, FooterPayload } from '#/wire/src/chat';
import { type IntentResult, IntentResultAction } from '#/wire/src/search';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FooterButtons } from '../../question/footers/footer-buttons';
import { OptionColumn } from '../../question/footers/option-button';
import type { TypedAreaProps } from '../typed-area-props';
import { BannerDisclaimer, BannerOuter, BannerQuestion } from './banners';
import { handleTriageButtonValueHandler } from './handle-triage-button-value-handler';

const log = createLogger('chat/src/chat-messages/input/zelkmd-buttons/footer-zelkmd-buttons');

export type FooterTextProps = Pick<
  TypedAreaProps,
  'footerPayload' | 'listener' | 'chatId' | 'patientId' | 'onStartNewChat'
>;

/** The doctor service's menu: the server's ways on, and the app's own way to a new chat. */
export function FooterZelkMdButtons({
  footerPayload = {},
  listener,
  chatId,
  patientId,
  onStartNewChat,
}: FooterTextProps) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const { shown: busy, activity } = useActivity();
  const [isWaiting, setIsWaiting] = useState(false);
  const isPicking = useRef(false);
  const { triage_menu: menu, footer_title, banner } = footerPayload;
  const served = menu?.triage_buttons ?? [];
  const question = content.formatStringEx(footer_title?.question);
  const title = content.formatStringEx(footer_title?.title_text || banner?.text);
  const disclaimer = content.formatStringEx(served.find((button) => button.disclaimer)?.disclaimer?.text);

  const reportNewProblem = ({ text }: FooterControl) => {
    void analytics.trackButtonPress(ButtonPressTargets.REPORT_NEW_PROBLEM, { ctaText: text.value });
    NavService.navigate(Routes.SearchDialogs, {
      type: 'symptoms',
      excludeActions: [IntentResultAction.PrimaryCare],
      closeOnCancel: true,
      onSubmit: (selection: IntentResult) => onStartNewChat?.(selection, {}),
    });
  };

  const pick = async (triageButton: FooterControl) => {
    if (isPicking.current) return;
    if (!served.includes(triageButton)) return reportNewProblem(triageButton);
    isPicking.current = true;
    setIsWaiting(true);
    try {
      await handleTriageButtonValueHandler({ chatId, memberId: patientId, triageButton, ...activity });
      const { action_payload, text } = triageButton;
      activity.showActivity();
      void analytics.trackButtonPress(action_payload.key ?? ButtonPressTargets.TRIAGE_ACTION_BUTTON, {
        ctaText: text.value,
      });
      listener?.restartCountdown();
      await listener?.postAction(action_payload);
    } catch (reason) {
      log.warn('failed handling handleTriageButtonValueHandler', reason, { chatId });
    }
    activity.hideActivity();
    isPicking.current = false;
    setIsWaiting(false);
  };

  return (
    <>
      {question ? <BannerQuestion text={question} /> : null}
      {title ? <BannerOuter titleText={title} /> : null}
      <OptionColumn>
        {disclaimer ? <BannerDisclaimer text={disclaimer} /> : null}
        <FooterButtons
          // The server may put other ways on in the place of these.
          key={served.map(({ action_payload }) => action_payload.key).join()}
          isSingleSelection
          options={[...served, ...getStaticTriageMenu(menu)]}
          getIdentity={(button) => button}
          getTitle={({ text }) => content.formatStringEx(text)}
          enableButton={!isWaiting}
          onSubmit={(button) => void pick(button)}
        />
        {busy && <Activity />}
      </OptionColumn>
    </>
  );
}

function getStaticTriageMenu(menu: FooterPayload['triage_menu']): FooterControl[] {
  if (menu?.hide_navigate_to_health_chat) return [];
  const value = Container.getInstance(Ids.Content).getString(
    'zelkmd.async_chat.footer.new_issue',
    'Report new health problem',
  );
  return [{ text: { type: 'text', value }, action_payload: {} }];
}
