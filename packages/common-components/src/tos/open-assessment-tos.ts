import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { askToAccept } from './ask-to-accept';

/** The terms of an assessment. Once accepted they stay until the caller opens the chat. */
export function openAssessmentTOS(): Promise<boolean> {
  return askToAccept({
    ...getCovidContent(),
    screenName: ScreenViewTargets.COVID_DISCLAIMER,
    approveName: ButtonPressTargets.COVID_DISCLAIMER_APPROVE,
    closesOnAccept: false,
  });
}

export function getCovidContent() {
  const content = Container.getInstance(Ids.Content);
  return {
    body: content.getLongString('coronavirus.longstring.disclaimer1'),
    submitTitle: content.getString('welcomepage.button.accept'),
    submitTestID: 'coviddisclaimer_approve',
  };
}
