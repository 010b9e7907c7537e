import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { TAP_TO_RESPOND, UIFooterTypes } from '../../constants';
import { OptionButton, OptionColumn } from '../question/footers/option-button';

export const networkError: MessageType = { footer: { [UIFooterTypes.NETWORK_ERROR]: RetryFooter } };

export function RetryFooter({ onRetry }: Pick<InputAreaProps<typeof UIFooterTypes.NETWORK_ERROR>, 'onRetry'>) {
  const title = Container.getInstance(Ids.Content).getString('common.tryagain');
  return (
    <OptionColumn>
      <OptionButton kind="submit" title={title} onPress={onRetry} testID={TAP_TO_RESPOND} />
    </OptionColumn>
  );
}
