import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { TAP_TO_RESPOND, UIFooterTypes } from '../../constants';
import { ChatStrings } from '../../utils/chat-strings';
import { OptionButton, OptionColumn } from '../question/footers/option-button';

export const openAgain: MessageType = { footer: { [UIFooterTypes.OPEN_AGAIN]: OpenAgain } };

/** The way back to a disclaimer or a consent that the member closed without answering. */
function OpenAgain({ onOpen }: InputAreaProps<typeof UIFooterTypes.OPEN_AGAIN>) {
  return (
    <OptionColumn>
      <OptionButton title={ChatStrings.TAP_TO_RESPOND} onPress={onOpen} testID={TAP_TO_RESPOND} />
    </OptionColumn>
  );
}
