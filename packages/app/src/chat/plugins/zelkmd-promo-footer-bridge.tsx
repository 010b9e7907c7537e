import { useSelector } from 'react-redux';
import {
  ZelkMdPromoFooter,
  type ZelkMdPromoFooterProps,
} from '#/chat/src/chat-messages/results/zelkmd-promo-footer/zelkmd-promo-footer';
import { setHuberoRequestToken } from '../../actions/chats';
import { setHuberoConfirmationToken } from '../../actions/user/user-actions';
import { getHuberoRequestToken } from '../../store/chats/chats-accessors';
import { getActiveChat } from '../../store/chats/chats-selectors';
import type { RootState } from '../../store/root-reducer';
import { dispatch } from '../../store/store-holder';
import { getHuberoConfirmationToken } from '../../store/user/user-selectors';

/** The offer of the doctor service, with the chat that is active in the store, and the partner's tokens that are kept there. */
export function ZelkMdPromoFooterBridge(props: ZelkMdPromoFooterProps) {
  const activeChatId = useSelector(getActiveChat) ?? '';
  const savedHuberoRequestToken = useSelector(({ chatsNew }: RootState) =>
    getHuberoRequestToken(chatsNew, activeChatId),
  );
  const savedHuberoConfirmationToken = useSelector(getHuberoConfirmationToken);
  return (
    <ZelkMdPromoFooter
      {...props}
      {...{ activeChatId, savedHuberoRequestToken, savedHuberoConfirmationToken }}
      setHuberoRequestToken={(caseId, token) => dispatch(setHuberoRequestToken(caseId, token))}
      setHuberoConfirmationToken={(token) => dispatch(setHuberoConfirmationToken(token))}
    />
  );
}
