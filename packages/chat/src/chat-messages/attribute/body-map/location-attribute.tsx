import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { AnswerButton } from '../answer-button';
import type { AttributeAreaProps } from '../attribute-area-props';
import { LocationPopup } from './location-popup';

/** Opens the body map. Closing that sends nothing, and the button can be pressed again. */
export function LocationAttribute(question: AttributeAreaProps) {
  const { openListTitle, popupTitle, showPopupTitle, contentContext } = question;
  const open = () =>
    NavService.navigate(Routes.GenericPopup, {
      component: ({ closeDrawer }: { closeDrawer?: () => void }) => <LocationPopup {...{ question, closeDrawer }} />,
      componentProps: { popupTitle, showPopupTitle: showPopupTitle || contentContext?.is_child === true },
    });
  const title = openListTitle || Container.getInstance(Ids.Content).getString('chat.prompt.selectAreas');
  return <AnswerButton title={title} onPress={open} />;
}
