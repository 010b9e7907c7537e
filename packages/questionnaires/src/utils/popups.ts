import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';

interface Notice {
  /** Both texts speak of a failure when they are empty. */
  title?: string;
  body?: string;
  showClose?: boolean;
  /** Called once its button has closed it. */
  onClosed?: () => void;
}

/** A popup with the one button "Close". */
export function showNotice({ title, body, showClose, onClosed }: Notice = {}): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: title || content.getString('questionnaires.error.title'),
    body: body || content.getLongString('questionnaires.error.body'),
    isTextWithDirection: false,
    showClose,
    primaryButtonTitle: content.getString('common.close'),
    primaryButtonBackgroundColor: Color.QuestionnaireSubmitButton,
    onPressPrimary: (close) => {
      close();
      onClosed?.();
    },
  });
}
